/*
 * Checks map rules that are plain functions of their arguments: castle sprites, the conversion
 * between grid and world, decoration seeds and the order of cells. The functions are called
 * directly, without starting a game.
 */
namespace Zund.Client.Tests.Map;

public sealed class MapRulesTests
{
    /// <summary>
    /// The levels sit on both sides of a step: 4 and 5, 20 and 21. Skin 1 leaves the choice to the
    /// level, while 2000 and 2002 override it.
    /// </summary>
    [Theory]
    [InlineData(4, "", "wm_hq1")]
    [InlineData(5, "", "wm_hq2")]
    [InlineData(19, "1", "wm_hq4")]
    [InlineData(20, "", "wm_hq5")]
    [InlineData(21, "", "wm_hq6")]
    [InlineData(3, "2000", "wm_hq_winter")]
    [InlineData(3, "2002", "wm_hq_royal")]
    public void ACastleGrowsWithItsLevel(int level, string skin, string sprite) =>
        Assert.Equal(sprite, WorldTile.CastleSprite(level, skin));

    [Fact]
    public void EveryTileIsFoundAgainAtItsOwnPlace()
    {
        // Walks x from 0 to 2499 while y runs down from 1024 to 1 and starts over, so several
        // kingdoms are crossed.
        foreach (var tile in Enumerable.Range(0, 2500).Select(step => new Vector2(step, 1024 - step % 1024)))
            Assert.Equal(tile, MapHelper.WorldToGrid(MapHelper.GridToWorld(tile)));
        Assert.Equal(Vector2.Zero, MapHelper.WorldToGrid(new Vector3(-1, 0, -1)));
    }

    [Fact]
    public void DecorationsRepeatFromKingdomToKingdom()
    {
        // A block 60 tiles wide and 50 high. Shifting it by one kingdom, 512 by 1024, must not
        // change a seed.
        var tiles = Enumerable.Range(0, 3000).Select(i => new Vector2(i % 60, i / 60)).ToList();
        Assert.Equal(1, MapController.GetSeed(Vector2.Zero));
        Assert.Equal(
            tiles.Select(MapController.GetSeed),
            tiles.Select(at => MapController.GetSeed(at + new Vector2(512, 1024)))
        );
        Assert.Equal(
            [0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 12, 13],
            tiles.Select(MapController.GetSpriteTileType).Distinct().Order()
        );
    }

    [Fact]
    public void CellsAreAskedForFromTheMiddleOutwards()
    {
        // The corners may come with y descending. The upper ends are excluded: x 120 to 128 and y
        // 244 to 254 make 9 times 11 cells.
        var cells = CellSubscriptionManager.CellsBetween(new(120, 255), new(129, 244));
        Assert.Equal(99, cells.Count);
        Assert.Equal([new(124, 249), new(124, 250), new(124, 248), new Vector2(124, 251)], cells.Take(4));
        Assert.Equal(
            (new Vector2(120, 244), new Vector2(128, 254)),
            (cells.Aggregate(Vector2.Min), cells.Aggregate(Vector2.Max))
        );
    }
}
