namespace Zund.LocalServer.Alliances;

public sealed class Membership
{
    public const int RecruitRank = 1;

    /// <summary>From here a member may change the ranks below his own.</summary>
    public const int KnightRank = 3;

    /// <summary>From here a member may recruit, and kick those below him.</summary>
    public const int OfficerRank = 4;
    public const int LeaderRank = 5;

    /// <summary>Null for a player who never joined one, 0 for one who has left.</summary>
    public int? AllianceId { get; set; }
    public int Rank { get; set; }
    public int Points { get; set; }
    public DateTimeOffset? JoinedAt { get; set; }

    public bool IsMember() => AllianceId > 0;
}
