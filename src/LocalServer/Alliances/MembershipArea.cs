namespace Zund.LocalServer.Alliances;

/// <summary>Which alliance a player belongs to.</summary>
public sealed class MembershipArea : Area
{
    public override void Register(Registry on) => on.Mirror("onRefreshAlliancePoints", DescribePoints, atLogIn: false);

    public override void Populate(Player player, Seed seed)
    {
        if (seed == Seed.New)
            return;
        var id = (int)player.World.NextId();
        var alliance = player.World.Get<Alliance>(id);
        (alliance.Name, alliance.Acronym) = ("Wardens of the Oak", "OAK");
        alliance.MemberIds.Add(player.Id);

        var membership = player.Get<Membership>();
        (membership.AllianceId, membership.Rank, membership.Points) = (
            id,
            seed.Pick(0, 3, 5),
            seed.Pick(0, 25_000, 900_000)
        );
    }

    public override void DescribeUser(Player player, JsonObject user)
    {
        var membership = player.Get<Membership>();
        user.Merge(new { membership.AllianceId });
        if (membership.IsMember() && player.World.Find<Alliance>(membership.AllianceId) is { } alliance)
            user.Merge(new { allianceAcronym = alliance.Acronym, allianceRank = membership.Rank });
    }

    public override void DescribeInitialState(Player player, JsonObject state) =>
        state.Merge(new { alliancePoints = DescribePoints(player) });

    private static object DescribePoints(Player player) => new { total = player.Get<Membership>().Points };
}
