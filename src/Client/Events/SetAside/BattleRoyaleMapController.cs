namespace tovo.Events;

/// <summary>The geometry of an older, flat map of the arena. Matches are played on the world map instead.</summary>
/// <param name="activeHeight">The height of the screen in the map's units.</param>
public sealed class BattleRoyaleMapController(Node scrollViewParentPanel, float activeHeight)
    : Singleton<BattleRoyaleMapController>
{
    public Vector2 CellSize { get; } = new(8, 16);
    public Vector2 MapSize { get; } = new(32, 32);
    public Vector2 SpriteSize { get; } = new(384, 192);
    public Vector2 GridBufferSize
    {
        get
        {
            var screen = Screen.Size * (activeHeight / Screen.Height);
            var nrOfSpritesOnWidth = 2 * MathF.Ceiling(screen.X / SpriteSize.X);
            var nrOfSpritesOnHeight = 2 * MathF.Ceiling(screen.Y / SpriteSize.Y);
            return new(MathF.Ceiling(nrOfSpritesOnWidth * 2.5f) + 5, nrOfSpritesOnHeight * 2);
        }
    }
    public Vector2 LeftTopCorner { get; init; }
    public Vector2 RightBottomCorner { get; init; }

    public Vector3 GridToWorld(float x, float y) => new(SpriteSize.X * 0.5f * x, SpriteSize.Y * 0.5f * y, 0);

    public Vector3 GridToWorld(Vector2 position) => GridToWorld(position.X, position.Y);

    protected override void OnCreated()
    {
        base.OnCreated();
        scrollViewParentPanel.Widget.Size = MapSize * SpriteSize;
    }
}
