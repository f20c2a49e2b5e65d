/*
 * Pictures the events, the fair and the leaderboards as they look at different times and
 * standings. Scores and items are changed on the local server, and ComeBackAfter moves the game on
 * to reach events that are not yet running. Windows lie on top of each other, so the number of
 * Escapes has to match the number opened.
 */
using Zund.LocalServer.Events;
using Zund.LocalServer.Items;

namespace Zund.Harness;

[WithoutOpener(typeof(UILeaderboardDetails))]
internal static class EventsGallery
{
    private const int Ticket = 540;

    [Gallery(Saves.Midgame)]
    public static void Solo(Play game)
    {
        // Scored before the first picture, so the event has progress to show.
        game.OnServer(player => player.Score("trainTier", 300, level: 2));
        game.Wait(2).Picture("Hud").Tap("EventsButton").Picture("Listing").Tap("PlayerEventButton").Picture();
        game.Wheel(-30).Picture("Prizes").Tap("EventViewAllPrizes").Picture("Ranks").Escape();
        game.Tap("EventTabHistory").Wait(1).Picture("History").Tap("View Prize").Picture("Rank").Escape().Escape();
        game.Tap("ArenaEventTitle").Picture("Royale");
        // Spends exactly as many as the player holds, leaving none, so that entering the arena
        // leads to the Ticket picture. The frames that follow let the client notice the loss.
        game.Server.With(player => player.Get<Inventory>().Spend(Ticket, player.Get<Inventory>().Count(Ticket)));
        game.Frames(5).Tap("Enter Arena").Picture("Ticket");
    }

    [Gallery(Saves.Midgame)]
    public static void Together(Play game)
    {
        game.OpenEvent("AllianceEventTitle").Picture("Upcoming").Escape().Escape();
        game.ComeBackAfter(2).OpenEvent("AllianceEventTitle").Picture("Alliance");
        game.Wheel(-60).Picture("Participation").Tap("EventViewAllMembers").Picture("Members");
        // One Escape each for the members, the event and the listing beneath it, before the game
        // is left and entered again.
        game.Escape().Escape().Escape().ComeBackAfter(3).OpenEvent("KvkEventTitle").Picture("Kingdoms");
        game.Wheel(-22).Picture("KingdomsAlliance").Tap("EventHowItWorks").Picture("Rules").Escape();
        game.Tap("EventTabHistory").Wait(1).Picture("History");
    }

    [Gallery(Saves.Midgame)]
    public static void Fair(Play game)
    {
        game.ComeBackAfter(1)
            .OpenEvent("Shop Event")
            .Picture()
            .Tap("EventHowItWorks")
            .Picture("Rules")
            .Escape()
            .Escape()
            .Escape();
        // A later return, at which the same button and the same fair are pictured in their
        // Halloween dress.
        game.ComeBackAfter(231).Picture("HalloweenHud").Tap("EventsButton").Picture("HalloweenListing");
        game.Tap("Shop Event").Picture("Halloween");
    }

    [Gallery(Saves.Midgame)]
    public static void Leaderboards(Play game)
    {
        game.OpenMore("MoreMenuLeaderboards")
            .Wait(1)
            .Picture("Pick")
            .Tap("playersByTroopsKilled")
            .Wait(1)
            .Picture("Players");
        game.TapAvatarOnBoard(1).Picture("PlayerMenu").Escape().Wait(1);
        game.Escape().Wait(1).Tap("alliancesByPower").Wait(1).Picture("Alliances").Escape().Wait(1).Escape().Wait(1);
        // The older window is shown first, and then the request that fills it is sent; the wait
        // covers the answer.
        UIWindow.Show(GameManager.Instance.uiWindows.leaderboardDetails);
        GameManager.Instance.GetLeaderboard(
            UILeaderboardButton.LeaderboardActionType.Power,
            UILeaderboardButton.LeaderboardRequestFor.Alliance
        );
        game.Wait(1).Picture("Older");
    }

    [Gallery(Saves.NewPlayer)]
    public static void PrizesHeader(Play game)
    {
        var header = Node.With<UIPrizesHeader>();
        // The first value has quotation marks inside the text and the others have none, so the
        // header is seen with both forms.
        header.Set(["\"104\"", "660", "62"], "#1");
        game.Show(Theme.Dialog("EventLeaders", onClose: null, header));
    }
}
