/*
 * Plays purchases in the gold shop from opening a tab to the server's agreement. OpenShop brings a
 * saved game to the wanted tab, and the scenarios then work on the ware's dialog through its
 * title, amount field and Buy button. They also check that other windows may open over that dialog
 * without losing it.
 */
namespace Zund.Client.Tests.Store;

public class GoldShopScenarios
{
    private static Game State => Game.Instance;

    private static Play OpenShop(Saves save, string tab) =>
        Play.From(save).OpenMore("MoreMenuGoldShop").Wait(1).Tap(tab).Wait(1);

    [Scenario]
    public void ASingleWareIsToldOfAndFliesToTheItems()
    {
        using var game = OpenShop(Saves.Midgame, "Resources");
        var food = State.Items.GetStoreItem("11")!;
        game.Tap(food.GetTitle()).Wait(1);
        game.Tap("Buy").Wait(1).ShouldShow(food.Mention("ItemsGetMessageConfirmation", 1)).ShouldAgreeWithServer();
    }

    [Scenario]
    public void AnEmptiedAmountCannotBeBought()
    {
        using var game = OpenShop(Saves.Midgame, "ItemsTabSpeedUps");
        game.Tap(State.Items.GetStoreItem("102")!.GetTitle()).Wait(1).Type("Amount Field", "");
        Assert.False(game.Find<Button>("Buy").Interactable);
        // Gold arriving from the server refreshes the open dialog, and that must not enable Buy
        // while the amount is still empty.
        game.Server.With(player => player.Wallet.AddGold(10));
        Assert.False(game.Wait(1).Find<Button>("Buy").Interactable);
        game.Type("Amount Field", "3");
        Assert.True(game.Find<Button>("Buy").Interactable);
        game.Tap("Buy").Wait(1).ShouldAgreeWithServer();
        Assert.Equal("3", $"{game.Sent("purchaseItem").Single()!["amount"]}");
    }

    [Scenario]
    public void NoTwoWaresLookAlike()
    {
        using var game = Play.From(Saves.Midgame);
        // Distinct is needed because a ware listed in two categories would otherwise be grouped
        // with itself and count as a lookalike.
        var wares = Enum.GetValues<ItemsHandler.ItemCategory>().SelectMany(State.Items.GetStoreItems).Distinct();
        // Two wares may share an icon or a type text, but not icon, type text and rarity together.
        var alike = wares.GroupBy(item => (item.GetIconSpriteName(), item.GetStoreTypeDisplay(), item.Rarity));
        Assert.DoesNotContain(alike, group => group.Count() > 1);
    }

    [Scenario]
    public void WhoLacksTheGoldIsLedToTheStoreInFrontAndBackToTheWare()
    {
        using var game = OpenShop(Saves.NewPlayer, "ItemsTabSpeedUps");
        var days = State.Items.GetStoreItem("108")!.GetTitle();
        // The new player cannot pay for this ware, so Buy leads to an offer to visit the store
        // instead of a purchase.
        game.Tap(days).Wait(1).Tap("Buy").Wait(1).ShouldShow("NotEnoughGoldGoToStoreToPurchase").Tap("Ok");
        game.Wait(2).Tap("StoreTabGold");
        game.Escape().Wait(1).ShouldShow(days).Tap("Amount Field");
        UIStorePanel.Open(); // unasked, while he types
        game.Wait(1).ShouldShow("StoreTabGold").Escape().Wait(1).ShouldNotShow("StoreTabGold");
        game.Tap("Amount Field");
        // A message opened over the dialog must take the Escape itself and leave the ware with its
        // amount field in place.
        UIGeneralModal.InformTerms("Teleport", "ActiveMarchesTeleportPopUp");
        game.Wait(1)
            .ShouldShow("ActiveMarchesTeleportPopUp")
            .Escape()
            .Wait(1)
            .ShouldNotShow("ActiveMarchesTeleportPopUp");
        game.ShouldShow(days, "Amount Field").Tap("Close").Wait(1).ShouldShow("ItemsTabSpeedUps");
    }
}
