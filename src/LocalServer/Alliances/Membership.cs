namespace Zund.LocalServer.Alliances;

public sealed class Membership
{
    public const int LeaderRank = 5;

    /// <summary>Null for a player who never joined one, 0 for one who has left.</summary>
    public int? AllianceId { get; set; }
    public int Rank { get; set; }
    public int Points { get; set; }

    public bool IsMember() => AllianceId > 0;
}
