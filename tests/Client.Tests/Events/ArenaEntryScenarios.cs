/*
 * Follows a player from the event's page through the checks, questions and queue that precede an
 * arena match. The scenarios put an obstacle in the way, such as an incoming march, guests, a
 * castle abroad or a slow server, and check which message appears. The requests the client sent
 * are counted too: useItem spends the ticket, so its absence shows that a refusal came before any
 * cost. Some scenarios change the state on the server directly, and the client has to learn of it
 * by itself.
 */
using Zund.LocalServer;
using Zund.LocalServer.Items;
using Zund.LocalServer.Royale;

namespace Zund.Client.Tests.Events;

/// <summary>What stands between the event's page and a match.</summary>
public class ArenaEntryScenarios
{
    private const string Start = "StartBattleRoyaleButton";

    /// <summary>
    /// This is the client's count, also where it is read inside a callback that runs on the server.
    /// </summary>
    private static int Tickets => Game.Instance.Items.GetItemsNoOwned(Play.ArenaTicket);

    [Scenario]
    public void A_small_castle_is_told_the_level_that_it_needs()
    {
        using var game = Play.From(Saves.NewPlayer).OpenEvent("ArenaEventTitle");
        // The level comes from the table, so the expected text follows a change of the rule.
        game.ShouldShow($"Castle Level {ArenaTable.Instance.CastleLevel} Needed").Tap("Enter Arena").Wait(1);
        game.ShouldShow("Raise your castle").ShouldNotShow("ArenaChooseTroopsTitle");
    }

    [Scenario]
    public void The_end_of_the_event_empties_the_queue_and_closes_it()
    {
        using var game = Play.From(Saves.Midgame).ComeBackAfter(days: 6.48).PrepareForArena();
        // The queue shuts BlockQueueSeconds before the event itself ends.
        var closesAt = Game
            .Instance.FindEvent<BattleRoyaleGameEvent>()!
            .FinishDate.AddSeconds(-ArenaTable.Instance.BlockQueueSeconds);
        var tickets = Tickets;

        // He joins about six seconds before the queue shuts. One second later it still gathers
        // rivals; after seven more the closing time has passed and it must be empty.
        game.Wait(closesAt.AddSeconds(-6) - Game.Instance.CurrentUtcTime).Tap(Start).Tap("Ok");
        game.Wait(1).ShouldShow("Gathering rivals").Wait(7).ShouldNotShow("Gathering rivals");
        game.ShouldNotShow("ActionNotCompleted").Tap(Start).ShouldShow("ArenaMatchmakingEventEndingNotificationText");

        // One useItem belongs to the first start; the second start was refused before it spent
        // anything. The equal count shows that the first ticket came back.
        Assert.Single(game.Sent("useItem"));
        Assert.Equal((tickets, GameType.MainGame), (Tickets, GameManager.gameType));
    }

    [Scenario]
    public void Whoever_must_leave_the_queue_hears_why()
    {
        const int kingdomPass = 201;
        using var game = Play.From(Saves.Midgame).PrepareForArena().Tap(Start).Tap("Ok").ShouldShow("Gathering rivals");
        game.Server.With(player =>
        {
            player.Get<Inventory>().Give(kingdomPass);
            // The pass is used on the server while he queues, so the client did not ask for the
            // move and must be told why it lost its place.
            player.Ask("city.cityHandler.useItem", new { id = kingdomPass });
        });
        game.Wait(2).ShouldNotShow("Gathering rivals").ShouldShow("ServerArenaAbroad");
    }

    [Scenario]
    public void A_castle_abroad_is_refused_before_any_question()
    {
        const int kingdomPass = 201;
        using var game = Play.From(Saves.Midgame).GiveItems(kingdomPass, 1);
        game.Server.With(player => player.Ask("city.cityHandler.useItem", new { id = kingdomPass }));
        game.Wait(1)
            .PrepareForArena()
            .Tap(Start)
            .ShouldShow("ServerArenaAbroad")
            .ShouldNotShow("ArenaSetDefaultsQuestion");
        // Here the castle is abroad before the start, so the refusal comes without the defaults
        // question and without a spent ticket.
        Assert.Empty(game.Sent("useItem"));
    }

    [Scenario]
    public void An_attack_on_its_way_is_asked_about_and_then_turns_back()
    {
        using var game = Play.From(Saves.Midgame).PrepareForArena();
        game.Lord("Aldric").Attacks();
        // Cancel must leave things as they were, so the same march can be asked about again below.
        game.Wait(1).Tap(Start).ShouldShow("ArenaMatchmakingIncomingMarchesPopupText").Tap("Cancel").Wait(1);
        Assert.Empty(game.Sent("useItem"));

        // The first Ok accepts that the attack is turned back, the second answers the question
        // about defaults.
        game.Tap(Start).Tap("Ok").ShouldShow("ArenaSetDefaultsQuestion").Tap("Ok").AwaitArena();
        Assert.Empty(GameManager.Instance.PlayerIncomingMarches);
        game.ShouldNotShow("HudIncoming").ShouldAgreeWithServer().ShouldRecover();
    }

    [Scenario]
    public void A_match_that_begins_closes_also_a_window_that_showed_under_another()
    {
        using var game = Play.From(Saves.Midgame).GiveItems(Play.ArenaTicket, 1);
        game.OpenHallOfWar().Tap("MoreInformation");
        // JoinArena is called directly to keep both windows open, so the troops that the page
        // would have collected are set by hand.
        Game.Instance.BattleRoyaleSelectedTroops = JsonNode.Parse("""{"5":{"1":3000}}""");
        GameManager.Instance.JoinArena();

        game.WaitUntil(() => GameManager.gameType == GameType.BattleRoyale, 20).Wait(1);

        game.ShouldNotShow("HallOfWarWarTab").ShouldRecover();
    }

    [Scenario]
    public void A_window_opened_while_the_view_changes_does_not_stay_over_the_match()
    {
        using var game = Play.From(Saves.Midgame).EnterArena();
        GameManager.Instance.OpenBattleRoyaleView();
        // Two frames in, the view is still changing, so the window opens after the change has
        // begun and must be closed at its end.
        game.Frames(2);
        UIWindow.Show(GameManager.Instance.uiWindows.battleRoyaleItems);

        game.Wait(1);

        Assert.False(GameManager.Instance.uiWindows.battleRoyaleItems.Active);
        game.ShouldRecover();
    }

    [Scenario]
    public void Reinforcements_on_their_way_keep_the_player_out()
    {
        using var game = Play.From(Saves.Midgame).PrepareForArena();
        game.Lord("Corwin").Does("reinforce");
        game.Wait(1).Tap(Start).ShouldShow("ArenaIncomingReinforcementsErrorText");
        Assert.Empty(game.Sent("useItem"));
    }

    [Scenario]
    public void Guests_are_sent_home_once_before_he_joins()
    {
        using var game = Play.From(Saves.Midgame).AwaitFrom("Corwin", "reinforce").PrepareForArena().Tap(Start).Wait(1);
        // With the server lagging, both taps on Ok fall before the reply. The next question has to
        // wait for that reply, and the guests may be released just once.
        game.Server.Lags = true;
        game.DoubleTap("Ok").Wait(1).ShouldNotShow("ArenaSetDefaultsQuestion").Server.Lags = false;

        game.Wait(1).ShouldShow("ArenaSetDefaultsQuestion").ShouldAgreeWithServer();
        Assert.Single(game.Sent("releaseReinforcements"));
    }

    [Scenario]
    public void On_a_slow_link_each_step_in_and_out_is_taken_once()
    {
        using var game = Play.From(Saves.Midgame);
        // Without tickets the page offers "Get", which brings the purchase into the sequence.
        game.Server.With(player => player.Get<Inventory>().Spend(Play.ArenaTicket, Tickets));
        game.Wait(1).OpenEvent("ArenaEventTitle").Tap("Enter Arena").Wait(1);

        Slowly(() => game.DoubleTap("Get")).Tap("AutoSelect").Tap("Continue").Tap(Start).Wait(1);
        Slowly(() => game.DoubleTap("Ok")).ShouldShow("Gathering rivals");
        Slowly(() => game.DoubleTap("Leave Queue").Escape()).ShouldNotShow("Gathering rivals");
        // The bought ticket was spent on joining and returned on leaving the queue, ready for the
        // second start.
        Assert.Equal(1, Tickets);
        // The place is kept because the second tap comes six frames after the press and must hit
        // the same point, even if a question lies over the button by then.
        var exit = game.Tap(Start).AwaitArena().Find("Arena Exit").Widget.ScreenRect.Center;
        game.PressAt(exit);
        Input.ReleasePointer();
        game.Frames(6).TapAt(exit).Wait(1);
        Slowly(() => game.DoubleTap("Ok")).ShouldShow("ArenaMatchResultsPopupReasonLeave");
        Slowly(() => game.DoubleTap("ArenaGoHome")).ShouldRecover().ShouldAgreeWithServer();

        string[] routes = ["purchaseItem", "useItem", "leaveQueue", "leaveArena"];
        // Two useItem calls stand for the two starts, and two leaveArena calls for the confirmed
        // exit and the way home. A double tap that got through twice would raise a count.
        Assert.Equal([1, 2, 1, 2], routes.Select(route => game.Sent(route).Count));

        // Keeps the server slow during the taps and one second more, then lets it catch up before
        // the chain goes on.
        Play Slowly(Action taps)
        {
            game.Server.Lags = true;
            taps();
            game.Wait(1).Server.Lags = false;
            return game.Wait(1);
        }
    }

    [Scenario]
    public void A_lord_without_a_ticket_is_told_its_price_before_he_joins()
    {
        using var game = Play.From(Saves.Midgame).PrepareForArena();
        game.Server.With(player => player.Get<Inventory>().Spend(Play.ArenaTicket, Tickets));

        game.Wait(1).Tap(Start).Tap("Ok").Wait(1).ShouldShow("ArenaPassPopupText", "200 Gold");
        // The price is shown first; nothing is bought until "Get", which then also joins the
        // queue.
        Assert.Empty(game.Sent("purchaseItem"));

        game.Tap("Get").Wait(1).ShouldShow("Gathering rivals").ShouldAgreeWithServer();
    }

    [Scenario]
    public void A_submitted_zero_selects_no_troops()
    {
        using var game = Play.From(Saves.Midgame).GiveItems(Play.ArenaTicket, 1).OpenEvent("ArenaEventTitle");
        game.Tap("Enter Arena").Tap("AutoSelect").Tap(game.Find("royale_troop_1").GetInChildren<TextField>()!.Node);
        // AutoSelect had filled the allowance of 3,000, so the zero takes away the 1,000 of this
        // troop type and leaves the others alone.
        game.Press(Key.SelectAll).Type("0").Press(Key.Enter).ShouldShow("2,000 / 3,000");
    }
}
