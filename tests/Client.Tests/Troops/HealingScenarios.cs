/*
 * Plays the healing of wounded troops through the real screens against a local server. Each
 * scenario starts from a saved game, opens the hospital by its ring button or its details menu,
 * and checks what is shown, what is sent as startHeal and how the troop counts move. Server state
 * is changed either by a pushed message or directly on the player, and the client needs some
 * frames or seconds before the result can be read.
 */
using Zund.LocalServer;

namespace Zund.Client.Tests.Troops;

public class HealingScenarios
{
    private static uint Wounded => HealSelection.OfPlayer().TotalWounded;

    /// <summary>
    /// Counts troops wherever they are, so healing, rallying or reinforcing must leave it
    /// unchanged, while TrainingRules.TotalTroops grows as the healed come home.
    /// </summary>
    private static long Owned => GameManager.Instance.troops.Sum(troop => troop.CalculateTotalTroops());

    private static Play OpenHospital(Play game) => game.TapBuilding(BuildingsTypes.HOSPITAL).Tap("RingHeal").Wait(1);

    /// <summary>
    /// Sets the beds by a server message, so a scenario can make the wounded outnumber them
    /// whatever the save holds.
    /// </summary>
    private static Play WithBeds(Play game, int beds) =>
        game.Push("onRefreshBuildingsCapacities", $$"""{ "1": {{beds}} }""");

    [Scenario]
    public void TheWoundedAreHealedWithinTheBedsAndTheRestAtOnceForGold()
    {
        using var game = WithBeds(Play.From(Saves.Midgame), 600);
        var (atHome, owned) = (TrainingRules.TotalTroops, Owned);

        OpenHospital(game).ShouldShow("670/600", "HospitalTooFewBeds");
        // 670 chosen for 600 beds blocks both ways of healing until the choice fits.
        Assert.False(game.Find<Button>("Heal").Interactable);
        Assert.False(game.Find<Button>("InstantHeal").Interactable);
        // Dragging far past the left end empties one kind of 150, which leaves 520 chosen and 150
        // to stay wounded.
        game.Drag("slider_knob", new Vector2(-1000, 0)).ShouldShow("520/600");
        // Read before the order goes out, so that the timer can be held to the time the player was
        // shown.
        var promised = UIManager.Instance.UIWindowHospital.HealTime;
        game.Tap("Heal").Wait(1);
        Assert.Equal((promised, 150u, owned), (Game.Instance.HealTimer!.RealTime, Wounded, Owned));
        game.ShouldShow(Game.Instance.HealTimer.Description);

        GameManager.Instance.ScreenManager.Show<UIWindowHospital>();
        game.ShouldShow("HealingInProgress").Wait(promised).ShouldShow("Heal Finished");
        // The 520 healed are home now, but the number owned has not moved, as the wounded were
        // counted all along.
        Assert.Equal((atHome + 520, owned), (TrainingRules.TotalTroops, Owned));

        // The price must be taken off before the press, since the balance read afterwards already
        // lacks it.
        var goldLeft = Game.Instance.GoldAmount - UIManager.Instance.UIWindowHospital.GoldCost;
        game.Wait(6).Tap("InstantHeal").Wait(1);
        Assert.Equal(goldLeft, Game.Instance.GoldAmount);
        Assert.Equal((atHome + 670, 0u), (TrainingRules.TotalTroops, Wounded));
    }

    [Scenario]
    public void TheScreenFollowsGoldResourcesAndNewWoundedAndReturnsFromTheInformation()
    {
        using var game = Play.From(Saves.Midgame);
        OpenHospital(game).Tap("Stats").ShouldShow("TroopInformation").Tap("Close").ShouldShow("Militia - 150");
        var (heal, instant) = (game.Find<Button>("Heal"), game.Find<Button>("InstantHeal"));
        var price = UIManager.Instance.UIWindowHospital.GoldCost;

        // Gold equal to the price is enough, and one less blocks only the instant heal. Missing
        // stone blocks the ordinary heal too. The changes add up, as each call works on the same
        // player.
        Assert.Equal((true, true), After(player => player.Wallet.Gold = price));
        Assert.Equal((true, false), After(player => player.Wallet.Gold = price - 1));
        Assert.Equal((false, false), After(player => player.Wallet.Stock[ResourceType.Stone] = 0));

        // An empty set of wounded must reach both the open screen and the building's state in the
        // city.
        game.Push("onRefreshTroopsInjured", """{ "troopsInjured": {} }""").ShouldShow("NoTroopsToHeal");
        Assert.NotEqual(Common.BuildingState.INJURED_TROOPS, game.Building(BuildingsTypes.HOSPITAL).BuildingState);

        (bool, bool) After(Action<LocalServer.Player> change)
        {
            game.Server.With(change);
            // The change is made on the server, so the client gets a few frames to take it in
            // before the buttons are read.
            game.Frames(3);
            return (heal.Interactable, instant.Interactable);
        }
    }

    [Scenario]
    public void TheScreenStepsAsideForTheBuildingsInformation()
    {
        using var game = OpenHospital(Play.From(Saves.Midgame));
        var screen = UIManager.Instance.UIWindowHospital;

        // The button is looked up inside the hospital screen, and Single fails if that screen
        // holds more than one named Info.
        game.Tap(screen.Node.GetAllInChildren<Button>().Single(button => button.Node.Name == "Info").Node)
            .ShouldShow("HealCapacity");
        // The screen is only made transparent, which lets Escape bring it back ready for the Heal
        // press below.
        Assert.Equal(0, screen.canvasGroup.Alpha);

        game.Escape().Tap("Heal").Wait(1);
        Assert.True(GameManager.isHealingTroopsInProgress);
    }

    [Scenario]
    public void TheMenuTakesTypedAmountsAsTheyAreAndKeepsToTheFreeBeds()
    {
        using var game = WithBeds(Play.From(Saves.Midgame), 120).OpenDetails(BuildingsTypes.HOSPITAL);
        Assert.False(game.Find<Button>("Heal").Interactable);

        // Plus works on the typed amount: 75 becomes 76, which leaves 120 - 76 = 44 beds for the
        // next kind.
        game.Tap("Tier: 1 Type: 1").Type("Amount", "75").Press(Key.Enter).Tap("Plus").Tap("QueueHeal");
        // No amount is typed here, so the menu's own proposal is queued, and it must stop at the
        // 44 free beds.
        game.Tap("Tier: 1 Type: 2").Tap("QueueHeal").Tap("Heal").Wait(1);

        Assert.Equal("""{"1":{"1":"76","2":"44"}}""", Assert.Single(game.Sent("startHeal")).Text("troops"));
        Assert.Same(GameManager.Instance.uiWindows.cityView, UIWindow.current);

        game.OpenDetails(BuildingsTypes.HOSPITAL).ShouldShow("HealingInProgress");
        game.Wait(Game.Instance.HealTimer!.TimeLeft + 1).ShouldNotShow("HealingInProgress");
    }

    [Scenario]
    public void QueueingAllFollowsTheResources()
    {
        using var game = Play.From(Saves.Midgame).OpenDetails(BuildingsTypes.HOSPITAL);

        // Without iron nothing can be queued, and the player is told why.
        WithIron(0).Tap("QueueAll").ShouldShow("NotEnoughResources");
        WithIron(60).Tap("QueueAll");
        WithIron(80).Tap("InstantHeal").Wait(1);
        // The instant heal goes out as a startHeal as well, and Single proves that the presses
        // before it sent no order.
        Assert.Equal("""{"1":{"1":"40"}}""", Assert.Single(game.Sent("startHeal")).Text("troops"));

        Play WithIron(int amount)
        {
            game.Server.With(player => player.Wallet.Stock[ResourceType.Iron] = amount);
            return game.Wait(1);
        }
    }

    [Scenario]
    public void TroopsInARallyAndWithAnAllyAreStillOwned()
    {
        using var game = Play.From(Saves.Midgame);
        var owned = Owned;

        // The troops leave the castle in two ways, first to a rally and then to an ally, and the
        // total is compared after each.
        game.CallRally(game.CastleOf("Morgause"));
        Assert.Equal(owned, Owned);

        game.Order(March.Type.Reinforce, game.CastleOf("Brenna"));
        // The march takes game time, so the count is checked only once the reinforcement is listed
        // as active.
        game.WaitUntil(() => Game.Instance.ActiveReinforcements.Count > 0, seconds: 600);
        Assert.Equal(owned, Owned);
    }
}
