/*
 * Plays the lord's equipment windows against a local server: a scenario starts from a saved
 * player, taps through the screens by their visible names, then checks what is drawn, what the
 * client holds and which requests went out. Changes made through Server.With touch the server's
 * player, which is how silver, gifts and refusals are set up. The static helpers read global
 * singletons, so they describe whichever game is running and must be read while it is.
 */
using Zund.LocalServer;
using Zund.LocalServer.Heroes;
using Zund.LocalServer.Items;

namespace Zund.Client.Tests.Heroes;

public class EquipmentScenarios
{
    private const int SquiresHood = 11;
    private const int RangersHorn = 26;
    private const int MasonsCowl = 31;
    private const int KnightsHelm = 51;
    private const int MasonsChest = 834;

    private static HeroEquipmentState Equipment => Game.Instance.HeroCurrentEquipment;
    private static UIScripts Scripts => GameManager.Instance.uiScripts;

    /// <summary>
    /// Reads the picture under the hero window and not the equipment state, so it catches a model
    /// that is right but drawn wrongly. Null means that the layer was not found or has no sprite
    /// name.
    /// </summary>
    private static string? Worn(string layer) =>
        Scripts
            .uiHeroItems.Node.GetAllInChildren<Image>()
            .FirstOrDefault(image => image.Node.Name == layer)
            ?.SpriteName;

    /// <summary>
    /// Sets the silver to the amount, adding nothing to what was there, and lets three frames pass
    /// so that the client can take in the new stock before the next tap.
    /// </summary>
    private static Play WithSilver(Play game, long amount)
    {
        game.Server.With(player => player.Wallet.Stock[ResourceType.Silver] = amount);
        return game.Frames(3);
    }

    [Scenario]
    public void AHelmetFromAChestIsWornAlsoAfterARestart()
    {
        using var game = Play.From(Saves.NewPlayer);
        game.Server.With(player => player.Get<Inventory>().Give(MasonsChest, 60));
        game.Tap("Items");
        // What a chest yields is not assumed, so chests are used one by one until the client owns
        // the cowl. The 60 given above are the supply for this loop.
        while (Equipment.Find(MasonsCowl) == null)
        {
            game.Tap("Mason's Chest").Tap("Use").Wait(1).ShouldShow("EquipmentReceivedTitle");
            game.ShouldShow("x1").Tap("Ok");
        }
        game.ShouldRecover();

        game.OpenLord();
        // Owning a helmet only highlights the slot; the layer stays without a sprite until Equip
        // is tapped.
        Assert.True(game.Find<UIHeroItem>("hi_helmet").IsHighlighted);
        Assert.Null(Worn("eq_helmet"));
        game.Tap("hi_helmet").Tap("Equip").Wait(1).ShouldAgreeWithServer();
        Assert.Equal("helm3", Worn("eq_helmet"));

        // The new session has to draw the helmet from what the server kept, so a change made only
        // in the client would fail here.
        game.Relaunch(again =>
        {
            again.LogIn().OpenLord();
            Assert.Equal("helm3", Worn("eq_helmet"));
        });
    }

    [Scenario]
    public void AnUpgradeRunsInTheQueueAndIsHelpedAndSpedUp()
    {
        using var game = WithSilver(Play.From(Saves.Midgame), 1000);

        // "3 / 1" is copies owned against copies needed. The upgrade takes one, which is why two
        // are left at the end.
        game.OpenLord().Tap("hi_helmet").Tap("Upgrade", beside: "Knight's Helm").ShouldShow("+3.5% +3.5%", "3 / 1");
        game.Tap("StartUpgrade")
            .ShouldSound("StartBuilding")
            .Wait(1)
            .ShouldShow("Forging Helmet Level 2")
            .ShouldAgreeWithServer();
        // Silver is set to 1000 again so that the running upgrade, not a lack of silver, stops
        // this second one. Wait closes the popup, and the next tap on StartUpgrade brings it back
        // to try its SpeedUp button.
        WithSilver(game, 1000).OpenLord().Tap("hi_helmet").Tap("Upgrade", beside: "Ranger's Cap").Tap("StartUpgrade");
        game.ShouldShow("EquipmentUpgradeInProgressPopupTitle").Tap("Wait").Wait(1).Tap("StartUpgrade").Tap("SpeedUp");
        Assert.Same(Game.Instance.UpgradeEquipmentTimer, UIWindowSpeedup.TimerPressed);
        game.Wait(1).Escape();

        game.Tap("Open Lord")
            .Tap("hi_helmet")
            .Tap("Help", beside: "Knight's Helm")
            .Wait(1)
            .Tap("SpeedUp", beside: "Knight's Helm")
            .Wait(1);
        Assert.Same(Game.Instance.UpgradeEquipmentTimer, UIWindowSpeedup.TimerPressed);
        // The number of speedups needed is left open: they are used until the client no longer
        // reports an upgrade.
        while (GameManager.isEquipmentUpgradeInProgress)
            game.Tap("Use").Wait(1.5);
        game.WaitUntil(() => game.Texts.Contains("Your Knight's Helm has reached Level 2."), seconds: 60);
        game.ShouldRecover().ShouldAgreeWithServer();
        Assert.Equal((2, 2), (Equipment.Find(KnightsHelm)!.CurrentLevel, Equipment.Find(KnightsHelm)!.ItemsOwned));
        // The attempts on the Ranger's Cap ended at the popup, so the one request is that of the
        // Knight's Helm.
        Assert.Single(game.Sent("upgradeEquipment"));
    }

    [Scenario]
    public void ShortSilverLeadsToItemsForWhatIsMissing()
    {
        using var game = WithSilver(Play.From(Saves.Midgame), 400);

        game.OpenLord().Tap("hi_helmet").Tap("Upgrade", beside: "Knight's Helm");
        Assert.False(game.Find<Button>("StartUpgrade").Interactable);
        game.Tap("Silver").Wait(1);
        // The upgrade costs 1000 silver and 400 are there, so the item window must open with
        // silver chosen and 1000 - 400 = 600 preselected.
        Assert.Equal(
            (ResourcesTypes.SILVER, 600u),
            (Scripts.uiResourcesAmount.SelectedResource, Scripts.uiResourcesAmount.selectedQuantity)
        );

        // Escape returns to the upgrade window that was already open, so its button must become
        // usable from the new silver without the window being reopened.
        WithSilver(game, 1000).Escape().Tap("StartUpgrade").Wait(1);
        Assert.True(GameManager.isEquipmentUpgradeInProgress);
    }

    [Scenario]
    public void RefusalsLeaveTheLordAndHisCopiesAsTheyWere()
    {
        using var game = Play.From(Saves.Midgame);
        // The helm goes from the server's list only. The client still offers it, and the taps
        // below therefore reach a server that refuses.
        game.Server.With(player => player.Get<Gear>().Equipment.RemoveAll(piece => piece.Id == KnightsHelm));

        game.OpenLord().Tap("hi_helmet").Tap("Equip", beside: "Knight's Helm").Wait(1).ShouldShow("ServerGearNotOwned");
        Assert.Equal(("helm1", SquiresHood), (Worn("eq_helmet"), Equipment.FindWorn("helmet", 1)!.EquipmentId));

        game.Wait(6).Tap("hi_helmet").Tap("Upgrade", beside: "Knight's Helm").Tap("StartUpgrade").Wait(1);
        // The client must end with its three copies and no running upgrade, whatever it showed
        // while waiting for the refusal.
        Assert.Equal((3, false), (Equipment.Find(KnightsHelm)!.ItemsOwned, GameManager.isEquipmentUpgradeInProgress));
    }

    [Scenario]
    public void TheSecondAccessoryHasASlotOfItsOwn()
    {
        using var game = Play.From(Saves.Maxed);

        game.OpenLord()
            .Tap("hi_accessory2")
            .ShouldNotShow("Sovereign's Signet")
            .Tap("Equip", beside: "Ranger's Horn")
            .Wait(1);
        // The horn is drawn as accessory2 on the second layer, while the first layer shows another
        // accessory.
        Assert.Equal(("accessory7", "accessory2"), (Worn("eq_accessory"), Worn("eq_accessory_2")));

        game.Tap("hi_accessory2").Tap("TakeOffGear").Escape().Wait(1).ShouldAgreeWithServer();
        // Both slots take the same type of piece, so the request has to carry slot 2 besides the
        // id of the horn.
        var sent = Assert.Single(game.Sent("unequip"));
        Assert.Equal((RangersHorn, 2), (sent.Int("equipmentId"), sent.Int("slot")));
    }

    [Scenario]
    public void TheLockedAccessorySlotLeadsToTheUniversity()
    {
        using var game = Play.From(Saves.Midgame);

        game.OpenLord().Tap("hi_accessory2").ShouldShow("ResearchEquipmentSlotNotification").Tap("Ok").Wait(1);

        Assert.Same(GameManager.Instance.uiWindows.buildingDetails, UIWindow.current);
    }

    [Scenarios]
    [InlineData(GameType.MainGame, 1, 2)]
    [InlineData(GameType.BattleRoyale, 6, 7)]
    public void APresetsAccessoriesAreEditedSlotBySlotAndNothingIsSent(GameType lord, int first, int second)
    {
        using var game = Play.From(Saves.Maxed);
        var window =
            lord == GameType.MainGame ? Scripts.uiHeroEquipmentWindow : Scripts.uiBattleRoyaleHeroEquipmentWindow;

        // The buckle goes into the first slot and so must be missing from the second slot's list.
        // The plumb then replaces it in the first slot and must leave the horn in the second
        // alone.
        Open(first).Tap("Equip", beside: "Squire's Buckle").Wait(1);
        Open(second)
            .ShouldNotShow("Squire's Buckle")
            .ShouldNotShow("Upgrade")
            .Tap("Equip", beside: "Ranger's Horn")
            .Wait(1);
        Open(first).Tap("Equip", beside: "Mason's Plumb").Wait(1);

        var preset = new PresetOutfit(lord, 3);
        Assert.Equal(
            [36, RangersHorn],
            new[] { first, second }.Select(slot => preset.PieceIn("accessory", slot)!.EquipmentId)
        );
        Open(second).Tap("TakeOffGear").Escape().Wait(1).ShouldAgreeWithServer();
        // Taking off the horn leaves one entry in preset 3, that of the plumb.
        Assert.Single(Game.Instance.PresetsOf(lord).LocalEquipmentPresets[3]);
        Assert.Empty(game.Sent("equip"));

        // Opens the list directly for preset 3, without the taps that lead there, and gives it two
        // frames to appear. It uses the window chosen above, so that must be set before the first
        // call.
        Play Open(int slot)
        {
            window.ShowAvailableEquipment("accessory", slot, isPreset: true, presetSlot: 3);
            return game.Frames(2);
        }
    }

    [Scenario]
    public void TheArenaLordKeepsHisOwnOutfitAndGiftsArrive()
    {
        using var game = Play.From(Saves.NewPlayer);
        // Slot 5 is the helmet slot of this second outfit; the main lord's helmet is in slot 1.
        // The check after the relaunch relies on that difference.
        Scripts.uiBattleRoyaleHeroEquipmentWindow.ShowAvailableEquipment("helmet", 5);
        game.Tap("Equip", beside: "Knight's Helm").Wait(1);
        // The gifts are given while the game runs, so the client has to learn of them without
        // logging in again.
        game.Server.With(player =>
        {
            player.GivePiece(RangersHorn);
            player.GivePiece(KnightsHelm, 2);
            player.GiveSupply(3);
        });
        game.Wait(1).ShouldAgreeWithServer();

        game.Relaunch(again =>
        {
            again.LogIn();
            Assert.Equal(KnightsHelm, Game.Instance.HeroBattleRoyaleEquipment.FindWorn("helmet", 5)?.EquipmentId);
            Assert.Null(Equipment.FindWorn("helmet", 1));
        });
    }
}
