/*
 * Pictures the upgrade window, the research screens and the requirements window for various
 * buildings and research types. Standing finds a building that the city already has, while
 * BuildingFactory makes one that is not there yet; Show opens the upgrade window on either and
 * waits, so that a picture can be chained to it.
 */
using Zund.LocalServer;
using static tovo.City.BuildingsTypes;
using static tovo.City.ResearchTypes.Type;

namespace Zund.Harness;

internal static class UpgradeGallery
{
    private static GameManager Manager => GameManager.Instance;

    [Gallery(Saves.Midgame)]
    public static void Building(Play game)
    {
        Show(game, Standing(CASTLE)).Picture("Castle");
        Show(game, Standing(STOREHOUSE)).Picture("Storehouse");
        Show(game, Standing(BARRACKS)).Picture("Barracks");
        Show(game, Standing(WALLS)).Picture("Walls");
        Show(game, BuildingFactory.make(FARM, -1)).Picture("New");

        // The wood goes last, because the earlier pictures are to show the stock as the save has
        // it.
        game.Server.With(player => player.Wallet.Stock.Remove(ResourceType.Wood));
        Show(game, Standing(FARM)).Picture("Short");
    }

    [Gallery(Saves.NewPlayer)]
    public static void FirstUpgrade(Play game) => Show(game, Standing(CASTLE));

    [Gallery(Saves.Midgame)]
    public static void Research(Play game)
    {
        game.TapBuilding(UNIVERSITY).Tap("Research").Picture("University").Tap("Economy");
        game.Picture("Economy").Tap("Combat").Picture("Combat").Tap("Supplies").Picture("Supplies");
        game.Tap("Military").Picture("Military").Wheel("Infantry Attack", -30).Wait(1).Picture("MilitaryEnd");
        game.Tap("Siege Attack").Wait(1).Picture("SiegeAttack").Tap("Research").Wait(1);
        UIWindowUpgradeBuilding.Open(Combat_TroopAttackDebuff);
        game.Wait(1).Picture("Blocked");
    }

    [Gallery(Saves.Midgame)]
    public static void Requirements(Play game)
    {
        var window = Manager.uiScripts.uiBuildingRequirements;
        window.ShowConstructionRequirements(Standing(CASTLE));
        UIWindow.Show(window);
        game.Picture("Castle");
        // The window is already on screen from here on, so each new subject needs a ForceRefresh
        // before its picture.
        window.ShowConstructionRequirements(BuildingFactory.make(GOLD_MINE, -1));
        window.ForceRefresh();
        game.Picture("GoldMine");
        window.ShowResearchRequirements(Combat_MarchSlot);
        window.ForceRefresh();
        game.Picture("Research");
    }

    /// <summary>
    /// The city must have a building of this type: without one the tile id is null and reading its
    /// Value throws.
    /// </summary>
    private static Building Standing(int type) => GameManager.buildingTiles[GameManager.GetBuildingTileId(type)!.Value];

    private static Play Show(Play game, Building building)
    {
        UIWindowUpgradeBuilding.Open(building);
        return game.Wait(1);
    }
}
