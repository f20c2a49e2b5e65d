/*
 * Lists what the editor can place: for each shop kind an item id, a rule name, a label, a
 * footprint and a drawing. The shop reads All for its entries, while layouts store just the ids
 * that IdOf gives. Contains goes the other way and tells whether an id belongs to one of these
 * items.
 */
using tovo.City.Art;
using static tovo.City.ShopWindowScript;
using static tovo.City.ShopWindowScript.SubCategory;

namespace tovo.City;

/// <summary>What the offline editor places. Its items have no building behind them, and the server never hears of them.</summary>
public static class EditorItems
{
    /// <summary>
    /// The figures are not in All, because the shop does not sell them; Contains is therefore false
    /// for these ids.
    /// </summary>
    public const int SwordMan = 1500;
    public const int Archer = 1501;
    public const int TowerTop = 1502;

    /// <param name="Name">The city's rules go by some of these: "Wall", "Tower", "Barrack" and "ArmyCamp".</param>
    /// <param name="Label">A term.</param>
    internal sealed record Item(int Id, string Name, string Label, int Size, Action<Iso> Draw)
    {
        /// <summary>
        /// The sprite name that the shop entry shows, such as "editor_Wall" for the wall, so
        /// renaming an item also renames its picture.
        /// </summary>
        public string Picture => $"editor_{Name}";
    }

    /// <summary>
    /// Ids must differ from one another and stay as they are, since saved layouts refer to them.
    /// Size has to agree with the ground that the drawing covers: the camp's 4 goes with a yard of
    /// 4. A kind entered twice would not throw; the later entry would replace the earlier one.
    /// </summary>
    internal static Dictionary<SubCategory, Item> All { get; } =
        new()
        {
            [BARRACK] = new(8833, "Barrack", "BARRACK", 4, iso => MilitaryArt.Barracks(iso, Timber)),
            [BOAT] = new(6871, "Boat", "BOAT", 3, EditorArt.Boat),
            [BUILDER_HUT] = new(3635, "BuilderHut", "BUILDER HUT", 2, iso => TownArt.BuildersHut(iso, Timber)),
            [CAMP] = new(2728, "ArmyCamp", "CAMP", 4, EditorArt.Camp),
            [CANNON] = new(1712, "Cannon", "CANNON", 2, EditorArt.Cannon),
            [ELIXIR_COLLECTOR] = new(4856, "ElixirCollector", "ELIXIR COLLECTOR", 3, EditorArt.ElixirCollector),
            [ELIXIR_STORAGE] = new(2090, "ElixirStorage", "ELIXIR STORAGE", 3, EditorArt.ElixirStorage),
            [GEMS] = new(3336, "Gems", "GEMS", 2, EditorArt.Gems),
            [GOLD_MINE] = new(3265, "GoldMine", "GOLD MINE", 3, EditorArt.GoldMine),
            [GOLD_STORAGE] = new(9074, "GoldStorage", "GOLD STORAGE", 3, EditorArt.GoldStorage),
            [TOWER] = new(4764, "Tower", "TOWER", 2, EditorArt.Tower),
            [TOWN_CENTER] = new(2496, "TownCenter", "TOWN CENTER", 4, iso => CivicArt.Embassy(iso, Style.Stages[2])),
            [TREE1] = new(2949, "Tree1", "TREE1", 1, iso => iso.Oak(0.5f, 0.5f, 1)),
            [TREE2] = new(1251, "Tree2", "TREE2", 1, iso => iso.Pine(0.5f, 0.5f, 1)),
            [TREE3] = new(5341, "Tree3", "TREE3", 1, iso => iso.Oak(0.5f, 0.5f, 1, Hues.Pink)),
            [WINDMILL] = new(6677, "Windmill", "WINDMILL", 2, EditorArt.Windmill),
            [WALL] = new(7666, "Wall", "WALL", 1, WallSheet.Corner),
        };

    /// <summary>
    /// Looked up each time a drawing runs, not while All is being built.
    /// </summary>
    private static Style Timber => Style.Stages[1];

    /// <summary>0 for an unknown kind.</summary>
    public static int IdOf(SubCategory kind) => All.GetValueOrDefault(kind)?.Id ?? 0;

    /// <summary>
    /// The dictionary is keyed by kind, so finding an id means walking its values. The 0 that IdOf
    /// returns for an unknown kind is not found.
    /// </summary>
    public static bool Contains(int itemId) => All.Values.Any(item => item.Id == itemId);
}
