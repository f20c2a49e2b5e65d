namespace tovo.Construction;

/// <summary>One resource on the castle's economics tab.</summary>
public sealed class EconomyRow(int resourceType) : View
{
    private Label _income = null!;
    private Label _upkeep = null!;
    private Label _owned = null!;
    private Label _capacity = null!;

    protected override Node Build() =>
        Theme.CardRow(
            Theme.Slot(ResourcesTypes.IconOf(resourceType), size: 210).Margin(8, 0),
            Ui.Column(
                    4,
                    Theme.Heading().Worded(() => ResourcesTypes.names[resourceType]),
                    _income = Theme.Body().Named("Overal Income"),
                    _upkeep = Theme.Body().Named("Upkeep").Hidden(resourceType != ResourcesTypes.FOOD),
                    _owned = Theme.Body().Named("You Own"),
                    _capacity = Theme.Body().Named("City Capacity")
                )
                .Grow()
        );

    protected override void OnEnabled()
    {
        var resource = Game.Instance.getResource(resourceType);
        _income.Text = Localization.Fact("OverallHourlyIncome", Utils.FormatNumber(resource.OverallHourlyIncome));
        _upkeep.Text = Localization.Fact("TotalHourlyUpkeep", $"[FF2F2F] {Utils.FormatNumber(resource.Upkeep)}");
        _owned.Text = Localization.Fact("OwnItems", Utils.FormatNumber(resource.Amount));
        _capacity.Text = Localization.Pair(
            ResourcesTypes.CityCapacityName(resourceType),
            Utils.FormatNumber(resource.Capacity)
        );
    }
}
