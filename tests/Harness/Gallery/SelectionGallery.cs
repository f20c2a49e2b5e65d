/*
 * Takes pictures of the screens on which troops are chosen for a march or a rally, in their older
 * and newer forms. Older and FirstMarch work from a save, while Newer starts its own game with
 * commanders enabled. Taps go by labels, so a preset saved under one name must be sought under it
 * again.
 */
using Zund.LocalServer;
using Zund.LocalServer.Heroes;

namespace Zund.Harness;

internal static class SelectionGallery
{
    [Gallery(Saves.Midgame)]
    public static void Older(Play game)
    {
        game.ResearchMarchPresets(3).OpenMarchPresets().Tap("March Preset Slot 1").ChooseTroops("250");
        game.Type("Preset Name", "Woodcutters").Picture("PresetEditor").Tap("PresetSave").Picture("Presets");
        game.Tap("Woodcutters").Picture("SavedPreset").Escape().Escape();
        game.SelectTroopsFor(game.Nearest(SiteKind.Field))
            .Tap("Preset Shortcut 1")
            .Picture()
            .Tap("Start March")
            .Picture("NoLord")
            .Tap("Cancel")
            .Escape();
        // Opened directly with a default target, so no fort has to be found on the map first.
        MilitaryManager.ShowRallyFortWindow(default, fortLevel: 1);
        game.Picture("RallyTime").Tap("Rally Time 60").Tap("AutoSelect").Picture("Rally");
    }

    [Gallery]
    public static void Newer(Play game)
    {
        // The attribute names no save, so the game must be started and logged in here before
        // anything is opened.
        game.StartGame(Seed.Maxed, LeadersArea.Commanders).LogIn();
        game.SelectTroopsFor(game.Nearest(SiteKind.Field))
            .Picture()
            .Tap("ChangeCommander")
            .Picture("Picker")
            .Escape()
            .Escape()
            .Wait(1);
        game.SelectTroopsFor(game.Nearest(SiteKind.Monster)).Picture("Monster").Escape().Wait(1);
        MilitaryManager.ShowRallyWindow(default);
        game.Picture("RallyTime");
    }

    [Gallery(Saves.NewPlayer)]
    public static void FirstMarch(Play game)
    {
        var field = game.Nearest(SiteKind.Field);
        game.SelectTroopsFor(field).ChooseTroops("20").Picture().Escape();
        // Clears the troops held by the client, so the same field now opens the selection with
        // none to send.
        Game.Instance.UserTroops.Value = null;
        game.SelectTroopsFor(field).Picture("NoTroops");
    }
}
