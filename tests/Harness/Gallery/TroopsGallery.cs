/*
 * Opens the troop training and hospital screens, and the panels of their buildings, and takes
 * pictures of them in various states. A method gets a running game as its Play, brings about a
 * state through the client's own managers or the seed of a new game, and then chains taps, waits
 * and pictures. Rows differs in that it lays out a screen of its own from troop tiles and lines.
 */
using Zund.LocalServer;
using Zund.LocalServer.Heroes;

namespace Zund.Harness;

internal static class TroopsGallery
{
    [Gallery(Saves.Midgame)]
    public static void Training(Play game)
    {
        GameManager.Instance.ScreenManager.Show<UIWindowTraining>();
        game.Picture().Tap("Stats").Picture("Information").Tap("Close");
        game.Tap("CavalryTroops").Tap("troop_tier_4_3").Picture("Locked");
    }

    [Gallery(Saves.NewPlayer)]
    public static void FirstSteps(Play game)
    {
        // Set before the window opens, so that the value is in place when the window first reads
        // it.
        Game.Instance.TrainCapacity = 2_000;
        GameManager.Instance.ScreenManager.Show<UIWindowTraining>();
        game.Picture("Short").Tap("Stats").Picture("Information").Tap("Close").Wait(1).Tap("Close").Wait(1);
        GameManager.Instance.ScreenManager.Show<UIWindowHospital>();
        game.Picture("EmptyHospital");
    }

    [Gallery(Saves.Midgame)]
    public static void Hospital(Play game)
    {
        GameManager.Instance.ScreenManager.Show<UIWindowHospital>();
        game.Picture();
    }

    [Gallery(Saves.Midgame)]
    public static void BarracksPanel(Play game)
    {
        // Training starts before the panel opens, so that the barracks have a batch of 200 in hand
        // when pictured.
        GameManager.Instance.StartTrain(2, TroopTypes.RANGED, 200);
        game.Wait(2).OpenDetails(BuildingsTypes.BARRACKS).Picture();
        game.Tap("Heavy Cavalry").Picture("Menu").Tap("Stats").Picture("Stats");
    }

    [Gallery]
    public static void UnderCommanders(Play game)
    {
        // The attribute names no save, so this script must start its own game and log in before it
        // can open anything.
        game.StartGame(Seed.Midgame, LeadersArea.Commanders).LogIn().OpenDetails(BuildingsTypes.BARRACKS).Picture();
        game.Tap("Heavy Cavalry").Tap("Stats").Picture("Stats");
    }

    [Gallery(Saves.Midgame)]
    public static void HospitalPanel(Play game) =>
        game.OpenDetails(BuildingsTypes.HOSPITAL).Tap("QueueAll").Picture().Tap("Archers").Picture("Menu");

    [Gallery(Saves.Maxed)]
    public static void Rows(Play game)
    {
        var troops = GameManager.Instance.troops.Concat(GameManager.Instance.arenaTroops).ToList();
        // Select is lazy, so a tile is built when the grid enumerates this, and a second
        // enumeration would build a second set.
        var tiles = troops.Select(troop =>
            Node.With<UnityUITroopStatsItems>().Do(tile => tile.Set(troop, troop.CountAtHome()))
        );
        var lines = troops
            .Take(4)
            .Select(troop => Node.With<UITroopDetailContainer>().Do(line => line.Set(troop.Name, troop.CountAtHome())));
        game.Show(Theme.Screen("Troops", null, Ui.Grid(4, Theme.Gap).With(tiles), Theme.Card().With(lines)));
    }
}
