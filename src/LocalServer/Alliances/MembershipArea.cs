namespace Zund.LocalServer.Alliances;

/// <summary>Which alliance a player belongs to.</summary>
public sealed class MembershipArea : Area
{
    public override void Register(Registry on) => on.Mirror("onRefreshAlliancePoints", DescribePoints, atLogIn: false);

    public override void Populate(Player player, Seed seed)
    {
        if (seed == Seed.New)
            return;
        Houses.TakeIn(player, rank: seed.Pick(0, 3, Membership.LeaderRank));
        player.Get<Membership>().Points = seed.Pick(0, 25_000, 900_000);
    }

    public override void BeforeCommit(Player player) =>
        player.World.FollowOnly(
            player.Id,
            Topic.Alliances,
            player.Get<Membership>().AllianceId is > 0 and int id ? [id] : []
        );

    public override void DescribeUser(Player player, JsonObject user)
    {
        var membership = player.Get<Membership>();
        user.Merge(new { membership.AllianceId });
        if (membership.IsMember() && player.World.Peek<Alliance>(membership.AllianceId) is { } alliance)
            user.Merge(new { allianceAcronym = alliance.Acronym, allianceRank = membership.Rank });
    }

    public override void DescribeInitialState(Player player, JsonObject state) =>
        state.Merge(new { alliancePoints = DescribePoints(player) });

    private static object DescribePoints(Player player) => new { total = player.Get<Membership>().Points };
}
