namespace tovo.Alliances;

/// <summary>The ranks from which members have further rights. The server has the last word on each.</summary>
public static class AllianceRanks
{
    public const int Recruit = 1;

    /// <summary>Changes the ranks below his own, and finds members on the map.</summary>
    public const int Knight = 3;

    /// <summary>Recruits, kicks, and sees who has been away.</summary>
    public const int Officer = 4;
    public const int Leader = 5;

    /// <summary>The player's; 0 outside an alliance.</summary>
    public static int Own => Game.Instance.User.AllianceRank;

    public static string Title(uint rank) =>
        $"{Localization.Get("Rank")} {rank} - {Game.Instance.RankNames.ElementAtOrDefault((int)rank)}";

    public static string Badge(long rank) => $"alliance_rank_{Math.Clamp(rank, Recruit, Leader)}";
}
