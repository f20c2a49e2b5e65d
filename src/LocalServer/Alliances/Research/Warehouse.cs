namespace Zund.LocalServer.Alliances;

/// <summary>What an alliance has in store, under its id; or what a research takes from there.</summary>
public sealed class Warehouse
{
    public Dictionary<ResourceType, long> Stock { get; init; } = [];
    public long Loyalty { get; set; }

    /// <summary>What does not fit is lost.</summary>
    public void Add(ResourceType type, long amount) =>
        Stock[type] = Math.Min(Stock.GetValueOrDefault(type) + amount, AllianceResearchTable.Instance.Capacity[type]);

    public bool Holds(Warehouse cost) =>
        cost.Loyalty <= Loyalty && cost.Stock.All(needed => needed.Value <= Stock.GetValueOrDefault(needed.Key));

    public void Spend(Warehouse cost)
    {
        Require(Holds(cost), "ServerWarehouseTooLow");
        Loyalty -= cost.Loyalty;
        foreach (var (type, amount) in cost.Stock)
            Stock[type] -= amount;
    }

    public JsonObject Describe() => Wire.ToJson(Stock).AsObject().Merge(new { loyaltyPoints = Loyalty });
}
