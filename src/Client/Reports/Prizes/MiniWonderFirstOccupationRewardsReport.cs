/*
 * Sums the rewards by item id while the report is constructed.
 */
namespace tovo.Reports;

public sealed class MiniWonderFirstOccupationRewardsReport : Report
{
    public MiniWonderFirstOccupationRewardsReport(JsonNode? report)
        : base(report)
    {
        foreach (var reward in Details.GetValue("rewards").Elements())
        {
            // Ids of 0 or less are skipped, a missing amount counts as 1, and repeats add up: id 7
            // with 2 and again without an amount gives 3.
            if (reward.Int("id") is > 0 and var id)
                _rewards[id] = _rewards.GetValueOrDefault(id) + reward.Int("amount", 1);
        }
    }

    public WonderType WonderType => Details == null ? default : Details.Wonder("wonderType");

    /// <summary>Amounts by item id.</summary>
    public OrderedDictionary<int, int> _rewards { get; } = [];
}
