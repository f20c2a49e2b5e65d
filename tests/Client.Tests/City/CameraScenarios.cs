/*
 * Plays pointer, wheel and window input into a running game and checks where the camera looks and
 * how large its view is. Play.Launch begins before the log in and so shows the opening movement,
 * whereas Play.From begins in a city whose view already rests at size 29. The camera is read after
 * the frames that the test has played, through AssertNear where rounding may creep in and exactly
 * where nothing may have moved.
 */
using static tovo.City.BuildingsTypes;

namespace Zund.Client.Tests.City;

public class CameraScenarios
{
    private static readonly Vector2 Meadow = new(540, 520);

    private static CameraManager Camera => CameraManager.instance;

    [Scenario]
    public void The_camera_eases_in_as_the_splash_goes()
    {
        using var game = Play.Launch(Saves.NewPlayer);
        // Five frames after the log in the view must still have its opening size, so the easing
        // cannot have begun with the log in itself.
        game.WaitUntil(() => GameManager.HasInstance && GameManager.Instance.IsLoggedIn).Frames(5);
        Assert.Equal(43, Camera.Size);

        // Two frames after the first change the size must lie between 29 and 43, which a jump
        // straight to the end would fail.
        game.WaitUntil(() => Camera.Size < 43, seconds: 3).Frames(2);
        Assert.InRange(Camera.Size, 30, 42);

        game.Wait(1);
        Assert.Equal(29, Camera.Size);
        AssertNear(GroundManager.instance.Center, Camera.LookAtPoint);
    }

    [Scenario]
    public void A_drag_holds_the_ground_and_glides_on_without_tapping()
    {
        using var game = Play.From(Saves.NewPlayer);
        var start = Utilities.GetScreenPosition(game.Building(CASTLE).GetCenterPosition());
        game.DragAndHold(start, start + new Vector2(-60, 0));
        // The ground point under the pointer is the reference: after the next move the same point
        // must still be under it.
        var held = Camera.GroundAt(Pointer.Position)!.Value;

        Input.MovePointer(start + new Vector2(-120, 40));
        game.Frames();
        AssertNear(held, Camera.GroundAt(Pointer.Position)!.Value);

        var letGo = Camera.LookAtPoint;
        game.Release().Wait(2);
        var rest = Camera.LookAtPoint;
        // The view travels 5 to 7.5 units after the release and is at rest within two seconds, so
        // one more second may not change it at all.
        Assert.InRange(Vector3.Distance(letGo, rest), 5, 7.5f);
        game.Wait(1);
        Assert.Equal(rest, Camera.LookAtPoint);
        // The press began on the castle, so a drag mistaken for a tap would have selected it.
        Assert.Null(CityManager.instance.selectedItem);
    }

    [Scenario]
    public void A_fling_goes_as_far_at_any_frame_rate()
    {
        using var game = Play.From(Saves.NewPlayer);

        var distances = new[] { 20, 30, 144 }.Select(Fling).ToList();

        // The fling at 30 frames a second is the yardstick, and the others may differ from it by 8
        // percent.
        Assert.All(distances, distance => Assert.InRange(distance / distances[1], 0.92f, 1.08f));

        // Drags for half a second at 300 pixels a second, then plays three seconds of gliding. At
        // a rate of 20 that is 10 steps of 15 pixels, at 144 it is 72 steps of about 2, and both
        // end 150 pixels along. Looking at the centre first gives the flings the same starting
        // view.
        float Fling(int rate)
        {
            game.LookAt(GroundManager.instance.Center).PressAt(Meadow);
            for (var frame = 1; frame <= rate / 2; frame++)
            {
                Input.MovePointer(Meadow + new Vector2(300f * frame / rate, 0));
                game.Frames(1, rate);
            }
            var letGo = Camera.LookAtPoint;
            Input.ReleasePointer();
            game.Frames(3 * rate, rate);
            return Vector3.Distance(letGo, Camera.LookAtPoint);
        }
    }

    [Scenario]
    public void A_press_that_began_on_the_interface_leaves_the_world_alone()
    {
        using var game = Play.From(Saves.NewPlayer);
        // The box is 200 wide at the left edge, so a press at x = 100 lands on it, while the drag
        // ends over the castle.
        game.Show(Ui.Box(Color.Black).Size(200).Align(Align.Left).BlocksInput());
        var (panel, before) = (new Vector2(100, 960), Camera.LookAtPoint);

        game.Drag(panel, Utilities.GetScreenPosition(game.Building(CASTLE).GetCenterPosition()), fling: true);
        game.Wheel(panel, 3);

        Assert.Equal((before, 29), (Camera.LookAtPoint, Camera.Size));
        Assert.Null(CityManager.instance.selectedItem);
    }

    [Scenario]
    public void Dragging_from_a_bubble_or_from_a_building_just_collected_only_pans()
    {
        using var game = Play.From(Saves.Midgame);
        var bubble = game.Wait(2).Building(HOUSE).Node.GetInChildren<Button>()!.Widget.ScreenRect.Center;
        var before = Camera.LookAtPoint;

        game.Drag(bubble, bubble + new Vector2(150, 0));
        Assert.True(Vector3.Distance(before, Camera.LookAtPoint) > 2);
        Assert.Empty(game.Sent("collectResources"));

        var quarry = game.Building(QUARRY);
        // The tap collects and the drag follows at once on the same building, which must neither
        // collect again nor be lifted.
        game.TapBuilding(quarry).DragBuilding(quarry, quarry.GetPositionX() - 3, quarry.GetPositionZ() + 3);
        Assert.Single(game.Sent("collectResources"));
        Assert.False(quarry.IsLifted);
        Assert.Empty(game.Sent("moveBuilding"));
    }

    [Scenario]
    public void The_wheel_zooms_towards_the_pointer_within_its_limits()
    {
        using var game = Play.From(Saves.NewPlayer);
        var aim = Camera.GroundAt(Meadow)!.Value;

        // Four steps bring the size from 29 down to 21, with the ground under the pointer staying
        // where it was.
        game.Wheel(Meadow, 4);
        Assert.Equal(21, Camera.Size, 0.01);
        AssertNear(aim, Camera.GroundAt(Meadow)!.Value);

        // The size may overshoot to as little as 7 while the wheel turns, but it must settle back
        // at 9.
        game.Wheel(Meadow, 40);
        Assert.InRange(Camera.Size, 7, 9);
        game.Wait(4);
        Assert.Equal(9, Camera.Size, 0.01);
    }

    [Scenario]
    public void The_view_stays_inside_the_bound_and_rests_where_the_bound_is_too_small()
    {
        using var game = Play.From(Saves.NewPlayer);
        var bound = CameraBoundScript.instance;

        game.LookAt(new Vector3(-500, 0, 900));
        // Screen y grows upwards here, so the bound's top left corner belongs at (0, 1920). Z is
        // cleared because only the place on the screen counts.
        AssertNear(
            new Vector3(0, 1920, 0),
            Camera.MainCamera.WorldToScreen(bound.CameraClampTopLeftPosition) with
            {
                Z = 0,
            },
            0.1f
        );

        // A bound of 5 by 5 is smaller than the view, so the camera rests on the ground's centre
        // instead of the point asked for.
        bound.UpdateBound(5, 5);
        game.LookAt(new Vector3(40, 0, 3)).Frames(3);
        AssertNear(GroundManager.instance.Center, Camera.LookAtPoint);
    }

    [Scenario]
    public void Zooming_far_out_leads_to_the_kingdom_each_time()
    {
        using var game = Play.From(Saves.NewPlayer);
        // The second round fails if the first leaves anything behind that stops the camera from
        // leading out again.
        for (var visit = 0; visit < 2; visit++)
        {
            game.Wheel(Meadow, -12).Wait(1);
            Assert.True(GameManager.Instance.isKingdomViewActive);
            Assert.False(GameManager.Instance.isCityViewActive);

            game.Tap("City").Wait(1).ShouldNotShow("transition_clouds");
            Assert.True(GameManager.Instance.isCityViewActive);
            Assert.Equal(29, Camera.Size);
        }
    }

    [Scenario]
    public void A_window_switches_the_camera_off_and_gives_the_same_view_back()
    {
        using var game = Play.From(Saves.NewPlayer);
        game.Wheel(Meadow, 5);
        // Zooming first makes this view differ from the default, so a camera that was merely reset
        // would be noticed.
        var view = (Camera.LookAtPoint, Camera.Size);

        UIWindow.Show(GameManager.Instance.uiWindows.boostsWindow);
        game.Wait(0.5);
        Assert.False(GameManager.Instance.isCityViewActive);

        game.Escape();
        Assert.True(GameManager.Instance.isCityViewActive);
        Assert.Equal(view, (Camera.LookAtPoint, Camera.Size));
    }

    private static void AssertNear(Vector3 expected, Vector3 actual, float slack = 0.01f) =>
        Assert.True(Vector3.Distance(expected, actual) < slack, $"{actual} is not {expected}");
}
