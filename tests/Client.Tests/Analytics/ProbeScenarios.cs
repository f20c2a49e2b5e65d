/*
 * Tries out the developers' probes on an otherwise blank game. The scenarios add them to nodes,
 * click or wait, and read the effect from the log, the widget, the language or the camera. The key
 * generator is checked without a game.
 */
using tovo.Metrics;

namespace Zund.Client.Tests.Analytics;

/// <summary>The probes are on no node of the game: a developer adds one while he hunts a fault.</summary>
public class ProbeScenarios
{
    [Scenario]
    public void TheWidgetProbesReportAndAct()
    {
        using var game = Play.Blank();
        var (button, slider) = (Theme.Button("Cancel"), Theme.Slider());
        button.Node.Add<TestCollider>();
        game.Show(button.Node).Tap(button.Node);
        button.Node.Add<Test>().OnHrefClicked("there");
        slider.Node.Add(new testBug(slider)).testSlider();

        Assert.Contains(game.Logged, line => line.Contains("Hit the collider: " + button.Node.Name));
        Assert.Contains(game.Logged, line => line.Contains("Href clicked: there"));
        Assert.Equal(1, slider.Fraction);

        button.Node.Add<TestLocalization>();
        // The probe switches the language by itself as time passes: changed after 3.5 seconds,
        // back to English after 6.5.
        game.Wait(3.5);
        Assert.NotEqual(Localization.English, Localization.Language);
        game.Wait(3);
        Assert.Equal(Localization.English, Localization.Language);
    }

    [Scenario]
    public void TheCameraProbeZoomsOntoWhatIsClickedAndBack()
    {
        using var game = Play.Blank();
        var camera = new Node("Camera", Stage.Root).Add(new Camera { Orthographic = true, OrthographicSize = 10 });
        camera.Node.Add<ZoomCameraTest>();
        // With its centre at x = 1 and a width of 4, the box spans -1 to 3 and so lies under the
        // middle of the screen.
        new Node("Box", Stage.Root) { Position = new(1, 0, 20) }.Add(new BoxCollider { Size = new(4, 4, 1) });

        game.Frames(2).TapAt(Screen.Size / 2);
        // The camera takes over the box's x and narrows from 10 to 2; Escape restores both.
        Assert.Equal((1, 2), (camera.Node.Position.X, camera.OrthographicSize));
        game.Escape();
        Assert.Equal((0, 10), (camera.Node.Position.X, camera.OrthographicSize));
    }

    [Fact]
    public void AKeyFollowsTheContentsOfItsObject()
    {
        // Two separate but equal tuples must give one key. An object no key can be made from gives
        // null.
        Assert.Equal(MD5HashGenerator.GenerateKey((1, "a")), MD5HashGenerator.GenerateKey((1, "a")));
        Assert.NotEqual(MD5HashGenerator.GenerateKey((1, "a")), MD5HashGenerator.GenerateKey((2, "a")));
        Assert.Null(MD5HashGenerator.GenerateKey(typeof(int)));
    }
}
