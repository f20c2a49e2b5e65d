namespace Zund.LocalServer.Accounts;

/// <param name="Rewards">By the castle level of the player who was referred; he and his referrer each get them.</param>
public sealed record ReferralTable(int MostReferrals, SortedDictionary<int, ReferralTable.Reward> Rewards)
{
    public sealed record Reward(int Gold, Prize[]? Items = null);

    public sealed record Prize(string Id, int Amount);

    public static ReferralTable Instance { get; } = Tables.Load<ReferralTable>("referrals");
}
