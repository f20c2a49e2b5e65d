/*
 * Checks that a change on the server leaves alone a field the player is using. Each scenario
 * alters the player through Server.With, lets a second pass so that the news reaches the client,
 * and then types on or reads the field.
 */
using Zund.LocalServer;
using Zund.LocalServer.City;

namespace Zund.Client.Tests.UI;

/// <summary>News that comes while the player types or chooses leaves him what he has.</summary>
public class TypingScenarios
{
    [Scenario]
    public void NewsLeavesANumberThatIsBeingTyped()
    {
        using var game = Play.From(Saves.Maxed).OpenMore("MoreMenuGoldShop").Wait(1).Tap("1,000 Food");
        game.Tap("Amount Field").Press(Key.Backspace);
        game.Server.With(player => player.Wallet.AddGold(100));
        game.Wait(1).Type("20").Tap("Buy").Wait(2);
        Assert.Equal("20", game.Sent("purchaseItem").Single().Text("amount"));

        game.Escape().Wait(1);
        // The news of new troops comes between "90" and "0", so only a field that kept its text
        // and focus ends at 900.
        game.SelectTroopsFor(game.Nearest(SiteKind.Field)).Tap("Count", beside: "8_1").Type("90");
        game.Server.With(player => player.Get<Army>().Home.Add(TroopTable.Of(1, TroopType.Infantry), 50));
        game.Wait(1).Type("0").Press(Key.Enter);
        Assert.Contains("900", game.Find("8_1").GetAllInChildren<TextField>().Select(field => field.Text));
    }

    [Scenario]
    public void AnAmountOfOneIsNotAll()
    {
        using var game = Play.From(Saves.Midgame);
        var ware = Game.Instance.Items.GetStoreItem("11")!;
        // Gold for exactly one piece makes 1 also the largest amount. Four more prices raise that
        // limit to five, yet the amount must stay 1.
        game.Server.With(player => player.Wallet.SpendGold(player.Wallet.Gold - ware.GoldCost));
        game.Wait(1).OpenMore("MoreMenuGoldShop").Wait(1).Tap(ware.GetTitle());
        game.Server.With(player => player.Wallet.AddGold(ware.GoldCost * 4));
        game.Wait(1);
        Assert.Equal("1", game.Find<TextField>("Amount Field").Text);
    }
}
