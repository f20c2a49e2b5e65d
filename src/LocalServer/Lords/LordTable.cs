namespace Zund.LocalServer;

/// <summary>Who the lords are, and how they grow.</summary>
public sealed record LordTable(
    int StageHours,
    Curve DaysToCastleLevel,
    Curve ArmyShare,
    LordTable.Leisure Idlers,
    LordTable.House[] Houses,
    LordTable.Named[] Known,
    LordTable.Naming Names,
    string[] Countries
)
{
    /// <param name="HeadStart">Who had played for fewer days when the world was founded goes on at his leisure.</param>
    public sealed record Leisure(double HeadStart, double Pace);

    /// <summary>An alliance of lords.</summary>
    public sealed record House(string Name, string Acronym, string Status, string Description, bool Abroad = false);

    /// <param name="House">The acronym of his alliance.</param>
    /// <param name="Days">How long he had been at it when the world was founded.</param>
    public sealed record Named(string Name, int Avatar, double Days, string? House = null, int Rank = 0);

    public sealed record Naming(string[] Stems, Look[] Looks, string[] Bynames);

    /// <summary>The endings of names, and the portraits that go with them.</summary>
    public sealed record Look(string[] Endings, int[] Portraits);

    public static LordTable Instance { get; } = Tables.Load<LordTable>("lords");
}
