/*
 * Drives GameManager between the city, the kingdom map and the battle royale, and checks that the
 * active view, the two view flags and the screen agree afterwards. A change runs over several
 * frames behind clouds, so the scenarios wait before they look, or look on purpose while it is
 * still under way.
 */
namespace Zund.Client.Tests.Core;

public class ViewSwitchScenarios
{
    private static GameManager Manager => GameManager.Instance;

    [Scenario]
    public void The_switch_goes_to_the_map_and_back()
    {
        using var game = Play.From(Saves.Midgame);
        List<(GameView, bool, bool)> seen = [];
        // The state is read inside the callback, which proves that the view and both flags are
        // already set when the event fires.
        Manager.onViewSwitched.Subscribe(() =>
            seen.Add((GameManager.ActiveGameView, Manager.isCityViewActive, Manager.isKingdomViewActive))
        );

        Switch(game);
        Switch(game);

        Assert.Equal([(GameView.Kingdom, false, true), (GameView.City, true, false)], seen);
    }

    [Scenario]
    public void Impatient_clicks_on_the_switch_lead_one_way()
    {
        using var game = Play.From(Saves.Midgame);

        // The burst of taps must count as one switch; an even number of switches would end in the
        // city again.
        game.TapImpatiently("Switch View").Wait(1);
        Assert.True(Manager.isKingdomViewActive);

        game.Wait(1).Tap("Switch View").Wait(1);
        Assert.True(Manager.isCityViewActive);
    }

    [Scenarios]
    [InlineData("Switch View")]
    [InlineData("Zoom")]
    public void The_clouds_close_before_the_view_changes_and_no_click_opens_a_page_meanwhile(string button)
    {
        using var game = Play.From(Saves.Midgame).OpenMap();
        // The place is measured before the press, because the later tap goes to a point on the
        // screen, whatever covers it by then.
        var bag = game.Find("Items").Widget.ScreenRect.Center;
        game.Wait(1).Press(button);
        Input.ReleasePointer();
        game.Frames(3).ShouldShow("transition_clouds");
        Assert.Equal((false, true, MapZoomLevel.LEVEL_1), (Renderer.AwaitsWorld, Manager.isKingdomViewActive, Zoom()));

        game.TapAt(bag);
        // Either outcome of the two buttons is accepted: the city, or the map at its far zoom. An
        // opened bag page would have broken off the change.
        Assert.True(Manager.isCityViewActive || (Manager.isKingdomViewActive && Zoom() == MapZoomLevel.LEVEL_4));

        static MapZoomLevel Zoom() => MapManager.Instance.CurrentZoomLevel;
    }

    [Scenarios]
    [InlineData(false)]
    [InlineData(true)]
    public void From_under_a_window_it_returns_to_the_view_that_was_covered(bool onMap)
    {
        using var game = Play.From(Saves.Midgame);
        if (onMap)
            Switch(game);
        var window = Manager.uiLayers.Windows.AddHidden("Some window");
        UIWindow.Show(window);
        game.Wait(1);
        // Showing a window flips ActiveGameView to the opposite of the covered view, so the next
        // switch leads back to the covered one and closes the window.
        Assert.Equal(onMap ? GameView.City : GameView.Kingdom, GameManager.ActiveGameView);

        Switch(game);

        Assert.Equal((false, !onMap, onMap), (window.Active, Manager.isCityViewActive, Manager.isKingdomViewActive));
    }

    [Scenario]
    public void A_new_log_in_on_the_map_ends_in_the_city()
    {
        using var game = Play.From(Saves.Midgame);
        game.Run(QuickActionsHandler.Instance.OpenMap()).Wait(1);
        Assert.True(Manager.isKingdomViewActive);

        Manager.InitGame();
        game.LogIn();

        Assert.Equal((true, GameView.City), (Manager.isCityViewActive, GameManager.ActiveGameView));
        Assert.False(Manager.uiWindows.newKingdomView.Active);
    }

    [Scenario]
    public void Leaving_the_battle_royale_brings_the_city_back()
    {
        using var game = Play.From(Saves.Midgame);
        Manager.OpenBattleRoyaleView();
        game.Wait(1);
        Assert.Equal((GameType.BattleRoyale, false), (GameManager.gameType, Manager.isCityViewActive));

        Manager.OpenMainGameView();
        game.Wait(1);

        Assert.Equal((GameType.MainGame, true), (GameManager.gameType, Manager.isCityViewActive));
        // The ring opens only if the city takes taps again, which the flag alone would not show.
        game.TapBuilding(BuildingsTypes.CASTLE).ShouldShow("RingUpgrade");
    }

    private static void Switch(Play game)
    {
        Manager.SwitchGameView();
        game.Wait(1);
    }
}
