/*
 * Draws one resource as a card with its stock bar, hourly income, upkeep, amount and capacity.
 * Build creates the labels once and keeps them in fields; Show, handed to KeepUpToDate on
 * enabling, reads the resource from the game and rewrites them.
 */
using static tovo.City.ResourcesTypes;

namespace tovo.Construction;

/// <summary>One resource on the castle's economics tab.</summary>
public sealed class EconomyRow(int resourceType) : View
{
    private Label _income = null!;
    private Label _upkeep = null!;
    private Label _owned = null!;
    private Label _capacity = null!;
    private ProgressBar _stock = null!;

    /// <summary>
    /// The upkeep line is built for every resource and hidden for all but food, so Show can write
    /// to its label without asking which resource this is.
    /// </summary>
    protected override Node Build() =>
        Theme.CardRow(
            Theme.Slot(IconOf(resourceType), size: 150).Margin(8, 0),
            Ui.Column(
                    6,
                    Ui.Row(
                        Theme.Gap,
                        Theme.Heading().Worded(() => names[resourceType]).OneLine(),
                        _stock = Theme.ProgressBar(Tone.Gold, 22).Grow().Align(Align.Center)
                    ),
                    Theme.Stat("OverallHourlyIncome", out _income).Named("Overal Income"),
                    Theme.Stat("TotalHourlyUpkeep", out _upkeep).Named("Upkeep").Hidden(resourceType != FOOD),
                    Theme.Stat("OwnItems", out _owned).Named("You Own"),
                    Theme.Stat(CityCapacityTerm(resourceType)!, out _capacity).Named("City Capacity")
                )
                .Grow()
        );

    protected override void OnEnabled() => KeepUpToDate(Show);

    private void Show()
    {
        var resource = Game.Instance.getResource(resourceType);
        // An amount of 500 with a capacity of 2000 gives 0.25. A capacity of 0 gives a full bar
        // and avoids dividing by zero.
        _stock.Value = resource.Capacity > 0 ? (float)resource.Amount / resource.Capacity : 1;
        _income.Tint(Palette.Good).Text = Utils.FormatNumber(resource.OverallHourlyIncome);
        _upkeep.Tint(Palette.Danger).Text = Utils.FormatNumber(resource.Upkeep);
        _owned.Text = Utils.FormatNumber(resource.Amount);
        _capacity.Text = Utils.FormatNumber(resource.Capacity);
    }
}
