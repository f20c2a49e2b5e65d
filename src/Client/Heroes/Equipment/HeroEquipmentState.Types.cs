/*
 * Lays out what the lord can wear and where each piece is drawn on him. A row of
 * EquipmentConfigurationSettings joins a type's keys, its slot number for either lord and its
 * layers. HeroFigure builds one image per layer from these rows, then picks position, scale and
 * depth by set number minus one, so an offset table needs SetCount entries in set order.
 */
using static tovo.Heroes.HeroEquipmentState.EquipmentItemSprite;

namespace tovo.Heroes;

public sealed partial class HeroEquipmentState
{
    private const int SetCount = 7;
    /// <summary>
    /// HeroFigure takes over a depth only when it is zero or more, so this leaves the layer where
    /// it was.
    /// </summary>
    private const int KeepDepth = -1;

    /// <summary>One type of piece in one slot: its keys, and how it sits on the lord's figure.</summary>
    public sealed record EquipmentItemSprite(
        string Sprite_key,
        string Item_key,
        string server_key,
        int SlotId,
        int BattleRoyaleSlotId,
        params SpriteElement[] Elements
    )
    {
        /// <summary>
        /// Starting depth in HeroFigure for types that have none of their own there. Boots stay at
        /// 9; weapon and accessory move to 16 and 14 once a piece is shown.
        /// </summary>
        public int Depth => 9;

        /// <summary>
        /// The main lord numbers slots within a type, the battle-royale lord across all types: the
        /// second accessory is 2 for one and 7 for the other.
        /// </summary>
        public int SlotOf(GameType lord) => lord == GameType.MainGame ? SlotId : BattleRoyaleSlotId;

        /// <summary>A layer of the figure, with one entry per set. A negative depth leaves the layer's own.</summary>
        public sealed class SpriteElement(int index, int depth, (int X, int Y)[] positions)
        {
            public int Index { get; } = index;
            public Vector2[] PositionsEquipmentGroup { get; } = [.. positions.Select(p => new Vector2(p.X, p.Y))];
            public float[] Scales { get; } = [.. Enumerable.Repeat(1f, SetCount)];
            public int[] Depths { get; } = [.. Enumerable.Repeat(depth, SetCount)];
        }
    }

    // csharpier-ignore-start
    private static readonly (int, int)[] Helmet = [(25, 281), (26, 288), (23, 292), (25, 293), (24, 317), (34, 285), (23, 292)];
    private static readonly (int, int)[] Armour = [(16, 0), (17, 61), (16, 71), (24, -24), (16, 66), (16, 71), (24, -24)];
    private static readonly (int, int)[] Boots = [(-16, -404), (-8, -320), (-8, -341), (-5, -338), (-8, -349), (-11, -400), (-8, -341)];
    private static readonly (int, int)[] Gauntlets = [(5, -37), (5, -37), (18, -35), (5, -37), (17, -36), (17, -35), (5, -37)];
    private static readonly (int, int)[] Weapon = [(22, 20), (21, 18), (113, -76), (30, 16), (18, 20), (18, -2), (18, 20)];
    private static readonly (int, int)[] Accessory = [(25, 47), (26, 47), (32, 90), (42, -99), (37, 61), (37, -16), (37, -16)];
    // csharpier-ignore-end

    public static IReadOnlyDictionary<int, string> EquipmentGroups { get; } =
        Enumerable.Range(1, SetCount).ToDictionary(number => number, number => $"set{number}");

    /// <summary>
    /// Must stay below the offset tables: static initialisers run in textual order, and a table
    /// declared later would still be null here. The accessory rows differ in layer index, 0 and 2,
    /// which gives them separate images.
    /// </summary>
    public static IReadOnlyList<EquipmentItemSprite> EquipmentConfigurationSettings { get; } =
    [
        new("helm", "helmet", "Helmet", 1, 5, new SpriteElement(0, KeepDepth, Helmet)),
        new("coat", "bodyarmor", "BodyArmor", 1, 2, new SpriteElement(0, KeepDepth, Armour)),
        new("boots", "boots", "Boots", 1, 3, new SpriteElement(0, KeepDepth, Boots)),
        new("pants", "gauntlets", "Gauntlet", 1, 4, new SpriteElement(0, KeepDepth, Gauntlets)),
        new("weapon", "weapon", "Weapon", 1, 1, new SpriteElement(0, 16, Weapon)),
        new("accessory", "accessory", "Accessory", 1, 6, new SpriteElement(0, 14, Accessory)),
        new("accessory", "accessory", "Accessory", 2, 7, new SpriteElement(2, 14, Accessory)),
    ];

    /// <summary>The stem of a type's sprite names.</summary>
    public static string SpriteKeyOf(string itemTypeKey) =>
        EquipmentConfigurationSettings.First(row => row.Item_key == itemTypeKey).Sprite_key;
}
