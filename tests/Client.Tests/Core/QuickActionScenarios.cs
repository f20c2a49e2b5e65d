/*
 * Checks that QuickActionsHandler does not add its phone shortcuts twice, and that its
 * OpenBoosters routine opens the boosts window.
 */
namespace Zund.Client.Tests.Core;

public class QuickActionScenarios
{
    [Scenario]
    public void Shortcuts_are_registered_once_and_the_boosts_one_opens_its_window()
    {
        using var game = Play.From(Saves.NewPlayer);
        var handler = QuickActionsHandler.Instance;

        handler.AddShortcutOnStartup();
        // A second start-up call must leave the same four entries.
        handler.AddShortcutOnStartup();
        game.Run(handler.OpenBoosters()).Wait(1);

        Assert.Equal(["1", "3", "2", "4"], PhoneServices.Current.Shortcuts.Dynamic.Select(shortcut => shortcut.Type));
        Assert.Same(GameManager.Instance.uiWindows.boostsWindow, UIWindow.current);
    }
}
