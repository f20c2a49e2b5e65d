/*
 * Sets marches, attacks and rallies going between the player and computer lords, and pictures the
 * map, watchtower, rally and report screens that follow from them. The scripts depend on game
 * time: they give orders, wait until the server has acted on them, and only then open the screen.
 * Where an older screen has been superseded, it is shown directly through the managers.
 */
using static tovo.UI.MarchPanelWindowScript;
using SiteKind = Zund.LocalServer.SiteKind;

namespace Zund.Harness;

[WithoutOpener(typeof(MarchDetailsWindow))]
internal static class WarGallery
{
    private static GameManager Manager => GameManager.Instance;

    [Gallery(Saves.Maxed)]
    public static void Marches(Play game)
    {
        // The gathering must have begun before the script goes on, so that it is in the list of
        // marches beside the rally, the attack and the exploration ordered next.
        game.OpenMap()
            .Order(March.Type.Gather, game.Nearest(SiteKind.Field), 3000)
            .WaitUntil(() => Manager.PlayerGatheringsInfo.Count > 0, 60);
        game.CallRally(game.CastleOf("Varek"))
            .Wait(6)
            .Order(March.Type.Attack, game.CastleOf("Morgause"), 9000, withLord: false);
        Manager.StartExplore(
            MapHelper.GetCellId(MapHelper.GridToCell(game.Home + new Vector2(90, 0))),
            March.Type.Explore
        );
        game.Wait(4).Tap("Attack Row").Wait(1).Picture("Menu");
        UIModal.Instance.Show(Manager.uiModals.marchDetails);
        game.Picture("OlderDialog").Escape().Wait(1);

        // With no march selected and a null first argument, the panel opens for a new march rather
        // than for one already under way.
        Manager.LastSelectedMarch = null;
        UIManager.Instance.OnUserTryCreateMarch(null, CreateMarchType.Other, MarchTarget.At(game.Home));
        game.Wait(1).Picture("NewMarch").Tap("Attack Row").Wait(1).Picture("Redirect").Escape();
        game.Tap("March Counters").Picture("List").Escape();

        // Waits for a condition and not a fixed time, since the picture needs an army that has
        // reached its fight.
        game.WaitUntil(() => Manager.PlayerArmiesInfo.Count > 0, 60).Tap("March Counters").Picture("Fighting");
    }

    [Gallery(Saves.Maxed)]
    public static void Incoming(Play game)
    {
        game.Lord("Morgause").Attacks();
        game.Lord("Varek").Scouts();
        game.Wait(1)
            .Picture("Warning")
            .Tap("HudIncoming")
            .Picture("Watchtower")
            .Tap("watchtower_attack_icon")
            .Picture();
    }

    [Gallery(Saves.Midgame)]
    public static void LowWatchtower(Play game)
    {
        game.Lord("Morgause").Attacks();
        game.Wait(1).Tap("HudIncoming").Tap("watchtower_attack_icon").Picture().Escape().Escape();
        // The newer warning is hidden before the older button is switched on, so that the picture
        // shows only one of them. Single throws unless there is exactly one warning area.
        UIManager.Instance.Node.GetAllInChildren<IncomingMarchesWarningArea>().Single().SetActive(false);
        Manager.uiComponents.incomingMarchButton.SetActive(true);
        game.Picture("OlderButton");
    }

    [Gallery(Saves.Midgame)]
    public static void Rallies(Play game)
    {
        // Brenna and Corwin call rallies of their own and Corwin also joins hers, which fills the
        // attack tab. Morgause rallies against Brenna, which gives the defence tab its entry.
        var brenna = game.Lord("Brenna").Rallies(game.Lord("Aldric"));
        game.Lord("Corwin").JoinsRally(brenna).Rallies(game.Lord("Varek"));
        game.Lord("Morgause").Rallies(brenna);
        game.Wait(TimeSpan.FromSeconds(100)).Lord("Isolde").JoinsRally(brenna);
        game.Wait(15).OpenHallOfWar().Picture("Hall").Tap($"{brenna.Id}").Tap("<OAK>Corwin").Picture("Rally").Escape();
        game.Tap("HallOfWarDefenseTab").Picture("Defense").Tap("<RVN>Morgause").Picture("Enemy");
        // The rally is cancelled while its details are still open, to picture how the window takes
        // the loss of what it shows.
        game.Lord("Morgause").Asks("city.cityHandler.cancelRally");
        game.Wait(1).Picture("Ended");
    }

    [Gallery(Saves.Midgame)]
    public static void Members(Play game)
    {
        game.CallRally(game.CastleOf("Aldric")).Lord("Corwin").JoinsRally();
        // The rally has to gather, march and fight before there is a report to open. Level-up
        // windows that came up meanwhile would cover the screen, so they are dismissed first.
        game.Wait(TimeSpan.FromMinutes(15)).DismissLevelUps();
        // Picks the first row with an attack status. FindIndex gives -1 if there is none, so the
        // battle must have been reported by now.
        game.OpenReports().OpenReport(game.ReportRows.FindIndex(row => row.attackStatus.Text != "")).Picture("Report");
        // Uses the report that the line above opened. The cast fails if that was not a battle
        // report.
        Manager.uiScripts.rallyMembersInformationOverlay.DisplayRallyDetails(
            (BattleReport)Manager.uiScripts.uiMail.mailView.reportDetails.currentReport!
        );
        game.Picture();
    }
}
