/*
 * Plays the tavern against the local server: free chests and their countdown, chests opened by
 * key, the gifts window and the hiring of knights. InTheTavern brings a game to the open window,
 * and OpenBothForFree uses up the free openings from there, so they are called in that order.
 * Results are checked on the screen, in the client's state and in the requests recorded by
 * game.Sent. A handler put in Server.Intercept stays in force until it is set to null, so
 * scenarios that retry after a failure clear it first.
 */
using Zund.LocalServer;
using Zund.LocalServer.Items;
using static tovo.City.BuildingsTypes;

namespace Zund.Client.Tests.Construction;

public class TavernScenarios
{
    /// <summary>
    /// Item id of the key that shows the "key-silver" icon; the same number serves the server's
    /// inventory and the client's items.
    /// </summary>
    private const int SilverKey = 660;

    /// <summary>
    /// The closing check makes sure the window is open, so a later tap can't miss for want of it.
    /// </summary>
    private static Play InTheTavern(Play game) => game.Wait(2).TapBuilding(TAVERN).Wait(1).ShouldShow("Secret Chest");

    /// <summary>
    /// Needs the tavern window open with both chests free. An opened chest starts its countdown and
    /// loses its "Open Free" button, so the same tap reaches the other chest on the second pass.
    /// </summary>
    private static Play OpenBothForFree(Play game)
    {
        for (var chest = 0; chest < 2; chest++)
            game.Tap("Open Free").Wait(2).Tap("GiftsCollect").ShouldSound("Reward").Wait(1);
        return game;
    }

    [Scenario]
    public void FreeChestsOpenCountDownAndTakeTheBubbleWithThem()
    {
        using var game = Play.From(Saves.Midgame);
        game.LookAt(game.Building(TAVERN).GetCenterPosition()).Wait(2).Tap("Tavern Chest").ShouldShow("5 / 5");

        // The opening has two stages: after one second the lid is open but no gifts show, and
        // after another the gifts appear. The button is disabled in between, so a second tap can't
        // ask for the chest again.
        game.Tap("Open Free").Wait(1).ShouldShow("tavern_chest_secret_open").ShouldNotShow("GiftsTitle");
        Assert.False(game.Find<Button>("TavernOpenFree").Interactable);
        game.Wait(1).ShouldShow("GiftsTitle");
        Assert.Equal(3, game.Find("Tavern Gifts").GetAllInChildren<ItemDisplay>().Count());
        game.Tap("GiftsCollect").Wait(1).ShouldShow("Free again in").ShouldNotShow("tavern_chest_secret_open");

        // The bubble over the tavern stands for a free chest, so it goes once both are counting
        // down.
        game.Tap("Open Free").Wait(2).Tap("GiftsCollect").Wait(1).Tap("Close").Wait(2).ShouldNotShow("Tavern Chest");
        Assert.Equal([1, 2], game.Sent("collect").Select(body => body.Int("type")));
        // Ten minutes later a chest is free again, and the one opening already used brings the
        // daily count from 5 down to 4.
        game.Wait(TimeSpan.FromMinutes(10)).Tap("Tavern Chest").ShouldShow("4 / 5");
    }

    [Scenario]
    public void TheBubbleReturnsAfterAnUpgrade()
    {
        using var game = Play.From(Saves.Midgame);
        var tavern = game.Building(TAVERN);
        game.Server.With(player =>
        {
            var buildings = player.Get<LocalServer.City.Town>().Buildings;
            buildings[tavern.instanceId] = buildings[tavern.instanceId] with { Level = 1 };
        });
        // Building on the tile the tavern already holds starts an upgrade of it, during which the
        // bubble must stay away.
        GameManager.Instance.CreateBuilding(TAVERN, 0, 0, tavern.instanceId);
        game.LookAt(tavern.GetCenterPosition()).Wait(2).ShouldNotShow("Tavern Chest");
        // Waits out what is left on builder slot 1, plus 5 seconds for the finish to reach the
        // city.
        game.Wait(Game.Instance.BuildingTimers[1]!.TimeLeft + 5).Tap("Tavern Chest").ShouldShow("5 / 5");
    }

    [Scenario]
    public void ARewardLeadsToWhereItIsSpentAndBack()
    {
        using var game = InTheTavern(Play.From(Saves.Midgame));
        // The window is shown directly with one chosen item, since a chest's loot couldn't be
        // relied on to lead to the builder's hut.
        UIWindowGifts.Show<UIWindowTavernGifts>([new() { Id = "652", Amount = 1 }]);
        game.Wait(1)
            .Tap("slot_rare")
            .Tap("GoToItemScreen")
            .Wait(1)
            .ShouldNotShow("GiftsTitle")
            .ShouldShow("BuildersHutIntro");
        game.Tap("Close").Wait(1).ShouldShow("Secret Chest").ShouldRecover();
    }

    [Scenario]
    public void AKeyIsSpentThenBoughtThenTooDear()
    {
        using var game = Play.From(Saves.Midgame);
        // Spending two keys leaves one, and 200 gold pays for a single further key at 150. The
        // three openings thus go: key used and gold still 200, key bought and 50 left, then 50 is
        // too little.
        game.Server.With(player => player.Get<Inventory>().Spend(SilverKey, 2));
        game.Server.With(player => player.Wallet.Gold = 200);
        OpenBothForFree(InTheTavern(game));

        game.Tap("TavernOpenWithKey").Wait(2).Tap("GiftsCollect").Wait(1);
        Assert.Equal((0, 200), (Game.Instance.Items.GetItemsNoOwned(SilverKey), (int)Game.Instance.GoldAmount));
        game.Tap("TavernOpenWithKey").ShouldShow("150").Tap("GetItem").Wait(2).Tap("GiftsCollect").Wait(1);
        Assert.Equal(50, (int)Game.Instance.GoldAmount);

        game.Tap("TavernOpenWithKey").Tap("GetItem").Wait(1).ShouldShow("NotEnoughGold");
        // The third attempt stops at the price, so two requests is the full count.
        Assert.Equal(2, game.Sent("useItem").Count);
    }

    [Scenarios]
    [InlineData("Open Free", 500)]
    [InlineData("Open Free", 200)]
    [InlineData("TavernOpenWithKey", 500)]
    public void AnOpeningWithoutLootEndsInAnErrorAndCanBeTriedAgain(string button, int code)
    {
        using var game = Play.From(Saves.Midgame);
        // The other chest is one that the server never sent.
        Game.Instance.TavernState = new(JsonNode.Parse("""[{"dailyCount": 3}]"""));
        // The entry has a daily count and nothing else, so the first chest reads "3 / 3" while the
        // missing one is shown as having no free openings left.
        InTheTavern(game).ShouldShow("3 / 3", "TavernMaxFreeChests");

        // The reply has a status but no loot. Code 200 is among the cases because a success
        // without gifts must be treated as a failure too.
        game.Server.Intercept = (_, _) => new Reply(code);
        game.Tap(button).Wait(2).ShouldShow("ActionNotCompleted").ShouldNotShow("GiftsTitle");
        game.Server.Intercept = null;
        game.Wait(6).Tap(button).Wait(2).ShouldShow("GiftsTitle");
    }

    [Scenario]
    public void AHiredKnightOutlastsALogInAndLeavesOnTime()
    {
        using var game = Play.From(Saves.Midgame);
        // Only the hiring is refused; null lets other routes through to the server, so the tavern
        // itself still works.
        game.Server.Intercept = (route, _) => route.EndsWith("hireKnight") ? new Reply(Reply.Failure) : null;
        InTheTavern(game).Tap("KnightsView").Tap("KnightHire").ShouldShow("ActionNotCompleted").Wait(6);
        game.Server.Intercept = null;
        game.Tap("KnightHire").ShouldShow("Sir Hadrian the Bold serves you for another");
        Assert.False(game.Find<Button>("KnightHire").Interactable);

        // At 479 minutes the knight still serves, and two minutes later he doesn't, which places
        // the end of the hire between 479 and 481 minutes. The relaunch shows that the hire is
        // restored from the server rather than kept in the client's memory.
        game.Relaunch(
            again =>
            {
                again.LogIn().LookAt(again.Building(TAVERN).GetCenterPosition()).ShouldShow("mercenary_aldric_avatar");
                InTheTavern(again).ShouldShow("+10% Troop Attack").Tap("KnightsView").ShouldShow("serves you");
                again.Wait(TimeSpan.FromMinutes(2)).ShouldNotShow("serves you");
                // Index 1 picks the second hire button, which belongs to another knight.
                again.Tap("KnightHire", 1).ShouldShow("Dame Yvaine Ironside serves you");
            },
            after: TimeSpan.FromMinutes(479)
        );
    }

    [Scenario]
    public void GiftsKeepTheirOrderAndSkipUnknownItems()
    {
        using var game = Play.From(Saves.NewPlayer);
        // The ids are out of numerical order with an unknown one between them: 99999 must drop
        // out, and 661 must stay ahead of 660.
        var loot = JsonNode.Parse("""[{"id":"661","amount":7},{"id":"99999","amount":1},{"id":"660","amount":2}]""");
        UIWindowGifts.Show<UIWindowGenericGifts>(ItemModel.ReadAll(loot));

        var labels = game.Wait(1).Find("Generic Gifts Modal").GetAllInChildren<IconSlot>();
        Assert.Equal(
            [("key-gold", "7"), ("key-silver", "2")],
            labels.Select(slot => (slot.Icon.SpriteName, slot.Amount.Text))
        );
        game.Tap("GiftsCollect").Wait(1).ShouldNotShow("GiftsTitle");
    }

    [Scenario]
    public void TheChestItselfOpensAsItsButtonDoes()
    {
        using var game = Play.From(Saves.Midgame);
        GameManager.Instance.ScreenManager.Show<UIWindowTavern>();

        // Taps the chest's picture instead of its button; the single collect request must carry
        // type 2, the second chest.
        game.Tap("tavern_chest_mystery").Wait(2).ShouldShow("GiftsTitle");

        Assert.Equal(2, Assert.Single(game.Sent("collect")).Int("type"));
    }
}
