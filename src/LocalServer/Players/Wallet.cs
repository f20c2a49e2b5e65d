namespace Zund.LocalServer;

/// <summary>What a player can spend. Spending too much refuses the request; every change reaches the client by itself.</summary>
public sealed class Wallet
{
    // The client keeps gold in 32 bits.
    private const long MaxGold = int.MaxValue;

    public long Gold { get; set; }
    public Dictionary<ResourceType, long> Stock { get; init; } = [];

    /// <summary>Power won as a reward, beside that of buildings, research and troops.</summary>
    public long RewardPower { get; set; }

    public long Amount(ResourceType type) => Stock.GetValueOrDefault(type);

    public void AddGold(long amount) => Gold = Math.Min(Gold + NotNegative(amount), MaxGold);

    public void SpendGold(long amount)
    {
        Require(NotNegative(amount) <= Gold, "ServerNotEnoughGold");
        Gold -= amount;
    }

    public void Add(ResourceType type, long amount) => Stock[type] = checked(Amount(type) + NotNegative(amount));

    public void Add(IReadOnlyDictionary<ResourceType, long> amounts, long times = 1)
    {
        foreach (var (type, amount) in amounts)
            Add(type, checked(amount * times));
    }

    public void Spend(ResourceType type, long amount)
    {
        Require(NotNegative(amount) <= Amount(type), "ServerNotEnoughResources");
        Stock[type] = Amount(type) - amount;
    }

    public void Spend(IReadOnlyDictionary<ResourceType, long> cost, long times = 1)
    {
        foreach (var (type, amount) in cost)
            Spend(type, checked(amount * times));
    }

    public void AddPower(long amount) => RewardPower += NotNegative(amount);

    private static long NotNegative(long amount) => amount >= 0 ? amount : throw Refuse(InvalidRequest);
}
