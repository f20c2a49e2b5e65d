/*
 * Opens a save of version one, lets five hours pass, and reads the castle level from the server's
 * player before opening the map.
 */
using Zund.LocalServer.City;

namespace Zund.Client.Tests.Accounts;

public class OldSaveScenarios
{
    [Scenario]
    public void A_save_of_version_one_opens_and_plays()
    {
        using var game = Play.FromVersionOne();
        Assert.Equal(("Rowena", 1), (Game.Instance.User.Name, Game.Instance.User.KingdomId));

        game.Wait(TimeSpan.FromHours(5)).DismissLevelUps();
        Assert.Equal(13, game.Server.With(player => player.Get<Town>().CastleLevel));
        game.OpenMap().ShouldShow("Rowena");
    }
}
