/*
 * Walks through the commanders' window, from the first story to recruiting, experience, promotion
 * and talents. Both methods name no save, so they start a game with the commanders' area
 * themselves and log in before anything else. Items are given before the steps that spend them.
 */
using Zund.LocalServer;
using Zund.LocalServer.Heroes;

namespace Zund.Harness;

internal static class CommandersGallery
{
    [Gallery]
    public static void Roster(Play game)
    {
        game.StartGame(Seed.Midgame, LeadersArea.Commanders).LogIn().GiveItems(741, 10);
        game.Tap("Commanders").Picture("Story").Tap("Continue").Picture();
        game.Tap("Commander 4")
            .Picture("Recruit")
            .Tap("Commander 7")
            .Picture("FromCastle")
            .Tap("Commander 3")
            .Picture("FromParts");
        game.Tap("Talent 1").Picture("LockedTalent");
    }

    [Gallery]
    public static void Progress(Play game)
    {
        game.StartGame(Seed.Midgame, LeadersArea.Commanders)
            .LogIn()
            .GiveItems(434, 5)
            .GiveItems(715, 6)
            .OpenCommander(1);
        game.Tap("Add Experience").Tap("Use").Wait(6).Picture("Experience");
        // Granted on the server, far beyond what the items used above would give, to bring the
        // commander to his limit for the Capped picture. The window is escaped first and the wait
        // lets the change arrive.
        game.Server.With(player => player.GrantCommanderXp(1, 9_000_000));
        game.Escape()
            .Wait(1)
            .Picture("Capped")
            .Tap("CommanderPromote")
            .Tap("Use")
            .Wait(6)
            .Picture("Promotion")
            .Tap("Use Several")
            .Wait(6)
            .Picture("Promoted");
        game.Tap("Continue")
            .Tap("Talent 1")
            .Picture("Talent")
            .Tap("Get More Parts")
            .Picture("HowToGet")
            .Escape()
            .Wait(1);
        game.Tap("CommanderTalentExchange")
            .Tap("Missing Parts")
            .Picture("Exchange")
            .Tap("Confirm Exchange")
            .Wait(6)
            .Escape()
            .Wait(1);
        game.Tap("Upgrade").Picture("TalentRaised");
    }
}
