namespace Zund.LocalServer.Construction;

public enum ChestKind
{
    Secret = 1,
    Mystery,
}

/// <summary>What the tavern's chests hold, and the knights who lodge there.</summary>
public sealed record TavernTable(
    Dictionary<ChestKind, TavernTable.Chest> Chests,
    Dictionary<int, TavernTable.Knight> Knights
)
{
    public sealed record Prize(int Id, int Amount, int Weight);

    /// <param name="Key">The type of the key item that opens it.</param>
    /// <param name="Cooldown">Seconds between two free openings.</param>
    /// <param name="CommanderPrizes">Join the others while commanders lead.</param>
    public sealed record Chest(
        string Key,
        int DailyCount,
        int Cooldown,
        int Draws,
        Prize[] Prizes,
        Prize[] CommanderPrizes
    )
    {
        /// <summary>Draws by weight, and no prize twice: the lots with the shortest exponential waits win.</summary>
        public List<Prize> Draw(Random random, bool withCommanders) =>
            [
                .. Prizes
                    .Concat(withCommanders ? CommanderPrizes : [])
                    .OrderBy(prize => -Math.Log(1 - random.NextDouble()) / prize.Weight)
                    .Take(Draws),
            ];
    }

    /// <param name="Duration">In minutes.</param>
    public sealed record Knight(
        string Name,
        string NameTerm,
        BonusType BonusType,
        int BonusValue,
        int Duration,
        int Cost
    );

    public static TavernTable Instance { get; } = Tables.Load<TavernTable>("tavern");
}
