/*
 * Opens the windows of single buildings, such as their details, information, skins and tavern, and
 * pictures them in several states. States that a save lacks are made first, either by changing the
 * client's own lists or by changing the player on the local server. After a server change a short
 * wait lets the client catch up before the window opens.
 */
using static tovo.City.BuildingsTypes;

namespace Zund.Harness;

internal static class BuildingsGallery
{
    [Gallery(Saves.Midgame)]
    public static void Details(Play game)
    {
        // Each window is closed before the next opens. The cast to BuildingsNaming turns the
        // numeric constant into a readable picture name.
        foreach (
            var type in new[] { CASTLE, WALLS, STOREHOUSE, FARM, UNIVERSITY, WATCHTOWER, MARKETPLACE, HALL_OF_WAR }
        )
            game.OpenDetails(type).Picture($"{(BuildingsNaming)type}").Tap("Close");

        var marches = new[] { March.Type.Attack, March.Type.Scout, March.Type.Reinforce, March.Type.Trade };
        // These marches go straight into the client's list and carry only a type, which is enough
        // for the watchtower to list one of each kind.
        foreach (var type in marches)
            GameManager.Instance.PlayerIncomingMarches.Add(new(new JsonObject { ["type"] = (int)type }));
        game.OpenDetails(WATCHTOWER).Picture("Incoming").Tap("Close");

        game.OpenDetails(WALLS).Tap("Upgrade").Wait(1).Tap("Start").Wait(1);
        // The details are opened afresh, now that the upgrade has started, to show the same window
        // in its other state.
        game.OpenDetails(WALLS).Picture("Upgrading");
    }

    [Gallery(Saves.Midgame)]
    public static void MarketWithoutAlliance(Play game)
    {
        game.Server.With(player => player.Get<LocalServer.Alliances.Membership>().AllianceId = 0);
        game.Wait(1).OpenDetails(MARKETPLACE);
    }

    [Gallery(Saves.Midgame)]
    public static void Information(Play game)
    {
        foreach (var type in new[] { CASTLE, WALLS, STOREHOUSE, BARRACKS, WATCHTOWER, MARKETPLACE })
        {
            BuildingScreens.OpenInformation(type);
            game.Picture($"{(BuildingsNaming)type}");
        }
        // The loop closes nothing, so this scrolls the window opened last, the marketplace's.
        game.Wheel("Rows", -100).Picture("Bonuses");
    }

    [Gallery(Saves.Midgame)]
    public static void Castle(Play game)
    {
        BuildingScreens.OpenCastleSkins();
        game.Picture("Default").Tap("Frostkeep").Picture("Skin").Tap("Apply").Wait(2).Picture("Worn");
        game.Tap("Default").Tap("Apply").Picture("Replace").Tap("Cancel");
        game.Tap("Economy").Picture("Economics").Tap("Close").Picture("City");
    }

    [Gallery(Saves.Midgame)]
    public static void Tavern(Play game)
    {
        BuildingScreens.OpenTavern();
        game.Picture().Tap("TavernOpenFree", 1).Wait(0.3).Picture("Opening").Wait(2).Picture("Gifts").Tap("Collect");
        game.Tap("KnightsView").Picture("Knights").Tap("KnightHire", 1).Wait(1).Picture("Hired").Escape();
        game.Picture("Later").Tap("Close").LookAt(game.Building(TAVERN).Node.Position, zoom: 12).Picture("City");
    }

    [Gallery]
    public static void Gifts(Play game)
    {
        // No save is named in the attribute, so the method must start the game and log in before
        // it can use an item.
        game.StartGame(LocalServer.Seed.Midgame, LocalServer.Heroes.LeadersArea.Commanders).LogIn();
        GameManager.Instance.UseItem(Game.Instance.Items.GetItem(821)!, 2);
    }
}
