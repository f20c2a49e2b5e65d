/*
 * Checks what becomes of an order when the link breaks before its answer: it must take effect once
 * at most, and the player must learn how it ended. LoseAnswer gives the order and cuts the link,
 * with hasArrived deciding whether the server carried it out. After a restart the client logs in,
 * settles the open orders through "repeat", and shows that they arrived, were refused, were lost
 * or are unsure. Mere questions are dropped, and unsent letters are kept as drafts.
 */
using Zund.LocalServer;
using Zund.LocalServer.Items;
using Zund.LocalServer.Marches;
using Zund.Protocol;
using static tovo.City.BuildingsTypes;

namespace Zund.Client.Tests.Net;

public class LostOrderScenarios
{
    private const string Failure = "ActionNotCompleted";

    /// <summary>
    /// The pairs cover an order carried out or not, each with a server that keeps running or is
    /// rebooted. The outcome must be the same in all four.
    /// </summary>
    [Scenarios]
    [InlineData(true, false)]
    [InlineData(false, false)]
    [InlineData(false, true)]
    [InlineData(true, true)]
    public void APurchaseWhoseAnswerWasLostIsMadeOnceAndToldOf(bool hasArrived, bool serverDies)
    {
        using var game = Play.From(Saves.Maxed);
        var (item, gold) = (Game.Instance.Items.GetStoreItem("102")!, Game.Instance.GoldAmount);

        LoseAnswer(game, hasArrived, () => GameManager.Instance.BuyItem(item, 2));
        game.Wait(1).ShouldNotShow(Failure);
        if (serverDies)
            game.Server.Reboot();
        game.Server.Restart();

        game.WaitUntil(() => game.Shows("OrderArrived"), 30).ShouldNotShow(Failure).ShouldAgreeWithServer();
        // Exactly two items are paid for, whether the first sending or the repeat did the work.
        Assert.Equal((gold - 2 * item.GoldCost, 2), (Game.Instance.GoldAmount, GameManager.RecentItems[102]));
        // Another log-in must neither announce the order again nor charge for it again.
        game.Wait(10).LogInAgain().Wait(2).ShouldNotShow("OrderArrived");
        Assert.Equal(gold - 2 * item.GoldCost, Game.Instance.GoldAmount);
    }

    [Scenarios]
    [InlineData(142, false, false)]
    [InlineData(903, true, false)]
    [InlineData(903, true, true)]
    public void AClickThatIsRepeatedBecauseNothingHappensSpeedsAMarchUpOnce(int id, bool isInArena, bool hasArrived)
    {
        using var game = Play.From(Saves.Midgame);
        if (isInArena)
            game.EnterArena();
        game.GiveItems(id, 3).OpenTile(game.Nearest(SiteKind.Castle)).Tap("TileAttack").SendMarch();
        var (item, timer) = (Game.Instance.Items.GetItem(id)!, Game.Instance.MarchTimers.Single());
        // The moment is captured once, so both measurements of the arrival count from the same
        // point in time.
        var (owned, gold, now) = (Owned(), Game.Instance.GoldAmount, game.Time.GetUtcNow());
        var seconds = SecondsToArrival();

        LoseAnswer(game, hasArrived, Use);
        game.Frames(2);
        // The same use is ordered again while the link is down; it must merge with the first,
        // while the different purchase after it still goes through.
        Use();
        game.Frames(2);
        GameManager.Instance.BuyItem(Game.Instance.Items.GetStoreItem("11")!, 1);
        Reconnect(game).WaitUntil(() => game.Shows("OrderArrived"), 10).ShouldAgreeWithServer();

        // One item fewer shows that the two clicks counted once, and 10 gold less shows that the
        // purchase behind them ran too.
        Assert.Equal((owned - 1, gold - 10), (Owned(), Game.Instance.GoldAmount));
        // One use halves what is left. With 100 seconds to go and 10 gone before it takes effect,
        // arrival is at 10 + 45 = 55, within 49 to 60; a second use would bring it to about 32.
        Assert.InRange(SecondsToArrival(), seconds * 0.49, seconds * 0.6);

        void Use() => GameManager.Instance.UseItem(item, 1, timer);
        int Owned() => game.OnServer(player => player.Get<Inventory>().Count(id));
        double SecondsToArrival() =>
            game.OnServer(player => (player.World.MarchesOf(player.Id).Single().Leg.EndsAt - now).TotalSeconds);
    }

    [Scenario]
    public void AnAccountThatWasRegisteredIsNotCalledAFailure()
    {
        using var game = Play.From(Saves.NewPlayer).OpenMore("MoreMenuAccount").Tap("SecureAccount");
        // The account exists on the server by now, so a message about a failed registration would
        // be untrue.
        LoseAnswer(game, hasArrived: true, () => game.Register("ada@zund.example", "drawbridge"));
        game.Wait(1).ShouldNotShow("RegistrationFailed").Server.Restart();
        game.WaitUntil(() => game.Shows("OrderArrived"), 30);
    }

    [Scenario]
    public void AnAddressIsNotToBlameForABrokenLink()
    {
        using var game = Play.From(Saves.NewPlayer).OpenMore("MoreMenuAccount").Tap("SecureAccount");
        game.Register("ada@zund.example", "drawbridge", retyped: "").Retype("SignInRetype", "drawbridge");
        // The link goes only once the form is complete, so the tap fails for want of a connection
        // and must show the general failure, not the one about registration.
        game.Server.Stop();
        game.TapAt(game.Find("RegisterButton").Widget.ScreenRect.Center);
        game.ShouldNotShow("RegistrationFailed").ShouldShow(Failure);
    }

    [Scenario]
    public void ANameWhoseAnswerWasLostIsNotCalledTaken()
    {
        using var game = Play.From(Saves.Midgame).Tap("Header Profile").Tap("Change Name").Retype("New Name", "Mabel");
        // The server has already made the change, so Mabel is now in use, but by this very player.
        LoseAnswer(game, hasArrived: true, () => game.Tap("Change"));
        game.Wait(1).ShouldNotShow("ChangeNameErrorMessage").Server.Restart();
        game.WaitUntil(() => game.Shows("OrderArrived"), 30).Tap("Header Profile").ShouldShow("Mabel");
    }

    [Scenario]
    public void AnUpgradeThatWasLostOnTheWayRunsAfterTheReconnect()
    {
        using var game = Play.From(Saves.Midgame);
        var farm = GameManager.buildingTiles.First(tile => tile.Value.Type == FARM).Key;

        // The farm's own tile is given, so this order upgrades the building there. It never took
        // effect before the cut, so only the repeat can carry it out.
        LoseAnswer(game, hasArrived: false, () => GameManager.Instance.CreateBuilding(FARM, 0, 0, farm));
        game.Server.Restart();

        game.WaitUntil(() => game.Shows("OrderArrived"), 30).ShouldAgreeWithServer();
        Assert.NotNull(Game.Instance.IsBuildingOnTile(farm));
    }

    [Scenario]
    public void AnOrderGivenDuringALogInWaitsForItsEnd()
    {
        using var game = Play.From(Saves.Maxed);
        var (item, gold) = (Game.Instance.Items.GetStoreItem("11")!, Game.Instance.GoldAmount);
        GameManager.Instance.InitGame();
        // A client object exists but the log-in is not finished; an order given in this gap has to
        // be held back until it is.
        game.WaitUntil(() => PomeloManager.Instance.Client != null);
        GameManager.Instance.BuyItem(item, 1);

        game.LogIn().WaitUntil(() => game.Shows("OrderArrived"), 30).ShouldNotShow(Failure).ShouldAgreeWithServer();
        Assert.Equal(gold - item.GoldCost, Game.Instance.GoldAmount);
    }

    [Scenario]
    public void ALogOutDuringALogInIsToldOfAsAFailure()
    {
        using var game = Play.From(Saves.NewPlayer);
        GameManager.Instance.InitGame();
        game.WaitUntil(() => PomeloManager.Instance.Client != null);
        // Falls in the same gap as a purchase would, but is not held back: the player is told of
        // the failure and no logOut is ever sent.
        AccountManager.LogOutOfAccountWithWindow();

        game.LogIn().ShouldShow(Failure).Wait(2).ShouldNotShow("OrderArrived").ShouldRecover();
        Assert.Empty(game.Sent("logOut"));
    }

    [Scenario]
    public void AnOldOrderIsNotCarriedOutAndARefusedOneSaysWhy()
    {
        using var game = Play.From(Saves.Maxed);
        var (item, gold) = (Game.Instance.Items.GetStoreItem("11")!, Game.Instance.GoldAmount);
        LoseAnswer(game, hasArrived: false, () => GameManager.Instance.BuyItem(item, 1));
        // Ten minutes away make the order too old to repeat, so the gold stays untouched and the
        // player is told that it was lost.
        game.Minimise(TimeSpan.FromMinutes(10)).Server.Restart();
        game.WaitUntil(() => game.Shows("ServerOrderLost"), 30);
        Assert.Equal(gold, Game.Instance.GoldAmount);

        LoseAnswer(game.Wait(10), hasArrived: false, () => GameManager.Instance.BuyItem(item, 1));
        // The gold is spent on the server while the link is down, so the repeat is refused, and
        // the refusal must give its reason.
        game.Server.With(player => player.Wallet.SpendGold(player.Wallet.Gold));
        game.Server.Restart();
        game.WaitUntil(() => game.Shows("ServerNotEnoughGold"), 30).ShouldNotShow("OrderArrived");
    }

    [Scenario]
    public void ARefusedOneSaysWhyInTheArenaToo()
    {
        using var game = Play.From(Saves.Midgame);
        game.EnterArena();
        LoseAnswer(
            game,
            hasArrived: false,
            () => GameManager.Instance.BuyItem(Game.Instance.Items.GetStoreItem("11")!, 1)
        );
        game.Server.With(player => player.Wallet.SpendGold(player.Wallet.Gold));
        Reconnect(game).Wait(3).ShouldShow("ServerNotEnoughGold");
    }

    [Scenario]
    public void OneThatWasCarriedOutIsToldOfInTheArenaToo()
    {
        using var game = Play.From(Saves.Midgame).EnterArena();
        var item = Game.Instance.Items.GetStoreItem("11")!;
        LoseAnswer(game, hasArrived: true, () => GameManager.Instance.BuyItem(item, 1));
        Reconnect(game).Wait(5).ShouldShow("OrderArrived").Tap("Ok").ShouldNotShow("OrderArrived");
    }

    [Scenario]
    public void AQuestionThatWasLostIsForgotten()
    {
        using var game = Play.From(Saves.Midgame);
        // Fetching reports changes nothing, so it is neither repeated nor mentioned after the
        // log-in.
        LoseAnswer(game, hasArrived: true, () => GameManager.Instance.GetReports());
        game.Server.Restart();
        game.LogIn(30).Wait(2).ShouldNotShow(Failure).ShouldNotShow("OrderArrived");
        Assert.Empty(game.Sent("repeat"));
    }

    [Scenario]
    public void AServerThatKeepsNoAccountLeavesThePlayerToLook()
    {
        using var game = Play.From(Saves.Maxed);
        // A bare server without any routes, so it cannot say what became of an order. Port 0 lets
        // the system choose a free one, which the client reads back from Port.
        using var plain = new PomeloServer(0, [], game.Time, _ => { });
        var client = new PomeloClient("127.0.0.1", plain.Port, null, game.Time);
        LoseAnswer(
            game,
            hasArrived: true,
            () => GameManager.Instance.BuyItem(Game.Instance.Items.GetStoreItem("11")!, 1)
        );

        game.Frames(2);
        // Ask has to come before Tell, which reports what the asking found. Here that is nothing
        // certain, so the message must claim neither success nor failure.
        LostOrders.Ask(client, PomeloManager.Instance.UserId);
        LostOrders.Tell();

        game.Wait(1).ShouldShow("OrderUnsure").ShouldNotShow(Failure);
        client.disconnect();
    }

    [Scenario]
    public void ALineIsSentOnceAndDoesNotComeBack()
    {
        using var game = Play.From(Saves.Midgame).OpenChat().Wait(2);
        game.Type("Chat Input", "Good day");
        LoseAnswer(game, hasArrived: false, () => game.Tap("Send"));
        Reconnect(game).Wait(3).OpenChat();
        // The sent line must not return to the input field, where the player might send it a
        // second time, and the history must hold it once.
        Assert.Equal("", game.Find<TextField>("Chat Input").Text);
        Assert.Single(
            ChatManager.Instance.GetChatChannel(ChatManager.Instance.CurrentActiveChatChannel).GetHistory(false),
            line => line.Body == "Good day"
        );
    }

    [Scenario]
    public void ALetterOutlivesACutUnlessItWasSent()
    {
        using var game = Play.From(Saves.Midgame);
        // The link is cut before the letter is sent, so subject and text must be there when the
        // window is opened again.
        Write().Type("Subject", "Peace").Type("Letter", "Shall we").Server.Stop();
        Reconnect(game).Wait(1);
        Write().ShouldShow("Peace", "Shall we");

        // Now the letter was sent, so the repeat delivers it and the draft has to be gone.
        LoseAnswer(game, hasArrived: false, () => game.Tap("MailSend"));
        Reconnect(game).Wait(1);
        Write().ShouldNotShow("Peace");
        Assert.Single(game.Sent("repeat"));

        Play Write()
        {
            var aldric = game.Lord("Aldric").Summary;
            GameManager.Instance.ComposeMessage(new DestinationUser(aldric.Id, aldric.Name));
            return game.Wait(1);
        }
    }

    private static Play Reconnect(Play game)
    {
        game.Server.Restart();
        // Waits for the client to notice the break first; otherwise LogIn could take the old
        // session for the new one.
        return game.WaitUntil(() => !GameManager.Instance.IsLoggedIn).LogIn(30);
    }

    /// <summary>The link breaks between an order and its answer, and stays broken.</summary>
    private static void LoseAnswer(Play game, bool hasArrived, Action order)
    {
        // The lag keeps the answer from arriving in the half second before the server stops. Where
        // the order must not arrive, the interceptor replies in the server's place, so nothing is
        // carried out. Both settings are cleared after the stop, so that the restarted server
        // behaves normally.
        game.Server.Lags = true;
        if (!hasArrived)
            game.Server.Intercept = (_, _) => new Reply(500);
        order();
        game.Wait(0.5).Server.Stop();
        (game.Server.Lags, game.Server.Intercept) = (false, null);
    }
}
