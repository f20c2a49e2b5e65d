/*
 * Follows supplies through their slots: placing, taking off, adding time and upgrading. The time
 * of an opened supply keeps running while it is out of its slot, so the scenarios move the clock
 * with Wait and compare the remaining time on both sides. Place does the tap and the confirmation
 * needed whenever a new portion is opened.
 */
using Zund.LocalServer.Heroes;

namespace Zund.Client.Tests.Heroes;

public class SuppliesScenarios
{
    private const int SaltPork = 5;

    private static HeroSuppliesState Supplies => Game.Instance.HeroCurrentSupplies;

    /// <summary>
    /// Works only where the client asks for confirmation. A supply with time left goes back into a
    /// slot at once, so those places tap Equip on their own.
    /// </summary>
    private static Play Place(Play game, string name) => game.Tap("Equip", beside: name).Tap("Continue").Wait(1);

    [Scenario]
    public void ASlotIsResearchedFilledAndEmptiedWhileTheTimeRunsOn()
    {
        using var game = Play.From(Saves.Midgame);

        game.OpenLord().Tap("supply_slot1").ShouldShow("ResearchSupplySlotNotification").Tap("Ok").Wait(1);
        Assert.Equal(ResearchTypes.Category.Supply, GameManager.Instance.uiScripts.uiResearchTrees.researchCategory);
        game.Tap("Supplies Duration").Tap("Research Now").Wait(8).ShouldRecover();

        game.OpenLord()
            .Tap("supply_slot1")
            .Tap("Equip", beside: "Linen Bandages")
            .ShouldShow("These supplies will last for 04:07:12.");
        // A minute off 04:07:12 gives 04:06, with the bonus active meanwhile.
        game.Tap("Continue").Wait(1).ShouldShow("TakeOffGear").Escape().Wait(60).ShouldShow("04:06:");
        Assert.Equal(5, Supplies.GetEquippedBonus((int)BonusType.TROOP_HEALTH));

        game.Tap("supply_slot1").Tap("TakeOffGear").Tap("Details", beside: "Linen Bandages");
        // Taken off, yet 90 seconds more bring it to 04:04, while the bonus and the boost are
        // gone.
        game.Wait(90).ShouldShow("04:04:").Escape().ShouldAgreeWithServer();
        Assert.Equal(0, Supplies.GetEquippedBonus((int)BonusType.TROOP_HEALTH));
        Assert.DoesNotContain(Game.Instance.ActiveBoosts, boost => boost.BoosterName == "suppliesSlot1");

        // No Continue here: the time left is used up first, so no new portion is opened.
        game.Tap("Equip", beside: "Linen Bandages")
            .Wait(1)
            .ShouldShow("supply_slot1", "04:04:")
            .ShouldAgreeWithServer();
        // Five hours outlast the four that remain, so the slot must empty itself.
        game.Wait(TimeSpan.FromHours(5)).ShouldShow("supplies_placeholder").ShouldAgreeWithServer();
        Assert.Equal(0, Supplies.GetEquippedBonus((int)BonusType.TROOP_HEALTH));
    }

    [Scenario]
    public void TimesAddUpAlikeOnBothSides()
    {
        using var game = Play.From(Saves.Maxed);
        var seconds = Supplies.FindStock(SaltPork, 1)!.RealTime;

        Place(game.OpenLord().Tap("supply_slot2"), "Salt Pork").Escape().Tap("supply_slot1");
        Place(game.Tap("Details", beside: "Salt Pork"), "Salt Pork").ShouldShow("Supplies Slot 1");
        Place(game, "Whetstone").Escape().Tap("supply_slot2").Tap("TakeOffGear").Wait(1).ShouldAgreeWithServer();
        // Putting the pork back opens nothing, and the second Equip is cancelled, so neither adds
        // time.
        game.Tap("Equip", beside: "Salt Pork").Wait(1).Tap("supply_slot2").Tap("Equip").Tap("Cancel");
        Place(game.Tap("Details", beside: "Salt Pork"), "Salt Pork").ShouldAgreeWithServer();

        var placed = Supplies.FindPlaced(2)!;
        // Three portions were confirmed in all. The 60 seconds allow for the waits in between.
        Assert.InRange(placed.SecondsLeft, 3 * seconds - 60, 3 * seconds);
        Assert.Equal(
            placed.FinishAt,
            game.OnServer(player => player.Get<Gear>().Opened.Single(s => s.Slot == 2).FinishAt)
        );
    }

    [Scenario]
    public void AnUpgradeKeepsItsRowThroughOtherGiftsAndARestart()
    {
        using var game = Play.From(Saves.Maxed);

        OpenPork(game).Tap("Upgrade").ShouldShow("5% +5%").Tap("StartUpgrade").Wait(1);
        // A gift of the same supply arrives during the upgrade and must not disturb the row that
        // shows it.
        game.Server.With(player => player.GiveSupply(SaltPork));
        OpenPork(game.Wait(1).ShouldShow("Improving Salt Pork to Level 2"))
            .ShouldShow("Level 2", "Help")
            .ShouldAgreeWithServer();
        game.Tap("Upgrade").Tap("SpeedUp").Wait(1);
        Assert.Same(Game.Instance.UpgradeSuppliesTimer, UIWindowSpeedup.TimerPressed);

        game.Relaunch(again =>
        {
            // The argument to Wait is worked out after the login, so TimeLeft comes from the timer
            // of the relaunched client. Two seconds more let the upgrade finish.
            OpenPork(again.LogIn())
                .ShouldShow("Level 2", "Help")
                .Wait(Game.Instance.UpgradeSuppliesTimer!.TimeLeft + 2);
            again.ShouldShow("Your Salt Pork has reached Level 2.").ShouldNotShow("Help").ShouldAgreeWithServer();
            Assert.Equal(1, Supplies.FindStock(SaltPork, 2)!.ItemsOwned);
        });

        static Play OpenPork(Play game) => game.OpenLord().Tap("supply_slot1").Tap("Details", beside: "Salt Pork");
    }
}
