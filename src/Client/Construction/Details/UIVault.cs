/*
 * Shows how much of each resource the vault protects at the building's level, and what research
 * adds. Build makes a row for each entry of InOrder and keeps its label and shield in _rows; Show,
 * run through KeepUpToDate, walks that dictionary and rewrites them in place.
 */
using static tovo.City.ResourcesTypes;

namespace tovo.Construction;

/// <summary>The storehouse's details: how much of each resource it keeps from raiders.</summary>
public sealed class UIVault : View
{
    private readonly Dictionary<int, (Label Amount, Image Shield)> _rows = [];
    private Node _research = null!;
    private Label _researched = null!;

    protected override Node Build() =>
        Ui.Column(Theme.SmallGap, Theme.Section("VaultProtectedResources"))
            .With(InOrder.Select(Row))
            .With(_research = Theme.Stat("ResearchAdvancedVaultBonus", out _researched, "advancedVault").Pad(24, 8));

    protected override void OnEnabled() => KeepUpToDate(Show);

    private void Show()
    {
        var level = UIBuildingDetails.Shown.Level;
        foreach (var (resource, row) in _rows)
        {
            var amount = Game.Instance.Requirements.ConstructionRequirements.GetVaultCapacity(resource, level);
            // Silver without protection shows a dash, while another resource at 0 shows the
            // number. The shield turns grey in both cases.
            row.Amount.Text = resource == SILVER && amount <= 0 ? "-" : Utils.FormatNumber(amount);
            row.Shield.Grey = amount <= 0;
        }
        var extra = Game.Instance.Requirements.ResearchRequirements.GetExtraVaultCapacity();
        // The line appears only when research adds something; its text is written even while it is
        // hidden.
        _research.SetActive(extra > 0);
        _researched.Text = $"+{Utils.FormatNumber(extra)}";
    }

    private Node Row(int resource)
    {
        // The same pair goes into _rows and into the locals, so Show later changes the very
        // controls placed in this row.
        var (amount, shield) = _rows[resource] = (Theme.Strong().FontSize(40).OneLine(), Theme.Icon("icon_shield"));
        return Theme
            .CardRow(
                Theme.Icon(IconOf(resource), 104),
                Theme.Heading().Worded(() => names[resource]).Grow(),
                amount,
                shield
            )
            .Grow();
    }
}
