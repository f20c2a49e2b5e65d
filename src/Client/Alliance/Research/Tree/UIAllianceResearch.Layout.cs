/*
 * Lays out the research screen and its tree. Rows fixes which research stands where, PlaceOf turns
 * that into coordinates, and LinesTo joins each research to its prerequisites using the same
 * coordinates. Tree creates the branches and collects them in the list through which the other
 * half of the class refreshes them. The research definitions must be loaded before Build runs,
 * since the lines are read from them.
 */
using static tovo.Alliances.AllianceResearchType;

namespace tovo.Alliances;

public sealed partial class UIAllianceResearch
{
    private const float TreeWidth = 980;
    private const float Gutter = 64;
    /// <summary>
    /// From the top of one row to the top of the next: 296 + 64 = 360.
    /// </summary>
    private const float RowPitch = UIAllianceResearchTreeBranch.Height + Gutter;
    private const float TopMargin = 20;

    /// <summary>
    /// Top row first. A type that is missing here gets no branch, and PlaceOf fails on it with an
    /// index of -1, so prerequisites have to be listed as well.
    /// </summary>
    private static readonly AllianceResearchType[][] Rows =
    [
        [ALLIANCE_HELP],
        [CONSTRUCTION, GREATER_ALLIANCE, RESEARCH],
        [MONSTER_ATTACK, COMMANDER_XP, MONSTER_MARCH_SPEED],
        [FOOD_GATHERING, WOOD_GATHERING, STONE_GATHERING, IRON_GATHERING, SILVER_GATHERING],
        [TROOP_LOAD, GATHERING_MARCH_SPEED],
        [MONSTER_ATTACK_2, TROOP_HEALING, MONSTER_MARCH_SPEED_2],
        [FOOD_GATHERING_2, WOOD_GATHERING_2, STONE_GATHERING_2, IRON_GATHERING_2, SILVER_GATHERING_2],
        [GREATER_ALLIANCE_2],
    ];

    protected override Node Build() =>
        Theme.Screen(
            "AllianceResearch",
            Close,
            Theme.Banner("alliance_library", height: 260),
            Ui.Row(
                Theme.SmallGap,
                Theme.Icon("research_icon", 60),
                _todayDonationsLabel = Theme.Strong().OneLine().Grow(),
                Theme
                    .Pill(Theme.Icon("icon_clock", 44), _donationsTimerLabel = Theme.Strong().FontSize(30).OneLine())
                    .Hint("AllianceResearchResetHint")
            ),
            _researchInProgressContainer = Theme.Slate(
                Ui.Row(
                    Theme.Gap,
                    _researchInProgressIcon = Theme.Icon(size: 72),
                    _researchInProgressLabel = Theme.Strong().OneLine().Grow(),
                    Theme.Icon("icon_hourglass", 52),
                    _researchInProgressTimerLabel = Theme.Strong().Tint(Palette.BrightGold).OneLine()
                )
            ),
            Ui.Scroll(Tree()).WithScrollBar()
        );

    /// <summary>The top middle of a branch, from the top middle of the tree, with y downwards.</summary>
    private static Vector2 PlaceOf(AllianceResearchType type)
    {
        var row = Array.FindIndex(Rows, types => types.Contains(type));
        // Two branches stand closer than an even split would put them: 980 * 0.4 = 392 apart
        // instead of 490, so at x = -196 and 196. Five stand 196 apart, from -392 to 392.
        var pitch = Rows[row].Length == 2 ? TreeWidth * 0.4f : TreeWidth / Rows[row].Length;
        return new((Array.IndexOf(Rows[row], type) - (Rows[row].Length - 1) / 2f) * pitch, TopMargin + row * RowPitch);
    }

    /// <summary>
    /// Lines start 16 above the lower edge of the prerequisite's card and end 16 below the upper
    /// edge of this one, so their ends overlap the cards. The middle height lies halfway through
    /// the gutter: for the second row 380 - 32 = 348, between 316 and 380.
    /// </summary>
    private static List<BranchLine> LinesTo(AllianceResearchType type, Node layer)
    {
        var end = PlaceOf(type);
        return
        [
            .. from needed in State.AllianceResearchDefinitions[(int)type].Config.Levels[0].PrerequisitesRequirements
            let start = PlaceOf((AllianceResearchType)needed.Key)
                + new Vector2(0, UIAllianceResearchTreeBranch.Height - 16)
            select new Node("Line", layer).Add(new BranchLine(start, end.Y - Gutter / 2, end + new Vector2(0, 16))),
        ];
    }

    private Node Tree()
    {
        // First in the stack, so the cards added later lie over the line ends.
        var lines = Ui.Stack().Cover().IgnoresInput();
        // Eight rows give 20 + 8 * 360 - 32 = 2868, which leaves half a gutter under the last
        // card, whose lower edge is at 2836.
        var tree = Ui.Stack(lines).Height(TopMargin + Rows.Length * RowPitch - Gutter / 2);
        foreach (var row in Rows)
        foreach (var type in row)
        {
            var branch = new Node($"{type}").Add(new UIAllianceResearchTreeBranch(type, LinesTo(type, lines)));
            // Rows of five are 196 apart, so their cards must be narrower than the usual 280. The
            // y is negated because PlaceOf counts downwards and the anchor offset upwards.
            branch.Width(row.Length > 3 ? 190 : 280).Anchor(Align.Top, PlaceOf(type).X, -PlaceOf(type).Y).In(tree);
            allianceResearchTreeBranches.Add(branch);
        }
        return tree;
    }
}
