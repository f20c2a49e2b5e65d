using Zund.LocalServer.Alliances;
using Zund.LocalServer.Heroes;
using Zund.LocalServer.Items;
using Zund.LocalServer.Reports;

namespace Zund.LocalServer.Quests;

/// <summary>What a quest, a task or a chest gives.</summary>
public sealed record Reward
{
    public long? Power { get; init; }
    public long? Xp { get; init; }
    public int? AlliancePoints { get; init; }
    public int? Gold { get; init; }

    /// <summary>Amounts by item id.</summary>
    public Dictionary<int, int> Items { get; init; } = [];
    public Dictionary<ResourceType, long> Resources { get; init; } = [];

    /// <summary>An amount of some kinds of resource, the scarcer ones in smaller shares.</summary>
    /// <param name="turn">Says which kinds: they come round in turn.</param>
    public static Dictionary<ResourceType, long> SomeResources(
        Curve amount,
        int level,
        double times,
        int turn,
        int kinds
    )
    {
        (ResourceType Type, double Share)[] rota =
        [
            (ResourceType.Food, 1),
            (ResourceType.Wood, 1),
            (ResourceType.Iron, 0.6),
            (ResourceType.Stone, 1),
            (ResourceType.Silver, 0.5),
        ];
        return Enumerable
            .Range(turn, kinds)
            .Select(next => rota[next % rota.Length])
            .ToDictionary(kind => kind.Type, kind => amount.RoundAt(level, times * kind.Share));
    }

    public void GiveTo(Player player)
    {
        player.Wallet.Add(Resources);
        player.Wallet.AddGold(Gold ?? 0);
        player.Wallet.AddPower(Power ?? 0);
        player.Get<Inventory>().Give(Items);
        player.Get<Membership>().Points += AlliancePoints ?? 0;
        player.GrantXp(Xp ?? 0);
    }

    /// <summary>Gives what a day's end would take from a player who has not collected it. A report says what has come.</summary>
    /// <param name="title">A term for what it was earned with.</param>
    public static void GiveRest(Player player, string title, List<Reward> rest)
    {
        rest.ForEach(reward => reward.GiveTo(player));
        player.FileReport(
            "dailyTasks",
            new
            {
                title,
                resources = rest.SelectMany(reward => reward.Resources)
                    .GroupBy(resource => resource.Key, resource => resource.Value)
                    .ToDictionary(amounts => amounts.Key, amounts => amounts.Sum()),
                items = rest.SelectMany(reward => reward.Items)
                    .GroupBy(item => item.Key, item => item.Value)
                    .Select(amounts => new { id = amounts.Key, amount = amounts.Sum() }),
            }
        );
    }

    public object Describe() =>
        new
        {
            Power,
            Xp,
            AlliancePoints,
            Gold,
            items = DescribeItems(),
            resources = Resources.ToDictionary(resource => Goal.WordFor(resource.Key), resource => resource.Value),
        };

    public IEnumerable<object> DescribeItems() => Items.Select(item => new { id = item.Key, amount = item.Value });
}
