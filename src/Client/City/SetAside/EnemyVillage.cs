using static tovo.City.ShopWindowScript;
using static tovo.City.ShopWindowScript.SubCategory;

namespace tovo.City;

/// <summary>The layout that the editor's attack mode shows unless it is given another. It fits the smallest grid.</summary>
internal static class EnemyVillage
{
    /// <summary>Above every tile, so that news of the player's buildings finds none of these.</summary>
    private const int FirstId = 2 * Game.MaxTiles;
    private const int WallFrom = 8;
    private const int WallTo = 18;

    private static readonly (SubCategory Kind, int X, int Z)[] Buildings =
    [
        (TOWN_CENTER, 13, 13),
        (CANNON, 10, 10),
        (TOWER, 15, 9),
        (TOWER, 9, 15),
        (GOLD_STORAGE, 10, 3),
        (ELIXIR_STORAGE, 3, 10),
        (GOLD_MINE, 15, 3),
        (ELIXIR_COLLECTOR, 3, 15),
        (BARRACK, 20, 11),
        (CAMP, 11, 20),
        (WINDMILL, 20, 20),
        (GEMS, 4, 4),
        (BOAT, 20, 6),
        (TREE3, 7, 21),
    ];

    public static SceneData Layout()
    {
        var line = Enumerable.Range(WallFrom, WallTo - WallFrom + 1);
        var walls =
            from x in line
            from z in line
            where x is WallFrom or WallTo || z is WallFrom or WallTo
            select (WALL, x, z);
        var scene = new SceneData();
        foreach (var (index, (kind, x, z)) in Buildings.Concat(walls).Index())
            scene.AddOrUpdateItem(FirstId + index, EditorItems.IdOf(kind), x, z);
        return scene;
    }
}
