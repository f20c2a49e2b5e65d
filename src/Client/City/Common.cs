/*
 * Names the states, facings, stages and draw layers by which the city's sprite definitions are
 * filed and looked up, along with building and game modes.
 */
namespace tovo.City;

public static partial class Common
{
    public enum State
    {
        IDLE,
        WALK,
        ATTACK,
        DESTROYED,
    }

    public enum Direction
    {
        BOTTOM,
        BOTTOM_RIGHT,
        RIGHT,
        TOP_RIGHT,
        TOP,
        TOP_LEFT,
        LEFT,
        BOTTOM_LEFT,
    }

    /// <summary>The visual stage of a building.</summary>
    public enum Level
    {
        LEVEL1 = 1,
        LEVEL2,
        LEVEL3,
        LEVEL4,
        LEVEL5,
        LEVEL6,
        SKIN,
    }

    /// <summary>
    /// The member order matters: TextureData.RenderQueue adds 100 a step to 3000, giving GROUND
    /// 3000, SHADOW 3100 and SPRITE 3200 at rendering order 0.
    /// </summary>
    public enum RenderingLayer
    {
        GROUND,
        SHADOW,
        SPRITE,
    }

    public enum GameMode
    {
        NORMAL,
        ATTACK,
    }

    public enum BuildingState
    {
        NONE,
        IDLE,
        TIMER_RUNNING,
        COLLECT_AVAILABLE,
        COLLECT_READY,
        REQUEST_HELP,
        HELP_ALL,
        INJURED_TROOPS,
        NOTIFY,
    }

    public enum ResourceCollectStatus
    {
        NONE,
        COLLECT_AVAILABLE,
        COLLECT_READY,
    }
}
