/*
 * Builds a group of UIBuffBonus rows for each category in Bonuses.Categories and refreshes their
 * values while the window is enabled. Group runs during Build and collects its rows in
 * buffBonuses, which the refresh then goes through. CanRise is asked only while building, so the
 * set of rows stays as it was then.
 */
namespace tovo.Boosts;

/// <summary>The player's total bonus of every kind.</summary>
public sealed class UIBuffsWindow : View
{
    private readonly List<UIBuffBonus> buffBonuses = [];

    protected override Node Build() =>
        Theme.Window(
            "BonusOverview",
            Theme.Banner("banner_boosts", Theme.Outlined("BonusOverviewHint")),
            Theme.List([.. Bonuses.Categories.Select(category => Group(category.Key, category.Value))])
        );

    protected override void OnEnabled() => KeepUpToDate(() => buffBonuses.ForEach(row => row.Set(row.bonusId)));

    // Upkeep can be reduced only where troops have any, and only a lord who leads carries supplies.
    private static bool CanRise(BonusType type) =>
        type switch
        {
            BonusType.UPKEEP_REDUCTION => GameManager.Instance.troops.Exists(troop => troop.Upkeep > 0),
            BonusType.SUPPLIES_ACTIVE_TIME => !Game.Instance.MultipleHeroesEnabled,
            _ => true,
        };

    private Node Group(string category, BonusType[] types)
    {
        var group = Ui.Column(Node.With<UIBuffCategory>($"Category_{category}").Do(header => header.Set(category)));
        // The filter comes before Index, so the row numbers have no gaps: if the second of three
        // types is left out, the others get 0 and 1.
        foreach (var (index, type) in types.Where(CanRise).Index())
        {
            var row = Node.With<UIBuffBonus>($"{type}");
            // Stores the bonusId that the refresh passes back to Set.
            row.Set((int)type);
            buffBonuses.Add(row);
            Theme.TableRow(index, row).Margin(10, 0).In(group);
        }
        return group;
    }
}
