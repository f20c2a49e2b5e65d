/*
 * Pictures the alliance screens as a newcomer, a founder, a member and a leader see them. Each
 * method starts from its own save, and other lords act on the server to supply offers, help
 * requests, applicants and reinforcements. Their acts come before the taps that open the matching
 * window, often with a wait in between for the game to catch up.
 */
namespace Zund.Harness;

[WithoutOpener(typeof(UIAllianceManagement))]
internal static class AllianceGallery
{
    [Gallery(Saves.NewPlayer)]
    public static void Newcomer(Play game)
    {
        game.Picture("Hud").UnfoldOffers().Tap("FreeGold").Picture("Promo").Tap("JoinPromoButton").Picture("List");
        game.Type("AllianceSearchPlaceholder", "raven").Tap("icon_search").Picture("Search");
        game.Tap("CreateAllianceTab").Picture("Locked").Escape();
        // Without an offer from this lord there would be no AllianceJoinButton to tap in the next
        // step.
        game.Lord("Brenna").Does("offerSeat");
        game.Wait(1).Picture("Offer").Tap("AllianceJoinButton").Picture("Welcome");
    }

    [Gallery(Saves.Midgame)]
    public static void Founder(Play game)
    {
        // The midgame player belongs to an alliance, so it is left first; the embassy then offers
        // to find one.
        game.WithoutAlliance().OpenDetails(BuildingsTypes.EMBASSY).Picture("Embassy").Tap("MarketplaceFindAlliance");
        game.Tap("CreateAllianceTab").Type("AllianceNameFieldPlaceholder", "Lantern League").Wait(2);
        game.Type("AllianceAcronymFieldPlaceholder", "OAK").Wait(2).Picture("Form");
    }

    [Gallery(Saves.Midgame)]
    public static void Member(Play game)
    {
        // The upgrade gives the player something to ask help for.
        game.StartUpgrade(BuildingsTypes.HOSPITAL);
        game.Tap("Help");
        // The cast gives the collection expression a type, which foreach cannot infer. Four
        // requests fill the help list that HelpAllButton then answers.
        foreach (var lord in (string[])["Brenna", "Corwin", "Isolde", "Wynn"])
            game.Lord(lord).Does("askForHelp");
        game.Lord("Brenna").Rallies(game.Lord("Aldric"));
        game.Wait(4)
            .OpenAlliance()
            .Picture("Profile")
            .Tap("AllianceMenuHelp")
            .Picture("Help")
            .Tap("HelpAllButton")
            .Picture("Helped")
            .Escape();
        game.Tap("MembersStats").Picture("Statistics").Escape();
        game.Tap("AllianceMenuTrade").Picture("Trade").Escape();
        // Several rows may carry the same button, so beside picks the one in this lord's row.
        game.Tap("AllianceMenuReinforce")
            .Picture("Reinforce")
            .Tap("SendReinforcements", beside: "Brenna")
            .Picture("Target");
        game.ShouldRecover();
        // Waits for the lord's reinforcement and 30 seconds more before the embassy is opened.
        game.AwaitFrom("Corwin", "reinforce").Wait(30).OpenDetails(BuildingsTypes.EMBASSY).Picture("Embassy");
    }

    [Gallery(Saves.Maxed)]
    public static void Leader(Play game)
    {
        game.OpenAlliance().Picture("Profile").Tap("Members").Picture("Members");
        // The row's label is put together from the localized word, as in "Rank 5", so the tap
        // follows the game's texts.
        game.Tap("Info", beside: $"{Localization.Get("Rank")} 5").Picture("Privileges").Escape();
        game.Tap("Manage", beside: "Isolde")
            .Picture("Member")
            .Tap("ManageMemberRank")
            .Picture("Rank")
            .Escape()
            .Escape();
        game.Tap("ManageAlliance")
            .Picture("Hub")
            .Tap("AllianceRecruitment")
            .Tap("AllianceStatusJoin")
            .Picture("Status")
            .Escape();
        // Has to come before the two lords apply, or the empty list could not be pictured.
        game.Tap("AllianceApplicants").Picture("NoApplicants").Escape();
        game.Lord("Odile").Does("seekAlliance");
        game.Lord("Farouk").Does("seekAlliance");
        game.Tap("AllianceApplicants").Picture("Applicants").Escape();
        GameManager.Instance.AllianceMemberActions("invite", game.Lord("Jessamy").Id);
        game.Wait(3).Tap("AllianceSentInvites").Picture("Invitations").Escape().Tap("AllianceRecruitment");

        var frame = GameManager.Instance.uiWindows.allianceManagementWindows.Require<UIAllianceManagementWindows>();
        // The older panel goes into the same frame, so the current status window is hidden to keep
        // the two from overlapping.
        frame.allianceStatusWindow.SetActive(false);
        Node.With<UIAllianceManagement>().In(frame.allianceManagementContent);
        game.Picture("OlderStatus");
    }
}
