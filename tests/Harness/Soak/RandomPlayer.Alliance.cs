/*
 * Takes the random player through the alliance's screens. Each visit first puts the server into
 * the state its screen needs, through BecomeNewcomer, BecomeMember or another lord's deed, and
 * then walks the client there by button names. VisitAlliance picks one visit at a time.
 */
using Zund.LocalServer.Alliances;

namespace Zund.Harness;

// Joining an alliance, and what only its officers see.
internal sealed partial class RandomPlayer
{
    private void VisitAlliance() =>
        TakeOneOf(
            LookForAlliance,
            BeOfferedSeat,
            ChangeRank,
            AnswerApplicants,
            StudyWithAllies,
            OpenAllianceGifts,
            VisitAllianceStore,
            VisitWarehouse,
            TradeReinforcements
        );

    private void LookForAlliance()
    {
        BecomeNewcomer();
        Walk("Alliance");
    }

    /// <summary>
    /// The offer comes from another lord, so the player has to be without an alliance first.
    /// </summary>
    private void BeOfferedSeat()
    {
        BecomeNewcomer();
        Prompt(OneOf("Brenna", "Hob"), "offerSeat");
    }

    private void ChangeRank()
    {
        BecomeMember(Membership.OfficerRank);
        Walk("Alliance", "Members", "Manage", "ManageMemberRank");
    }

    /// <summary>
    /// The applicant asks only after the player has joined with an officer's rank, so that there is
    /// an alliance to apply to and he may see the request.
    /// </summary>
    private void AnswerApplicants()
    {
        BecomeMember(Membership.OfficerRank);
        Prompt(OneOf("Odile", "Farouk", "Jessamy"), "seekAlliance");
        Walk("Alliance", "ManageAlliance", OneOf("AllianceApplicants", "AllianceSentInvites", "AllianceRecruitment"));
    }

    private void StudyWithAllies() => WalkFromAlliance("AllianceMenuResearch", "Helping Hands");

    /// <summary>
    /// Gives 1 to 5 gifts, as the upper bound of Next is exclusive.
    /// </summary>
    private void OpenAllianceGifts()
    {
        BecomeMember();
        Arrange(() => Server.With(player => player.GiveAllianceGifts(_random.Next(1, 6), 1)));
        Walk("Alliance", "AllianceMenuGifts");
    }

    private void VisitAllianceStore() => WalkFromAlliance("AllianceMenuStore");

    private void VisitWarehouse() => WalkFromAlliance("AllianceMenuWarehouse");

    private void TradeReinforcements()
    {
        BecomeMember();
        Prompt("Corwin", "reinforce");
        Walk("Alliance", "AllianceMenuReinforce", "SendReinforcements");
    }

    /// <summary>
    /// For screens that need nothing but membership.
    /// </summary>
    private void WalkFromAlliance(params string[] stops)
    {
        BecomeMember();
        Walk(["Alliance", .. stops]);
    }

    /// <summary>Only one who never joined is shown the promotion.</summary>
    private void BecomeNewcomer()
    {
        // A king may not leave.
        Throne(isOwn: false);
        // Membership is checked again after asking to leave, because the request can be turned
        // down; the id is cleared only once he is really out, which also makes one who left look
        // like one who never joined.
        Arrange(() =>
            Server.With(player =>
            {
                if (player.Get<Membership>().IsMember())
                    player.Ask("city.allianceHandler.leave");
                if (!player.Get<Membership>().IsMember())
                    player.Get<Membership>().AllianceId = null;
            })
        );
    }

    /// <summary>
    /// One who is in an alliance already stays in it; others join Brenna's. The rank is only ever
    /// raised: the larger of the present and the least rank is set, so a higher officer is not
    /// demoted.
    /// </summary>
    private void BecomeMember(int leastRank = Membership.RecruitRank)
    {
        var brenna = _game.Lord("Brenna").Id;
        Arrange(() =>
            Server.With(player =>
            {
                if (!player.Get<Membership>().IsMember())
                    player.Join(player.World.GetPlayer(brenna).OwnAlliance());
                player.SetRank(Math.Max(player.Get<Membership>().Rank, leastRank));
            })
        );
    }

    /// <summary>
    /// Lets another lord act on the server, with no tap by the player.
    /// </summary>
    private void Prompt(string lord, string deed) => Arrange(() => _game.Lord(lord).Does(deed));
}
