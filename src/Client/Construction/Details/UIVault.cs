using static tovo.City.ResourcesTypes;

namespace tovo.Construction;

/// <summary>The storehouse's details: how much of each resource it keeps from raiders.</summary>
public sealed class UIVault : View
{
    private readonly Dictionary<int, Label> _labels = [];

    protected override Node Build() =>
        Ui.Column(Theme.SmallGap, Theme.Section("VaultProtectedResources")).With(InOrder.Select(Row));

    protected override void OnEnabled()
    {
        var level = UIBuildingDetails.Shown.Level;
        foreach (var (resource, label) in _labels)
        {
            var amount = Game.Instance.Requirements.ConstructionRequirements.GetVaultCapacity(resource, level);
            label.Text = resource == SILVER && amount <= 0 ? "-" : Utils.FormatNumber(amount);
        }
    }

    private Node Row(int resource) =>
        Theme
            .CardRow(
                Theme.Icon(IconOf(resource), 104),
                Theme.Heading(text: names[resource]).Grow(),
                _labels[resource] = Theme.Strong().FontSize(40).OneLine(),
                Theme.Icon("icon_shield")
            )
            .Grow();
}
