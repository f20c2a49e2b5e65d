/*
 * Plays the client against a local server and checks what the building details window, the
 * information overlay, the speed-up window and the watchtower list show. A scenario starts its own
 * game from a save, taps through the interface by visible text or node name, and waits so that
 * replies and animations can land before it looks. Results are then read from the client's static
 * state, such as GameManager.buildingTiles, and from the rows found by the properties below.
 * Changes made inside Server.With happen on the server's player, so the client needs a Wait before
 * it shows them.
 */
using Zund.LocalServer.City;
using static tovo.City.BuildingsTypes;

namespace Zund.Client.Tests.Construction;

public class BuildingDetailsScenarios
{
    private static Node Details => GameManager.Instance.uiWindows.buildingDetails;

    /// <summary>
    /// Collected anew at each read, so a count taken after ShowInformation reflects the rows
    /// present at that moment.
    /// </summary>
    private static List<UIDetailRow> Rows =>
        [.. GameManager.Instance.uiScripts.buildingInformationOverlay.Node.GetAllInChildren<UIDetailRow>()];

    /// <summary>
    /// A row counts as marked when its background has more green than red. Comparing the two
    /// channels keeps the check independent of the exact shade.
    /// </summary>
    private static IEnumerable<string> MarkedLevels =>
        Rows.Where(row => row.background.Color.G > row.background.Color.R).Select(row => row.leftValue.Text);

    /// <summary>
    /// The quarry is opened first so that a row left over from it would betray itself as "Stone
    /// Capacity" under the farm. The overlay is then opened and left again, and the details must
    /// still hold exactly four rows.
    /// </summary>
    [Scenario]
    public void TheStatisticsAreThoseOfTheLastBuildingShownAlsoAfterMoreInformation()
    {
        using var game = Play.From(Saves.Midgame);
        game.OpenDetails(QUARRY).OpenDetails(FARM).ShouldShow("Hourly Upkeep").ShouldNotShow("Stone Capacity");
        game.Tap("MoreInformation").Wait(1);
        Assert.Equal([$"{UIBuildingDetails.Shown.Level}"], MarkedLevels);

        game.Escape().Wait(1);
        Assert.Equal(4, Details.GetAllInChildren<UIBuildingDetailsRow>().Count());
    }

    /// <summary>
    /// The upgrade is reached from the idle queue entry, without a tap on the building. The tile
    /// count is compared along with the level, because a result stored under a wrong tile would add
    /// an entry instead of raising this one.
    /// </summary>
    [Scenario]
    public void AnInstantUpgradeRaisesTheBuildingShownThoughNoneIsSelected()
    {
        using var game = Play.From(Saves.Midgame);
        var tile = GameManager.GetBuildingTileId(UNIVERSITY)!.Value;
        var (level, count) = (GameManager.buildingTiles[tile].Level, GameManager.buildingTiles.Count);

        game.Tap("QueueUniversityIdle").Tap("Upgrade").Tap("Upgrade Now").Wait(1);
        Assert.Equal((level + 1, count), (GameManager.buildingTiles[tile].Level, GameManager.buildingTiles.Count));
    }

    /// <summary>
    /// Follows one button through its stages: Help goes once it is used, SpeedUp takes its place,
    /// and Free replaces that near the end.
    /// </summary>
    [Scenario]
    public void AnUpgradeOffersHelpThenSpeedUpsThenTheFreeFinish()
    {
        using var game = Play.From(Saves.Midgame);
        game.OpenDetails(WALLS).Tap("Upgrade").Wait(1).Tap("Start").Wait(1).OpenDetails(WALLS);
        Assert.False(game.Find<Button>("Upgrade").Interactable);
        game.ShouldNotShow("Free").Tap("Help").Wait(2).ShouldNotShow("Help");
        game.Tap("SpeedUp").Wait(1).Escape().Wait(1);

        var timer = Game.Instance.IsBuildingType(WALLS)!;
        // Cuts the timer on the server so that 290 seconds remain, just under the five minutes in
        // which finishing is free. With 4000 seconds left, 3710 are taken off.
        game.Server.With(player => player.Timers.SpeedUp("upgrade", TimeSpan.FromSeconds(timer.TimeLeft - 290)));
        game.Wait(2).ShouldNotShow("SpeedUp").Tap("Free").Wait(2);
        Assert.Equal((12, false), (Game.Instance.GetBuildingLevel(WALLS), Details.Active));
    }

    [Scenario]
    public void TheRingAndTheBuildersHutLeadToTheUpgradesSpeedUps()
    {
        using var game = Play.From(Saves.Midgame);
        var timer = game.StartUpgrade(UNIVERSITY);
        game.Tap("Help").TapBuilding(UNIVERSITY).Tap("speedup_l").Wait(1);
        Assert.Same(timer, UIWindowSpeedup.TimerPressed);

        game.Escape().Wait(1).TapGround().TapBuilding(BUILDERS_HUT).Tap("RingBuilders").Wait(1);
        // Several rows can carry the same button, so "beside" picks the one next to this timer's
        // description, then the one next to the 60-minute item.
        game.Tap("SpeedUp", beside: timer.Description).Tap("Use", beside: "Speed-Up (60 Minutes)").Wait(1);
        Assert.True(timer.TimeLeft < timer.RealTime - 3600);
        game.ShouldAgreeWithServer();
    }

    /// <summary>
    /// The university takes the first builder, which pushes the walls onto the hired second one.
    /// Once the hire is over, the walls' timer must still be reachable and accept a speed-up.
    /// </summary>
    [Scenario]
    public void WorkIsSpedUpAlsoAfterItsBuildersHireHasEnded()
    {
        using var game = Play.From(Saves.Midgame);
        game.Server.With(player => Builders.Hire(player, slot: 2, TimeSpan.FromMinutes(1)));
        game.Wait(1).StartUpgrade(UNIVERSITY);
        var timer = game.StartUpgrade(WALLS);
        game.Server.With(player => player.Timers.SpeedUp("upgrade", TimeSpan.FromDays(9)));
        // Seventy seconds outlast the one-minute hire, so one builder is left while the walls'
        // timer keeps index 2.
        game.Wait(70).TapGround();
        Assert.Equal((2, 1), (timer.Index, Game.Instance.NrOfBuilders));

        game.TapBuilding(WALLS)
            .Tap("SpeedUp")
            .ShouldShow(timer.Description)
            .Tap("Use", beside: "Speed-Up (60 Minutes)")
            .Wait(1);
        Assert.True(timer.TimeLeft < timer.RealTime - 3600);
    }

    [Scenario]
    public void TheHospitalsInformationMarksAHospitalWhateverTileIsActive()
    {
        using var game = Play.From(Saves.Midgame);
        // With no active tile, the overlay can mark the right level only if it finds the hospital
        // by its type.
        GameManager.activeTileId = -1;
        UIMoreMenu.OpenBuildingMenu(HOSPITAL);
        game.Wait(1).Tap("Info").Wait(1).ShouldShow("Hospital Beds");

        var hospital = GameManager.buildingTiles[GameManager.GetBuildingTileId(HOSPITAL)!.Value];
        Assert.Equal([$"{hospital.Level}"], MarkedLevels);
        game.Tap("Close").Wait(1).Tap("Info");
    }

    [Scenario]
    public void EveryTableHasItsTextsAndOnlyTheLevelsThatGiveSomething()
    {
        using var game = Play.From(Saves.Maxed).Tolerate("No building type.");
        Dictionary<int, int> rows = [];
        // Walks the consecutive type numbers from CASTLE to HALL_OF_WAR. Numbers in between that
        // have no building log "No building type.", which is why that message is tolerated above.
        for (var type = CASTLE; type <= HALL_OF_WAR; type++)
        {
            GameManager.Instance.uiScripts.buildingInformationOverlay.ShowInformation(type);
            rows[type] = Rows.Count;
        }

        int[] types = [CASTLE, WALLS, GRAVEYARD, STOREHOUSE, BARRACKS, WATCHTOWER];
        // Row counts differ by type because levels that give nothing are left out: the castle
        // lists 25, the walls only 5 and the graveyard none.
        Assert.Equal([25, 5, 0, 30, 50, 17], types.Select(type => rows[type]));
        Assert.False(game.OpenDetails(CASTLE).ShouldShow("Level 25 / 25").Find<Button>("Upgrade").Interactable);
    }

    [Scenario]
    public void TheWatchtowerListsEachMarchOnce()
    {
        using var game = Play.From(Saves.Midgame);
        game.OpenDetails(WATCHTOWER).ShouldShow("WatchtowerNoMarches");
        // The march is put straight into the client's list, so the view has to be refreshed by
        // hand. Refreshing twice shows whether the second pass adds the same march again.
        GameManager.Instance.PlayerIncomingMarches.Add(new(JsonNode.Parse("""{"id": 1}""")));
        var tower = Details.GetInChildren<UIWatchtower>()!;
        tower.UpdateView();
        tower.UpdateView();

        game.Wait(1).ShouldNotShow("WatchtowerNoMarches");
        Assert.Single(tower.Node.GetAllInChildren<UIIncomingMarchMenuItem>());
    }
}
