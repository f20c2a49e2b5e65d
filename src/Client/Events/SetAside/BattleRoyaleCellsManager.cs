/*
 * Tracks the flat map's tiles and its buffer size. OnStarted adds two cells to each side's count,
 * so with cells of 8 by 16 a buffer of 25 by 16 becomes 41 by 48.
 */
namespace tovo.Events;

/// <summary>The tiles in use on the flat map of <see cref="BattleRoyaleMapController"/>.</summary>
public sealed class BattleRoyaleCellsManager : Singleton<BattleRoyaleCellsManager>
{
    public Vector2 BufferSize { get; private set; }
    public Vector2 CurrentGridReferencePoint { get; set; }
    public List<BattleRoyaleTile> tiles { get; } = [];

    public void RemoveTile(BattleRoyaleTile tile) => tiles.Remove(tile);

    protected override void OnStarted()
    {
        var map = BattleRoyaleMapController.Instance;
        (CurrentGridReferencePoint, BufferSize) = (Vector2.Zero, map.GridBufferSize + 2 * map.CellSize);
        tiles.Clear();
    }
}
