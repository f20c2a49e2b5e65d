/*
 * Drives the running game through its ways of building and takes a named picture at each stage.
 * Each method gets a Play for the save in its attribute and chains taps, waits and pictures on it,
 * so every step relies on the screen that the step before it left open. Menus that no tap here
 * reaches are opened by calling the game's own managers.
 */
using static tovo.City.BuildingsTypes;

namespace Zund.Harness;

[WithoutOpener(typeof(UIBuildingRequirements), typeof(UICityScrollView), typeof(UIConstructBuilding))]
internal static class BuildGallery
{
    [Gallery(Saves.NewPlayer)]
    public static void Menu(Play game)
    {
        game.Wait(6).Picture("Bubbles");
        UIManager.Instance.ShowBuildMenu();
        game.Wait(3)
            .Picture()
            .Tap("Military")
            .Wait(3)
            .Picture("Military")
            .Tap("Decoration")
            .Wait(2)
            .Picture("Decoration");
        game.Tap(BuildingsTypes.names[TREE1]).Wait(2).Picture("Placing");
        game.Tap("Cancel")
            .Tap("HudBuild")
            .Wait(1)
            .Tap(BuildingsTypes.names[FARM])
            .Tap("Build")
            .Wait(2)
            .Picture("PlacingFarm");
        // The farm is still being placed from the taps above, so the drag moves that one, and the
        // picture shows it on a spot where it is blocked.
        game.DragBuilding(game.Building(FARM), 7, 22).Wait(0.5).Picture("Blocked");
    }

    [Gallery(Saves.Midgame)]
    public static void Ring(Play game)
    {
        game.Wait(6).Picture("Bubbles").TapBuilding(CASTLE).Wait(1).Picture("Castle");
        game.TapBuilding(BARRACKS)
            .Wait(1)
            .LookAt(game.Building(BARRACKS).GetCenterPosition(), zoom: 12)
            .Picture("Near");
        game.TapGround().LookAt(default, zoom: 29).TapBuilding(FARM).Wait(0.2).Picture("Collecting");
        GameManager.Instance.GuideBuildingUpgrade(WATCHTOWER, 20);
        game.Wait(0.6).Picture("Guided");
    }

    [Gallery(Saves.Midgame)]
    public static void BuildersHut(Play game)
    {
        game.Tap("Build Bubble").Wait(1).Picture().Tap("Close");
        var farm = game.Building(FARM);
        // The id passed is that of a farm already standing, so the hut has work under way to show
        // in the picture named Busy.
        GameManager.Instance.CreateBuilding(FARM, 0, 0, farm.instanceId);
        game.Wait(120).TapBuilding(BUILDERS_HUT).Tap("RingBuilders").Wait(1).Picture("Busy");
    }

    [Gallery(Saves.NewPlayer)]
    public static void OlderMenu(Play game)
    {
        var menu = GameManager.Instance.uiScripts.uiConstructBuilding;
        menu.ShowMenuEntries(urban: true);
        game.Wait(1).Picture("Urban");
        menu.ShowMenuEntries(urban: false);
        game.Wait(1).Picture("Rural");
    }

    [Gallery(Saves.NewPlayer)]
    public static void OlderCityWindow(Play game) => GameManager.Instance.uiWindows.cityScrollView.SetActive(true);
}
