/*
 * Brings up the screens a player meets while the game starts or loses its connection, mostly by
 * stopping, restarting or kicking from the local server. The order of these calls decides which
 * screen appears. Connection logs in again after each break, so that the next one starts from a
 * running game.
 */
using Zund.LocalServer;

namespace Zund.Harness;

internal static class StartGallery
{
    [Gallery]
    public static void Splash(Play game)
    {
        game.StartGame(Seed.New).Server.Stop();
        game.Wait(1.5).Picture();
        // The code is set while the server is down, so the first answer after the restart already
        // carries it and leads to the maintenance screen.
        game.Server.GateCode = 2002;
        game.Server.Restart();
        game.Tolerate("QueryGate").ShouldShow("MaintenanceTitle").Picture("Maintenance");
    }

    [Gallery]
    public static void RightToLeft(Play game)
    {
        game.StartGame(Seed.New).Server.Stop();
        Localization.Language = "ar";
        game.Wait(1.5);
    }

    [Gallery]
    public static void Update(Play game)
    {
        // The same query with 2003 leads to the update notice instead.
        game.StartGame(Seed.New).Server.GateCode = 2003;
        game.Tolerate("QueryGate").Wait(2).ShouldShow("UpdateAvailableTitle");
    }

    [Gallery(Saves.NewPlayer)]
    public static void Connection(Play game)
    {
        var manager = GameManager.Instance;
        manager.ManageBottomLoader(show: true);
        game.Picture("BottomLoader");
        manager.ManageBottomLoader(show: false);
        manager.BlockUI();
        game.Picture("Preloader");
        manager.UnBlockUI();
        manager.uiComponents.KickedFromServer.ShowKickPanel(isKick: true);
        game.Picture("KickedPanel").Tap("TryAgain").LogIn();
        // Shown by hand, with the server still running, so that Reconnect can succeed.
        UIModal.Instance.Show(manager.uiModals.noInternetConnectionModal);
        game.Picture("LostModal").Wait(9).Tap("Reconnect").LogIn();
        game.Server.Kick();
        game.Picture("Kicked").Tap("Reconnect").LogIn();
        game.Server.Stop();
        game.ShouldShow("ConnectionProblemTitle").Picture("Overlay");
    }

    [Gallery(Saves.NewPlayer)]
    public static void SocketProbe(Play game) =>
        game.Show(Node.With<MyClientPomelo>().Node).Tap("Connect").Tap("Send Message").ShouldShow("Message Received");
}
