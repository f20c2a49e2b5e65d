namespace tovo.Heroes;

/// <summary>Where the skills stand: the realm's on the left and those of war on the right, in rows of one or two.</summary>
internal static class SkillTreeLayout
{
    public const float ItemWidth = 232;
    public const float ItemHeight = 268;
    public const float Gutter = 52;

    private const float ColumnWidth = 246;
    private const float HalfWidth = 514;
    private const float RowHeight = ItemHeight + Gutter;

    // csharpier-ignore-start
    private static readonly int[][] Realm =
    [
        [1], [3, 4], [6, 7], [8, 9], [14, 15], [19, 20], [21, 22], [23],
        [24, 25], [28, 26], [36, 37], [38, 39], [40], [44, 45], [49, 48], [60, 58],
    ];
    private static readonly int[][] War =
    [
        [2], [5, 10], [11, 12], [13, 16], [17, 18], [29, 27], [30, 31], [32, 33],
        [34, 35], [41, 42], [43, 46], [47, 50], [51, 52], [53, 54], [55, 56], [59, 57],
    ];
    // csharpier-ignore-end

    public static float Height => Math.Max(Realm.Length, War.Length) * RowHeight - Gutter;

    /// <summary>The middle of each item's upper edge by skill id, from the middle of the tree's upper edge, y down.</summary>
    public static IReadOnlyDictionary<int, Vector2> Tops { get; } =
        Place(Realm, -HalfWidth / 2).Concat(Place(War, HalfWidth / 2)).ToDictionary();

    private static IEnumerable<(int, Vector2)> Place(int[][] rows, float middle) =>
        from row in rows.Index()
        from skill in row.Item.Index()
        let column = skill.Index - (row.Item.Length - 1) / 2f
        select (skill.Item, new Vector2(middle + column * ColumnWidth, row.Index * RowHeight));
}
