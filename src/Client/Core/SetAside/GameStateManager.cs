/*
 * Holds one settable state, StartGame at first, on a manager that outlives scene changes.
 */
namespace tovo.Core;

/// <summary>The app's coarsest state.</summary>
public sealed class GameStateManager : Singleton<GameStateManager>
{
    public enum States
    {
        StartGame,
        Init,
    }

    public States State { get; set; } = States.StartGame;
}
