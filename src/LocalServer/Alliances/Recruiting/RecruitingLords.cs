/*
 * Decides when lords apply to alliances, invite or promote humans, and answer invitations and
 * applications. Register ties each deed to an interval and a test on the lord and the human;
 * answers instead wait on a timer that sits on the candidate, with the alliance's id as its own.
 * Since the world can change during that wait, the answering methods check everything again. Most
 * decisions are then sent with Ask to the routes that players use, so the rules in Recruitment and
 * MembershipArea hold for lords too.
 */
using Zund.LocalServer.Chat;

namespace Zund.LocalServer.Alliances;

/// <summary>Lords who look for an alliance, look for members, and answer those who ask them.</summary>
public sealed class RecruitingLords : Area
{
    private const string AnswerInvitation = "answerInvitation";
    private const string AnswerApplication = "answerApplication";
    /// <summary>
    /// Counts the applicants of both kinds, so lords hold back while five humans are waiting.
    /// </summary>
    private const int MostApplicants = 5;
    private const int MostSuitors = 2;

    /// <summary>When a human was last offered a seat in an open alliance.</summary>
    private sealed record LastOffer(DateTimeOffset At);

    private static AllianceTable Table => AllianceTable.Instance;

    public override void Register(Registry on)
    {
        // An invited human gets no timer, as the answer is his own to give.
        on.Event<InvitationReceived>(
            (player, invitation) => ThinkOver(player, AnswerInvitation, invitation.Alliance, player.IsLord)
        );
        on.Timer(AnswerInvitation, (lord, timer) => AnswerAsCandidate(lord, (int)timer.Id));
        on.Timer(AnswerApplication, (applicant, timer) => AnswerAsOfficer(applicant, (int)timer.Id));
        // This test lets through a lord whose AllianceId is 0; Seek then narrows it to those who
        // never joined one.
        on.LordDeed(
            "seekAlliance",
            TimeSpan.FromSeconds(90),
            (lord, human) => lord.AllianceId == 0 && human.AllianceId > 0 && Lords.Countrymen(lord, human),
            Seek
        );
        on.LordDeed("invite", TimeSpan.FromMinutes(12), Courting, Invite);
        on.LordDeed("offerSeat", TimeSpan.FromMinutes(2), Courting, OfferSeat);
        on.LordDeed(
            "promote",
            TimeSpan.FromMinutes(10),
            (lord, human) => Lords.Allies(lord, human) && lord.AllianceRank == Membership.LeaderRank,
            Promote
        );
    }

    /// <summary>
    /// A lord who leads answers it, but leaves those of his own kind to the humans among his officers. Where a human leads,
    /// he and they get a letter if a human asks: the lords are many, and their letters would push out what others wrote.
    /// </summary>
    internal static void Consider(Player applicant, Alliance alliance)
    {
        var world = applicant.World;
        // A human leader is among these officers, since his rank is above OfficerRank.
        var officers = world
            .HumansOf(alliance)
            .FindAll(human => human.Get<Membership>().Rank >= Membership.OfficerRank);
        // Under a lord's lead, a human applicant gets a timed answer, and so does a lord if no
        // human is an officer. A lord who applies where a human leads or is an officer gets
        // neither timer nor letter: he stays on the list until someone answers.
        var isForLords = world.LeaderOf(alliance).IsLord && (!applicant.IsLord || officers.Count == 0);
        ThinkOver(applicant, AnswerApplication, alliance, isForLords);
        if (!isForLords && !applicant.IsLord)
            officers.ForEach(officer =>
                officer.Inform(
                    "LetterApplicant",
                    ("NAME", applicant.Profile.Name),
                    ("ALLIANCE", alliance.Name),
                    ("MANAGE", Phrase.Of("ManageAlliance")),
                    ("APPLICANTS", Phrase.Of("AllianceApplicants"))
                )
            );
    }

    /// <summary>
    /// The timer's id is the alliance's, so a candidate can have answers pending from several
    /// alliances at once. The + 1 lets MaxAnswer itself come up.
    /// </summary>
    private static void ThinkOver(Player candidate, string timer, Alliance alliance, bool isForLords)
    {
        if (isForLords)
            candidate.Timers.Restart(
                timer,
                TimeSpan.FromSeconds(candidate.World.Random.Next(Table.MinAnswer, Table.MaxAnswer + 1)),
                id: alliance.Id
            );
    }

    private static void AnswerAsCandidate(Player lord, int allianceId)
    {
        var world = lord.World;
        // The invitation may have run out or been cancelled in the meantime. It has also ended if
        // the lord joined an alliance, because Recruitment withdraws all his invitations then.
        if (world.Peek<Alliance>(allianceId) is { } alliance && alliance.Invites(lord.Id, lord.Now))
            lord.Ask(
                Recruitment.PlayerSide,
                new { action = Verdict(world.HasSeatIn(alliance) && Suits(lord, alliance)), allianceId }
            );
    }

    private static void AnswerAsOfficer(Player applicant, int allianceId)
    {
        var world = applicant.World;
        if (world.Peek<Alliance>(allianceId) is not { } alliance || !alliance.ApplicantIds.Contains(applicant.Id))
            return;
        // In a human's alliance it is for him to decide.
        if (world.LeaderOf(alliance) is { IsLord: true } leader)
            world
                .GetPlayer(leader.Id)
                .Ask(
                    Recruitment.AllianceSide,
                    new { action = Verdict(world.HasSeatIn(alliance)), userId = applicant.Id }
                );
    }

    private static string Verdict(bool isYes) => isYes ? "accept" : "reject";

    /// <summary>
    /// A lord won't join an alliance too far beneath him. With PrideLevels at 2 and a highest
    /// castle of 10 among the members, a lord at 12 suits and one at 13 does not.
    /// </summary>
    private static bool Suits(Player lord, Alliance alliance) =>
        lord.World.Summary(lord.Id).CastleLevel
        <= lord.World.MembersOf(alliance).Max(member => member.CastleLevel) + Table.PrideLevels;

    private static void Seek(Player lord, Player human)
    {
        var alliance = human.OwnAlliance();
        // One who was sent away waits to be asked.
        if (lord.Get<Membership>().AllianceId is not null || !Suits(lord, alliance))
            return;
        // From Crowded members on, lords no longer come where they would get in without a human's
        // word, which leaves the remaining seats to others. Where a human decides on applications
        // they may still apply.
        if (
            alliance.MemberIds.Count >= Table.Crowded
            && (alliance.Status == Alliance.Open || lord.World.LeaderOf(alliance).IsLord)
        )
            return;
        // A closed alliance matches neither branch, so the lord does nothing.
        if (alliance.Status == Alliance.Open)
            lord.Ask("city.allianceHandler.join", new { alliance.Id });
        else if (alliance.Status == Alliance.ByApplication && alliance.ApplicantIds.Count < MostApplicants)
            lord.Ask(Recruitment.PlayerSide, new { action = "apply", allianceId = alliance.Id });
    }

    /// <summary>
    /// The lord's rank must reach OfficerRank because the route that Invite asks demands it.
    /// </summary>
    private static bool Courting(PlayerSummary lord, PlayerSummary human) =>
        human.AllianceId == 0
        && human.CastleLevel >= Table.CourtedFromLevel
        && lord.AllianceRank >= Membership.OfficerRank
        && Lords.Countrymen(lord, human);

    private static void Invite(Player lord, Player human)
    {
        var suitors = lord.World.PeekAll<Alliance>().FindAll(alliance => alliance.Invites(human.Id, human.Now));
        // Without the second test a repeated invitation would replace the lord's alliance's
        // earlier one and put off its end.
        if (suitors.Count < MostSuitors && !lord.OwnAlliance().Invites(human.Id, human.Now))
            lord.Ask(Recruitment.AllianceSide, new { action = "invite", userId = human.Id });
    }

    // It opens over whatever the player is doing, and so comes at most once a day.
    private static void OfferSeat(Player lord, Player human)
    {
        var (world, alliance) = (lord.World, lord.OwnAlliance());
        var leader = world.LeaderOf(alliance);
        // A human without a LastOffer passes the last test, as comparing null with a time gives
        // false. The block is tested against the leader, not the lord who acts, because the offer
        // shows the leader's name and picture.
        if (
            alliance.Status != Alliance.Open
            || !world.HasSeatIn(alliance)
            || BlockingArea.HasBlocked(world, human.Id, leader.Id)
            || human.Find<LastOffer>()?.At > human.Now.AddDays(-1)
        )
            return;
        human.Set(new LastOffer(human.Now));
        human.Push(
            "onAutoInviteAlliance",
            new
            {
                leaderAvatarId = leader.AvatarId,
                leaderName = leader.Name,
                allianceAcronym = alliance.Acronym,
                allianceName = alliance.Name,
            }
        );
    }

    private static void Promote(Player lord, Player human)
    {
        var membership = human.Get<Membership>();
        // A member without a joining time starts to earn his ranks from now.
        membership.JoinedAt ??= human.Now;
        // One rank for each span of hours that has passed: with spans of 24 and 72, a member of 30
        // hours has earned 1 + 1 = 2. A fourth span would lead to LeaderRank, and SetRank would
        // then make the lord step down for him.
        var earned =
            Membership.RecruitRank
            + Table.PromotionHours.Count(hours => membership.JoinedAt.Value.AddHours(hours) <= human.Now);
        // One step at a time, even if more is earned; the next deed gives the next rank.
        if (earned > membership.Rank)
            lord.Ask("city.allianceHandler.setUserRank", new { memberId = human.Id, newRank = membership.Rank + 1 });
    }
}
