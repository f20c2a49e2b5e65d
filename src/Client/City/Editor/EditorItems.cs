/*
 * Ties each shop kind to the id of the item it places and to the picture on its card, in one table
 * so that the two cannot drift apart. SubCategoryItemScript reads the sprite when it fills a card
 * and the id when the card is tapped.
 */
using static tovo.City.ShopWindowScript;

namespace tovo.City;

/// <summary>The items that the offline editor's shop offers.</summary>
public static class EditorItems
{
    /// <summary>
    /// CANNON, for example, gives item 1712 and the sprite "attack_icon". A kind left out here
    /// falls back to the default pair, (0, null).
    /// </summary>
    private static readonly Dictionary<SubCategory, (int Id, string Sprite)> All = new()
    {
        [SubCategory.BARRACK] = (8833, "barracks_2"),
        [SubCategory.BOAT] = (6871, "marketplace_2"),
        [SubCategory.BUILDER_HUT] = (3635, "builders_hut_2"),
        [SubCategory.CAMP] = (2728, "barracks_1"),
        [SubCategory.CANNON] = (1712, "attack_icon"),
        [SubCategory.ELIXIR_COLLECTOR] = (4856, "heal_icon"),
        [SubCategory.ELIXIR_STORAGE] = (2090, "storehouse_1"),
        [SubCategory.GEMS] = (3336, "chest_open"),
        [SubCategory.GOLD_MINE] = (3265, "iron_mine_3"),
        [SubCategory.GOLD_STORAGE] = (9074, "storehouse_4"),
        [SubCategory.TOWER] = (4764, "watchtower_3"),
        [SubCategory.TOWN_CENTER] = (2496, "castle_2"),
        [SubCategory.TREE1] = (2949, "tree_group_0"),
        [SubCategory.TREE2] = (1251, "tree_group_1"),
        [SubCategory.TREE3] = (5341, "tree_group_2"),
        [SubCategory.WINDMILL] = (6677, "farm_4"),
        [SubCategory.WALL] = (7666, "Wall2"),
    };

    /// <summary>0 for an unknown kind.</summary>
    public static int IdOf(SubCategory kind) => All.GetValueOrDefault(kind).Id;

    /// <summary>
    /// Null for a kind without an entry, which SubCategoryItemScript takes as a sign to leave its
    /// card unchanged.
    /// </summary>
    public static string? SpriteOf(SubCategory kind) => All.GetValueOrDefault(kind).Sprite;
}
