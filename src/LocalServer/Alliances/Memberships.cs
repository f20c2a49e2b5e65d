using Zund.LocalServer.Bonuses;
using Zund.LocalServer.Chat;

namespace Zund.LocalServer.Alliances;

/// <summary>Who is in an alliance, and every way into and out of one.</summary>
public static class Memberships
{
    // The client looks for these very texts.
    public const string AlreadyMember = "Player is already in an alliance";
    public const string NoSeatFree = "invite fail due to alliance list is already full";

    /// <summary>Only to be read; null outside an alliance.</summary>
    public static Alliance? PeekAlliance(this Player player) =>
        player.World.Peek<Alliance>(player.Get<Membership>().AllianceId ?? 0);

    /// <summary>To be changed. Refuses a player who has none, or a lower rank in it.</summary>
    public static Alliance OwnAlliance(this Player player, int leastRank = Membership.RecruitRank)
    {
        var membership = player.Get<Membership>();
        Require(membership.IsMember(), "ServerNoAlliance");
        Require(membership.Rank >= leastRank, "ServerRankTooLow");
        return player.World.Find<Alliance>(membership.AllianceId)!;
    }

    public static List<PlayerSummary> MembersOf(this World world, Alliance alliance) =>
        alliance.MemberIds.ConvertAll(world.Summary);

    /// <summary>The members who are no lords. Loading them brings their mirrors and their production up to date.</summary>
    public static List<Player> HumansOf(this World world, Alliance alliance) =>
        [.. alliance.MemberIds.Where(id => !world.IsLord(id)).Select(world.GetPlayer)];

    /// <summary>What is kept under an alliance's id, for a change that its members' mirrors are to follow.</summary>
    public static T Change<T>(this World world, Alliance alliance)
        where T : class, new()
    {
        world.HumansOf(alliance);
        return world.Get<T>(alliance.Id);
    }

    /// <summary>The highest in rank, and of those the strongest: the leader, or else his heir.</summary>
    public static PlayerSummary LeaderOf(this World world, Alliance alliance) =>
        world.MembersOf(alliance).MaxBy(member => (member.AllianceRank, member.Power))!;

    public static bool HasSeatIn(this World world, Alliance alliance) =>
        alliance.MemberIds.Count < AllianceTable.Instance.Seats
        || alliance.MemberIds.Count
            < AllianceTable.Instance.Seats
                + world.GetPlayer(alliance.MemberIds[0]).EffectiveBonus(BonusType.GreaterAlliance);

    /// <summary>Whatever the alliance's status. Refuses a member of another, and when it is full.</summary>
    public static void Join(this Player player, Alliance alliance)
    {
        var (membership, isFounder) = (player.Get<Membership>(), alliance.MemberIds.Count == 0);
        Require(!membership.IsMember(), AlreadyMember);
        Require(player.World.HasSeatIn(alliance), NoSeatFree);
        if (membership.AllianceId is null)
            player.Wallet.AddGold(AllianceTable.Instance.FirstMembershipGold);
        (membership.AllianceId, membership.JoinedAt) = (alliance.Id, player.Now);
        membership.Rank = isFounder ? Membership.LeaderRank : Membership.RecruitRank;
        alliance.MemberIds.Add(player.Id);
        player.FollowAlliance();
        player.Raise(new AllianceJoined(alliance, isFounder));
    }

    /// <summary>A leader is followed by his heir, and the last member takes the alliance with him.</summary>
    public static void Leave(this Player player)
    {
        var (world, alliance, membership) = (player.World, player.OwnAlliance(), player.Get<Membership>());
        var wasLeader = membership.Rank == Membership.LeaderRank;
        (membership.AllianceId, membership.Rank, membership.JoinedAt) = (0, 0, null);
        alliance.MemberIds.Remove(player.Id);
        player.FollowAlliance();
        player.Raise(new AllianceLeft(alliance));
        if (alliance.MemberIds.Count == 0)
            Disband(world, alliance);
        else if (wasLeader)
            world.GetPlayer(world.LeaderOf(alliance).Id).Appoint(Membership.LeaderRank);
    }

    /// <summary>Gives him a rank without his doing, and tells him.</summary>
    internal static void Appoint(this Player member, int rank)
    {
        member.SetRank(rank);
        member.Inform(
            "LetterRank",
            ("RANK", Phrase.Of($"AllianceRank{rank}Name")),
            ("ALLIANCE", member.PeekAlliance()!.Name)
        );
    }

    public static void SetRank(this Player player, int rank)
    {
        var membership = player.Get<Membership>();
        var change = new RankChanged(membership.Rank, rank);
        membership.Rank = rank;
        if (change.From != change.To)
            player.Raise(change);
    }

    internal static void FollowAlliance(this Player player) =>
        player.World.FollowOnly(
            player.Id,
            Topic.Alliances,
            player.Get<Membership>().AllianceId is > 0 and int id ? [id] : []
        );

    private static void Disband(World world, Alliance alliance)
    {
        foreach (var invitation in alliance.Invitations.ToList())
            Recruitment.EndInvitation(world.GetPlayer(invitation.PlayerId), alliance);
        world.Remove<Alliance>(alliance.Id);
        world.Raise(new AllianceDisbanded(alliance.Id));
    }
}
