/*
 * Plays one long session in which each step lives on the buildings, goods and time that the
 * earlier steps left, so steps cannot be moved freely. Build and Upgrade tap through the plain
 * cases and wait until the new level shows. The castle's upgrades from level 3 on are written out,
 * because they end in different ways: by waiting for Free, with a speed-up item, and with Upgrade
 * Now after stone from the bag.
 */
using static tovo.City.BuildingsTypes;

namespace Zund.Client.Tests;

/// <summary>A new player's way to castle level 5, by taps alone and with nothing but what the game gives.</summary>
public class FirstHalfHourScenario
{
    [Scenario]
    public void ANewPlayerReachesCastleFiveAResearchAndTroops()
    {
        using var game = Play.From(Saves.NewPlayer).DismissLevelUps();
        var start = game.Time.GetUtcNow();
        game.TapBuilding(LUMBER_CAMP).TapGround();

        // The castle's own screen leads to what it lacks.
        OpenUpgrade(game, CASTLE).Tap("GoTo", beside: "Farm Level 1");
        Build(game, "Economy", "Farm");
        Upgrade(game, CASTLE, to: 2);

        Build(game, "Military", "Barracks");
        // There is no university yet, so its queue entry must name the missing building instead of
        // opening the research.
        game.Tap("QueueUniversityIdle").ShouldShow("That needs the University");
        Build(game, "Economy", "University");
        game.Tap("QueueUniversityIdle").Tap("Economy").Tap("Construction Speed").Tap("Research");
        game.TapBuilding(BARRACKS).Tap("Train").Tap("Train").ShouldShow("Training 20").TapGround();
        // The first batch of 20 is still in training, so a second order must be met with
        // BarracksBusy.
        game.Tap("More").Tap("Barracks").Wait(3).Tap("Train").ShouldShow("BarracksBusy").Tap("Close");
        // The minute lets the research run out, and the tap on the university then has to find it
        // idle.
        game.Wait(60).TapBuilding(UNIVERSITY).Wait(3);
        Assert.Equal(Common.BuildingState.IDLE, game.Building(UNIVERSITY).BuildingState);

        Upgrade(game, WALLS, to: 2);
        Upgrade(game, BARRACKS, to: 2);
        OpenUpgrade(game, CASTLE).Tap("Start");
        // Free cannot be tapped straight after Start here; the upgrade has to run for a while
        // first.
        game.Wait(20).Tap("Free").ShouldShow("Castle Level 3");

        Build(game, "Economy", "Quarry");
        Upgrade(game, QUARRY, to: 3);
        Upgrade(game, WALLS, to: 3);
        OpenUpgrade(game, CASTLE).Tap("Start").Tap("SpeedUp").Tap("Use", beside: "Building Speed-Up (5 Minutes)");
        game.Tap("Free").ShouldShow("Castle Level 4");

        Build(game, "Economy", "Storehouse");
        Upgrade(game, STOREHOUSE, to: 4);
        Upgrade(game, WALLS, to: 4);
        Build(game, "Military", "Watchtower");
        Upgrade(game, WATCHTOWER, to: 3);

        // By now the starting stock has run short, and the bag makes up for it.
        OpenUpgrade(game, CASTLE).ShouldShow("UpgradeHintResources");
        game.Tap("stone_l").Tap("Use", beside: "1,000 Stone");
        game.Tap("Upgrade Now").ShouldShow("Castle Level 5");

        Assert.Equal(5, game.Building(CASTLE).building!.Level);
        // This is the game's own clock, so the waits above count towards the 30 minutes but the
        // real running time of the test does not.
        Assert.InRange(game.Time.GetUtcNow() - start, TimeSpan.Zero, TimeSpan.FromMinutes(30));
        game.Wait(4).Tap("QueueUniversityIdle").Tap("Economy").ShouldShow("Level 1/10").Tap("Close");
        game.TapGround().TapBuilding(BARRACKS).Tap("Train").ShouldShow("Total troops: 40");
    }

    /// <summary>
    /// The name serves twice, as the menu entry to tap and as the start of the "Level 1" label that
    /// proves the building stands, so it must be the displayed name.
    /// </summary>
    private static void Build(Play game, string group, string name) =>
        game.Tap("HudBuild").Tap(group).Tap(name).Tap("Start").Tap("RingPlace").ShouldShow($"{name} Level 1").Wait(3);

    // The first tap on a building with something to collect only collects.
    private static Play OpenUpgrade(Play game, int type)
    {
        game.TapGround().TapBuilding(type);
        if (!game.Building(type).UI.IsSelectionShown)
            game.TapBuilding(type);
        return game.Tap("RingUpgrade");
    }

    private static void Upgrade(Play game, int type, int to)
    {
        // Counts from the present level, so a target already reached does nothing. A new Quarry at
        // level 1 with to: 3 goes round twice, for levels 2 and 3.
        for (var level = game.Building(type).building!.Level + 1; level <= to; level++)
            OpenUpgrade(game, type).Tap("FreeUpgrade").ShouldShow($"Level {level}").Wait(3);
    }
}
