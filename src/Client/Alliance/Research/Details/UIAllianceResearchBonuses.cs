/*
 * Lists the bonus of each level in a table laid over the research details. PopulateList fills the
 * rows and then shows the panel. Enabling it makes the covered dialog transparent, and disabling
 * it brings the dialog back and drops the rows.
 */
namespace tovo.Alliances;

/// <summary>What each level of a research adds. A panel over the details screen.</summary>
public sealed class UIAllianceResearchBonuses : View
{
    private Node grid = null!;
    private Label title = null!;
    private Label bonusLabel = null!;

    /// <summary>The dialog that this one takes the place of.</summary>
    public Node? Covered { get; set; }

    public void PopulateList(AllianceResearch allianceResearch)
    {
        // The list may be filled again while it is showing, so the old rows go first.
        grid.DestroyChildren();
        foreach (var (index, level) in allianceResearch.Config.Levels.Index())
        {
            var row = new Node("Level").Add(new UIAllianceDetailRow(columns: 1)).In(grid);
            (row.leftValue.Text, row.rightValues[0].Text) = ($"{index + 1}", $"+ {Amount(level)}");
            // Marks completed levels: with a current level of 2, indices 0 and 1 are coloured,
            // which are levels 1 and 2.
            if (index < allianceResearch.Player.CurrentLevel)
                row.background.Color = Color.Hex(0xD5E6AE);
        }
        title.Text = allianceResearch.GetResearchTitle();
        // The first level's bonus names the column for the whole table, so the research needs at
        // least one level.
        bonusLabel.Text = Bonuses.Names[allianceResearch.Config.Levels[0].BonusId];
        SetActive(true);
    }

    public void Hide() => SetActive(false);

    protected override Node Build() =>
        Theme.Dialog(
            title = Theme.Title(),
            Hide,
            Theme.TableHeader(Theme.Strong("AllianceResearchLevel").Centered(), bonusLabel = Theme.Strong().Centered()),
            grid = Ui.Column(4)
        );

    /// <summary>
    /// Uses opacity, so the covered dialog stays active and its timers and labels are left alone.
    /// </summary>
    protected override void OnEnabled() => Covered?.Opacity(0);

    protected override void OnDisabled()
    {
        Covered?.Opacity(1);
        grid.DestroyChildren();
    }

    /// <summary>
    /// Two bonus types are counts, of members and of seconds. The others are percentages.
    /// </summary>
    private static string Amount(AllianceResearchLevel level) =>
        (BonusType)level.BonusId switch
        {
            BonusType.GREATER_ALLIANCE => $"{level.Bonus} {Localization.Get("Members")}",
            BonusType.ALLIANCE_HELP => $"{level.Bonus} {Localization.Get("Seconds")}",
            _ => Utils.WithPercent($"{level.Bonus}"),
        };
}
