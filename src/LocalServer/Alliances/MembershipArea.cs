/*
 * Handles the client's requests to found, join, leave and manage an alliance, and describes a
 * player's membership to the client. The handlers here check who may do what; the change itself is
 * made by the extension methods in Memberships, which keep the player's Membership and the
 * alliance's MemberIds in step and raise the events that other areas listen to. Kick and SetRank
 * both find their target through Subordinate, which holds the rules of rank. Joining and leaving
 * return their refusals as a Reply, while the other handlers refuse through Require.
 */
using System.Text.RegularExpressions;
using Zund.LocalServer.Chat;
using Zund.LocalServer.City;

namespace Zund.LocalServer.Alliances;

/// <summary>Which alliance a player belongs to: founding, joining and leaving one, and the ranks in it.</summary>
public sealed partial class MembershipArea : Area
{
    public override void Register(Registry on)
    {
        on.Route("city.allianceHandler.checkName", request => new { nameTaken = IsNameTaken(request) });
        on.Route("city.allianceHandler.checkAcronym", request => new { acronymTaken = IsAcronymTaken(request) });
        on.Route("city.allianceHandler.createAlliance", Found);
        on.Route("city.allianceHandler.join", Join);
        on.Route("city.allianceHandler.leave", Leave);
        on.Route("city.allianceHandler.kick", Kick);
        on.Route("city.allianceHandler.setUserRank", SetRank);
        on.Route("city.allianceHandler.setCountryCode", SetCountry);
        on.Mirror("onRefreshAlliancePoints", DescribePoints, atLogIn: false);
    }

    public override void Populate(Player player, Seed seed)
    {
        // A new player is left with a null AllianceId, which is what later earns him the gold for
        // a first membership in Memberships.Join.
        if (seed == Seed.New)
            return;
        Houses.TakeIn(player, rank: seed.Pick(0, 3, Membership.LeaderRank));
        player.Get<Membership>().Points = seed.Pick(0, 25_000, 900_000);
    }

    /// <summary>
    /// The topic followed is worked out again from AllianceId, so it also fits a membership that
    /// was changed by other means than Join or Leave.
    /// </summary>
    public override void BeforeCommit(Player player) => player.FollowAlliance();

    public override void DescribeUser(Player player, JsonObject user)
    {
        var membership = player.Get<Membership>();
        user.Merge(new { membership.AllianceId });
        // The id goes out even when it is null or 0, but acronym and rank are added just for a
        // member whose alliance is found.
        if (membership.IsMember() && player.World.Peek<Alliance>(membership.AllianceId) is { } alliance)
            user.Merge(new { allianceAcronym = alliance.Acronym, allianceRank = membership.Rank });
    }

    public override void DescribeInitialState(Player player, JsonObject state) =>
        state.Merge(new { alliancePoints = DescribePoints(player) });

    /// <summary>
    /// Points from helping count for one UTC day: those earned at 23:50 UTC read as 0 at 00:10,
    /// though the record is still there. The total is not touched by this.
    /// </summary>
    private static object DescribePoints(Player player) =>
        new
        {
            total = player.Get<Membership>().Points,
            pointsFromHelping = player.Peek<HelpPoints>()?.On(player.Now) ?? 0,
        };

    private static bool IsNameTaken(Request request) => IsTaken(request, "name", alliance => alliance.Name);

    private static bool IsAcronymTaken(Request request) => IsTaken(request, "acronym", alliance => alliance.Acronym);

    /// <summary>
    /// Case and outer spaces make no difference, so " wolves " is taken once "Wolves" exists.
    /// </summary>
    private static bool IsTaken(Request request, string key, Func<Alliance, string> used) =>
        request
            .World.PeekAll<Alliance>()
            .Select(used)
            .Contains(request.Text(key).Trim(), StringComparer.OrdinalIgnoreCase);

    private static void Found(Request request)
    {
        // Trimmed before the patterns are tried, since these allow spaces: "  A" would otherwise
        // pass as an acronym of three characters.
        var (player, name, acronym) = (request.Player, request.Text("name").Trim(), request.Text("acronym").Trim());
        Require(NameForm().IsMatch(name) && AcronymForm().IsMatch(acronym));
        Require(
            player.Get<Town>().CastleLevel >= AllianceTable.Instance.FoundingCastleLevel,
            "ServerCastleTooLowToFound"
        );
        // Asked again here, because another player may have taken the name since the client's
        // checkName.
        Require(!IsNameTaken(request), "AllianceNameTaken");
        Require(!IsAcronymTaken(request), "AllianceAcronymTaken");
        var id = (int)request.World.NextId();
        // The new alliance has no members yet, and by that Memberships.Join knows the founder and
        // makes him leader.
        player.Join(
            request.World.Set(
                new Alliance
                {
                    Id = id,
                    Name = name,
                    Acronym = acronym,
                },
                id
            )
        );
    }

    private static Reply? Join(Request request)
    {
        var (player, alliance) = (request.Player, Named(request));
        // The first obstacle that holds is the one reported, and the null test must stay first
        // because the later ones read the alliance. A valid invitation opens an alliance that is
        // closed or takes applications. Memberships.Join repeats the tests for membership and
        // seats, but its refusal would not have the form that Explain gives.
        var obstacle =
            alliance is null ? "ServerNoSuchAlliance"
            : player.Get<Membership>().IsMember() ? "ServerAlreadyInAlliance"
            : alliance.Status != Alliance.Open && !alliance.Invites(player.Id, player.Now) ? "ServerAllianceNotOpen"
            : !request.World.HasSeatIn(alliance) ? "ServerAllianceFull"
            : null;
        if (obstacle is null)
            player.Join(alliance!);
        return Explain(obstacle);
    }

    private static Alliance? Named(Request request)
    {
        if (request.OptionalText("allianceAcronym") is not { } acronym)
            return request.World.Find<Alliance>(request.Int("id"));
        // The search runs over alliances that are just read; the match is then fetched by id with
        // Find, since joining will change it. An unknown acronym becomes id 0, which stands for no
        // alliance.
        var known = request
            .World.PeekAll<Alliance>()
            .Find(alliance => alliance.Acronym.Equals(acronym, StringComparison.OrdinalIgnoreCase));
        return request.World.Find<Alliance>(known?.Id ?? 0);
    }

    private static Reply? Leave(Request request)
    {
        // Listeners to the event may write an Objection into it, and the player leaves if none
        // did. Raise therefore has to finish before the test.
        var wish = new LeaveRequested();
        request.Player.Raise(wish);
        if (wish.Objection is null)
            request.Player.Leave();
        return Explain(wish.Objection);
    }

    // For joining and leaving the client reads the reason one level further down.
    private static Reply? Explain(string? errorMessage) =>
        errorMessage is null ? null : new Reply(Reply.Failure, new { msg = new { errorMessage } });

    private static void Kick(Request request)
    {
        // Subordinate runs first and proves that the sender has an alliance, which the "!" relies
        // on. Its target ranks below the sender, so a kick removes no leader and leaves no empty
        // alliance.
        var (member, alliance) = (Subordinate(request, Membership.OfficerRank), request.Player.PeekAlliance()!);
        member.Leave();
        member.Inform("LetterSentAway", ("NAME", request.Player.Profile.Name), ("ALLIANCE", alliance.Name));
    }

    private static void SetRank(Request request)
    {
        var member = Subordinate(request, Membership.KnightRank);
        var (own, rank) = (
            request.Player.Get<Membership>().Rank,
            request.Int("newRank", Membership.RecruitRank, Membership.LeaderRank)
        );
        // An officer (4) may give ranks 1 to 3, a knight (3) ranks 1 and 2. The leader may give
        // any, his own included.
        Require(rank < own || own == Membership.LeaderRank, "ServerRankTooLow");
        // Handing over the lead: the old leader steps down to officer before the member is
        // appointed, so that there are not two leaders at once.
        if (rank == Membership.LeaderRank)
            request.Player.SetRank(Membership.OfficerRank);
        member.Appoint(rank);
    }

    /// <summary>The member whom the request names. Refuses unless he stands below its sender.</summary>
    private static Player Subordinate(Request request, int leastRank)
    {
        var id = request.Int("memberId");
        Require(request.Player.OwnAlliance(leastRank).MemberIds.Contains(id), "ServerNoSuchMember");
        var member = request.World.GetPlayer(id);
        // Strictly below, which also rules out an equal and the sender himself.
        Require(member.Get<Membership>().Rank < request.Player.Get<Membership>().Rank, "ServerRankTooLow");
        return member;
    }

    private static void SetCountry(Request request) =>
        request.Player.OwnAlliance(Membership.LeaderRank).CountryCode = Accounts.IdentityArea.FlagOf(request);

    [GeneratedRegex("^[A-Za-z0-9_ ]{3,20}$")]
    private static partial Regex NameForm();

    [GeneratedRegex("^[A-Za-z0-9_ ]{3}$")]
    private static partial Regex AcronymForm();
}
