namespace tovo.Monsters;

// What nothing calls now.
public partial class FortsHandler
{
    /// <summary>A rule of thumb, the same for every level; the popups show <see cref="GetFortDetails"/>.</summary>
    public static int GetRecommendedTroops(int level) => 2000;

    public List<int> GetRallyMemberRewards(int rallyMember) => GetRewardsForLevel(rallyMember);
}
