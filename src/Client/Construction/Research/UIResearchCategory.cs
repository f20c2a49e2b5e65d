/*
 * Builds one category's tree when attached, with a card for each spot of the layout and a line
 * from each prerequisite within the tree. A line is made in two colours on two layers, and a
 * UIResearchTreeBranch shows the one that fits. Later refreshes come from UIResearchTrees.
 */
namespace tovo.UI;

/// <summary>The root of one category's tree: its items, over the lines that join them.</summary>
public sealed class UIResearchCategory : Component
{
    private const float ColumnWidth = 250;
    private const float Gutter = 64;
    /// <summary>
    /// From one card's top to the next: 296 + 64 = 360.
    /// </summary>
    private const float RowHeight = UIResearchItem.Height + Gutter;
    private const float Edge = 16;

    public required ResearchTypes.Category category { get; init; }

    protected override void OnAttached()
    {
        var spots = ResearchTreeLayout.Of(category).ToDictionary(spot => (int)spot.Type);

        // Lit lines lie over unlit ones where two branches share a stretch.
        var (unlit, lit) = (new Node("Unlit Branches", Node), new Node("Lit Branches", Node));
        foreach (var spot in spots.Values)
        {
            // A prerequisite from another category has no spot here and gets no line, yet it still
            // counts when the branch decides whether it is lit.
            var parents = UIResearchItem.Prerequisites(spot.Type).Where(need => spots.ContainsKey(need.Id));
            foreach (var parent in parents)
                AddBranch(spots[parent.Id], spot, unlit, lit);
            // TopOf counts y downwards and the anchor upwards, hence the minus sign below.
            var top = TopOf(spot);
            new Node($"{spot.Row + 1}.{spot.Type}", Node)
                .Add(new UIResearchItem { researchType = spot.Type })
                .Anchor(Align.Top, top.X, -top.Y);
        }
        // The lowest card's top, its height and a margin: eight rows give 16 + 7 * 360 + 296 + 16
        // = 2848. Max needs at least one spot.
        Node.Height(spots.Values.Max(spot => TopOf(spot).Y) + UIResearchItem.Height + Edge);
    }

    /// <summary>From the middle of the tree's upper edge, y down.</summary>
    private static Vector2 TopOf(ResearchSpot spot) => new(spot.Column * ColumnWidth, Edge + spot.Row * RowHeight);

    /// <summary>
    /// The line starts behind the parent's card, turns halfway down the gutter above the child and
    /// ends just inside the child's card. For a child in row 1 the top is at 376, so the turn is at
    /// 344.
    /// </summary>
    private static void AddBranch(ResearchSpot from, ResearchSpot to, Node unlit, Node lit)
    {
        var (start, end) = (TopOf(from) + new Vector2(0, UIResearchItem.Height / 2), TopOf(to) + new Vector2(0, Edge));
        var turn = TopOf(to).Y - Gutter / 2;
        Node Line(Node layer, Color color) =>
            new Node($"{to.Type}", layer).Add(new BranchLine(start, turn, end) { Color = color });

        // The component hangs on the layer and not on a line, so it stays enabled when it hides
        // either line.
        lit.Add(new UIResearchTreeBranch(to.Type, Line(lit, Palette.Gold), Line(unlit, Color.Hex(0x556373))));
    }
}
