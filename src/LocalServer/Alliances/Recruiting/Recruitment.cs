/*
 * Runs the two ways into an alliance that need consent: a player applies and an officer answers,
 * or an officer invites and the player answers. Both lists are kept on the Alliance, and each
 * route leads to one side, ActAsOfficer or ActAsCandidate. Consent ends in Memberships.Join, whose
 * AllianceJoined event comes back here and clears the player's other applications and invitations.
 * New applications and invitations are also passed to RecruitingLords, by a direct call and by an
 * event, so that lords can respond.
 */
using Zund.LocalServer.Chat;

namespace Zund.LocalServer.Alliances;

/// <summary>An alliance's status, its applications and its invitations.</summary>
public sealed class Recruitment : Area
{
    internal const string AllianceSide = "city.allianceHandler.allianceManagement";
    internal const string PlayerSide = "city.allianceHandler.playerManagement";

    // The client looks for these very texts.
    private const string InvitationsFull = "invite fail due to alliance invitation list is already full";
    private const string ApplicationsFull = "cannot apply due to alliance applications list full";

    private static AllianceTable Table => AllianceTable.Instance;

    public override void Register(Registry on)
    {
        on.Route("city.allianceHandler.setStatus", SetStatus);
        on.Route(
            "city.allianceHandler.applications",
            request => new
            {
                applications = Managed(request).ApplicantIds.ConvertAll(id => Describe(request.World, id)),
            }
        );
        on.Route(
            "city.allianceHandler.invites",
            request => new { invites = Managed(request).Invitations.ConvertAll(sent => Describe(request.World, sent)) }
        );
        on.Route(AllianceSide, ActAsOfficer);
        on.Route(PlayerSide, ActAsCandidate);
        on.Event<AllianceJoined>((player, _) => WithdrawEverywhere(player));
    }

    /// <summary>
    /// The event is raised if something was in fact removed, so callers may use this without
    /// knowing whether there is an invitation, as WithdrawEverywhere does for each alliance.
    /// </summary>
    internal static void EndInvitation(Player player, Alliance alliance)
    {
        if (alliance.Invitations.RemoveAll(sent => sent.PlayerId == player.Id) > 0)
            player.Raise(new InvitationEnded(alliance.Id));
    }

    /// <summary>
    /// Refuses a sender below officer, so each handler that goes through it needs no rank test of
    /// its own.
    /// </summary>
    private static Alliance Managed(Request request) => request.Player.OwnAlliance(Membership.OfficerRank);

    private static void SetStatus(Request request)
    {
        Require(request.Text("status") is Alliance.Open or Alliance.ByApplication or Alliance.Closed);
        Managed(request).Status = request.Text("status");
    }

    private static void ActAsOfficer(Request request)
    {
        // Managed comes first, so a sender without the rank is refused before the candidate is
        // loaded.
        var (alliance, candidate) = (Managed(request), request.World.GetPlayer(request.Int("userId")));
        switch (request.Text("action"))
        {
            case "invite":
                Invite(candidate, alliance, request.PlayerId);
                break;
            case "cancel":
                EndInvitation(candidate, alliance);
                break;
            // Catches every other text, so Require has to turn away the unknown ones before the
            // rest is read as yes or no.
            case var answer:
                Require(answer is "accept" or "reject");
                Answer(candidate, new(alliance, request.PlayerId, IsAccepted: answer == "accept"));
                break;
        }
    }

    private static void ActAsCandidate(Request request)
    {
        var player = request.Player;
        var alliance = request.World.Find<Alliance>(request.Int("allianceId")) ?? throw Refuse("ServerNoSuchAlliance");
        switch (request.Text("action"))
        {
            case "apply":
                Apply(player, alliance);
                break;
            case "accept":
                // Tested before the invitation: joining ends a player's invitations, so a member
                // would otherwise hear that he has none. The alliance's status plays no part, and
                // seats are checked in Join.
                Require(!player.Get<Membership>().IsMember(), Memberships.AlreadyMember);
                Require(alliance.Invites(player.Id, player.Now), "ServerNoInvitation");
                player.Join(alliance);
                break;
            case var other:
                Require(other == "reject");
                EndInvitation(player, alliance);
                break;
        }
    }

    private static void Invite(Player candidate, Alliance alliance, int inviterId)
    {
        Require(!candidate.Get<Membership>().IsMember(), Memberships.AlreadyMember);
        Require(candidate.World.HasSeatIn(alliance), Memberships.NoSeatFree);
        // The old invitation goes before the list is measured, so renewing one works even when the
        // list is full: at a limit of 10, the count falls to 9 and passes. It also keeps the list
        // to one entry per player, with a fresh end. No InvitationEnded is raised, as a new one
        // follows.
        alliance.Invitations.RemoveAll(sent => sent.PlayerId == candidate.Id);
        Require(alliance.Invitations.Count < Table.LongestList, InvitationsFull);
        alliance.Invitations.Add(new(candidate.Id, inviterId, candidate.Now.AddHours(Table.InvitationHours)));
        candidate.Raise(new InvitationReceived(alliance, inviterId));
    }

    private static void Apply(Player player, Alliance alliance)
    {
        Require(!player.Get<Membership>().IsMember(), Memberships.AlreadyMember);
        Require(alliance.Status == Alliance.ByApplication, "ServerAllianceNotOpen");
        // Applying twice is no error. It returns before the limit is tested and before Consider,
        // so officers get no second letter and a lord's timer is not started over.
        if (alliance.ApplicantIds.Contains(player.Id))
            return;
        Require(alliance.ApplicantIds.Count < Table.LongestList, ApplicationsFull);
        alliance.ApplicantIds.Add(player.Id);
        RecruitingLords.Consider(player, alliance);
    }

    private static void Answer(Player applicant, ApplicationAnswered answer)
    {
        // Removing the id is also the proof that there was an application. It has to come before
        // Join, whose event makes WithdrawEverywhere take the id off the list, after which this
        // would refuse.
        Require(answer.Alliance.ApplicantIds.Remove(applicant.Id), "ServerNoApplication");
        // Read before Join, which sets AllianceId. It is the same test by which Join pays the gold
        // for a first membership, so the letter below goes to those who were paid.
        var isFirst = applicant.Get<Membership>().AllianceId is null;
        if (answer.IsAccepted)
            applicant.Join(answer.Alliance);
        applicant.Raise(answer);
        if (answer.IsAccepted && isFirst)
            applicant.World.SendMail(World.HeraldId, applicant.Id, Phrase.Of("FreeGold"), Phrase.Of("Notice100Gold"));
    }

    private static void WithdrawEverywhere(Player player)
    {
        // FindAll and not PeekAll, because the alliances are changed. The one just joined is among
        // them, so the invitation that was accepted ends here too.
        foreach (var alliance in player.World.FindAll<Alliance>())
        {
            alliance.ApplicantIds.Remove(player.Id);
            EndInvitation(player, alliance);
        }
    }

    private static JsonObject Describe(World world, int playerId)
    {
        var player = world.Summary(playerId);
        return new JsonObject().Merge(
            new
            {
                player.Id,
                player.Name,
                player.Power,
                troopsDestroyed = player.TroopsKilled,
                coordinates = player.Castle.Id,
            }
        );
    }

    /// <summary>
    /// Builds on the row that an applicant gets and adds who sent the invitation and when it ends.
    /// </summary>
    private static JsonObject Describe(World world, Alliance.Invitation sent) =>
        Describe(world, sent.PlayerId)
            .Merge(
                new
                {
                    alliance_member_name = world.Summary(sent.InviterId).Name,
                    alliance_member_id = sent.InviterId,
                    expireAt = sent.ExpiresAt,
                }
            );
}
