/*
 * Pictures an alliance's gifts, store and research. The state is prepared through Play helpers or
 * written straight to the local server's player, and the windows are then opened by taps.
 * Preparation precedes opening, except where a picture needs the state from before, such as the
 * empty gift list.
 */
using Zund.LocalServer.Alliances;
using static tovo.Alliances.AllianceResearchType;

namespace Zund.Harness;

[WithoutOpener(typeof(UIAllianceStoreBuyOverlay))]
internal static class AllianceTreasuryGallery
{
    [Gallery(Saves.Midgame)]
    public static void Gifts(Play game)
    {
        game.OpenAlliance().Tap("AllianceMenuGifts").Picture("None").ShouldRecover().TapGround();
        // This gift is made 25 hours older than those given below, so the list mixes ages.
        game.WithAllianceGifts(1).Jump(TimeSpan.FromHours(25));
        game.Server.With(player => player.GiveAllianceGifts(100, 500));
        game.Lord("Brenna").Does("buyPack");
        game.WithAllianceGifts(2, 3).Wait(3).Picture("Hud").OpenAlliance().Tap("AllianceMenuGifts");
        game.Tap("OpenAllianceGift", beside: "Bronze Gift").Wait(6).Picture("List");
    }

    [Gallery(Saves.Midgame)]
    public static void Store(Play game)
    {
        // Points are set on the server before the alliance opens, giving the player something to
        // spend in the store.
        game.Server.With(player => player.Get<Membership>().Points = 1300);
        game.WithLordsResearch().OpenAlliance().Tap("AllianceMenuWarehouse").Wait(2).Tap("Info").Picture("Warehouse");
        game.Escape()
            .Tap("AllianceMenuStore")
            .Picture("Wares")
            .Tap(ResourcesTypes.NameAmount(ResourcesTypes.FOOD, Utils.FormatNumber(10_000)))
            .Picture("Amount")
            .Escape();
        // Created hidden and placed under the store, then filled with the first ware, so the
        // store's list must not be empty.
        var overlay = Node.With<UIAllianceStoreBuyOverlay>()
            .Hidden()
            .In(GameManager.Instance.uiScripts.uiAllianceStore);
        overlay.ShowBuyItemOverlay(Game.Instance.Items.GetAllianceStoreItems()[0]);
        game.Tap("icon_plus").Picture("OlderAmount");
    }

    [Gallery(Saves.Midgame)]
    public static void Research(Play game)
    {
        // With nothing missing, this research can be started, while the one with 2000 missing
        // still takes donations.
        game.WithAllianceRank(4).WithLordsResearch().WithAllianceResearch(CONSTRUCTION, 3, missing: 0);
        game.WithAllianceResearch(GREATER_ALLIANCE, 5).WithAllianceResearch(RESEARCH, 2, missing: 2000);
        game.OpenAllianceResearch().Tap("Shared Learning").Tap("DonateResources").Wait(0.3).Picture("Donate");
        game.Tap("Recommend").Tap("AllianceResearchAllLevels").Picture("Levels").Escape().Escape();
        game.Tap("Builders' Guild").Picture("Ready").Tap("AllianceResearchStart").Wait(2).Picture("Running").Escape();
        game.Picture("Tree").Tap("Greater Alliance II").Picture("Locked").Escape().Picture("LowerTree");
        // The stock is emptied after the earlier research has started. The next one is fully
        // donated, yet pictured as Short for want of stock.
        game.Server.With(player => player.World.Change<Warehouse>(player.OwnAlliance()).Stock.Clear());
        game.WithAllianceResearch(ALLIANCE_HELP, 9, missing: 0).Tap("Helping Hands").Picture("Short");
    }
}
