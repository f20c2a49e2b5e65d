/*
 * Draws timed quests from the tables loaded once into Instance. TimedQuestsArea calls Draw when a
 * list has room, and Draw settles the rarity first, because the duration, the multiplier and the
 * possible items come from that row.
 */
namespace Zund.LocalServer.Quests;

public sealed record TimedQuestTable(
    int RefreshHours,
    Curve Resources,
    Curve Xp,
    TimedQuestTable.RarityRow[] Rarities,
    Dictionary<string, TimedQuestTable.KindRow> Kinds
)
{
    private const int KindsOfResource = 2;

    /// <param name="Items">A quest has one of them.</param>
    public sealed record RarityRow(int Weight, int Seconds, double Times, int[] Items);

    public sealed record KindRow(int Quests, double Times, int AlliancePoints, int Gold);

    public static TimedQuestTable Instance { get; } = Tables.Load<TimedQuestTable>("timed-quests");

    public TimeSpan Period => TimeSpan.FromHours(RefreshHours);

    public TimedQuest Draw(int id, KindRow kind, int castleLevel, Random random)
    {
        var index = DrawRarity(random);
        var rarity = Rarities[index];
        var times = rarity.Times * kind.Times;
        var reward = new Reward
        {
            Xp = Xp.RoundAt(castleLevel, times),
            AlliancePoints = Scaled(kind.AlliancePoints),
            Gold = Scaled(kind.Gold),
            Items = rarity.Items is [] ? [] : new() { [rarity.Items[random.Next(rarity.Items.Length)]] = 1 },
            Resources = Reward.SomeResources(Resources, castleLevel, times, turn: id, KindsOfResource),
        };
        return new TimedQuest(id, index + 1, rarity.Seconds, reward);

        // Unlike experience and resources, these amounts grow with the rarity alone, not with the
        // kind's Times. Fractions are cut off, and zero becomes null.
        int? Scaled(int amount) => amount == 0 ? null : (int)(amount * rarity.Times);
    }

    private int DrawRarity(Random random)
    {
        // With weights 5, 3 and 2, a roll of 6 drops to 1 and then to -2, so index 1 is drawn. The
        // rows must be visited in order, since roll keeps falling.
        var roll = random.Next(Rarities.Sum(rarity => rarity.Weight));
        return Array.FindIndex(Rarities, rarity => (roll -= rarity.Weight) < 0);
    }
}
