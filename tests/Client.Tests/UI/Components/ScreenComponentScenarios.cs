/*
 * Runs screens and window components inside a started game and judges them by what the player
 * would see. Three small screen classes share one card, so a single scenario can show it, look for
 * its text, tap Back and check that the screen manager has let go. The other two scenarios attach
 * a component to a window or a button and check its effect on the HUD or on the window that opens.
 */
using ScreenMgr;

namespace Zund.Client.Tests.UI;

/// <summary>The screen kinds and window components that no screen of the game uses, and that need the game around them.</summary>
public class ScreenComponentScenarios
{
    private static GameManager Manager => GameManager.Instance;

    [Scenarios]
    [InlineData(nameof(Popup))]
    [InlineData(nameof(TweenedScreen))]
    [InlineData(nameof(AnimatorScreen))]
    public void AScreenOfEachKindComesAndGoesTwice(string kind)
    {
        using var game = Play.From(Saves.NewPlayer);
        var screens = Manager.ScreenManager;
        BaseScreen screen = kind switch
        {
            nameof(Popup) => new Bouncing { Message = "Hail" },
            nameof(TweenedScreen) => new Scattered(),
            _ => new Animated(),
        };
        // Initialize hands the screen its manager before the node joins the tree, and only then
        // can Show be asked for it.
        new Node(kind).Add(screen).Initialize(screens, isCopy: false);
        screens.Node.AddChild(screen);

        // The second round reuses the same instance, so anything the first exit left behind, such
        // as zero opacity or a stuck transition, would make it fail.
        for (var round = 0; round < 2; round++)
        {
            screens.Show(screen);
            // 0.2 seconds falls inside the entrance; the further 1.5 seconds let it finish before
            // Back is tapped.
            game.Wait(0.2);
            Assert.True(screen.IsTransitioning);
            game.Wait(1.5).ShouldShow("Hail").Tap("Back").Wait(1);
            Assert.Equal((false, null), (screen.Node.Active, screens.Current));
        }
        game.ShouldRecover();
    }

    [Scenario]
    public void AWindowCanFadeTheHudOutWhileItShows()
    {
        using var game = Play.From(Saves.NewPlayer);
        var hud = UIManager.Instance.CanvasGroup;

        // The component goes onto a window that is still hidden, so it is already in place when
        // Show opens it.
        UIWindow.Show(Manager.uiLayers.Windows.AddHidden("Some window").Add<HideUnityUI>());
        game.Wait(1);
        Assert.Equal((0, false), (hud.Alpha, hud.Interactable));

        game.Escape();
        Assert.Equal((1, true), (hud.Alpha, hud.Interactable));
    }

    [Scenario]
    public void AButtonCanChooseTheResourceWindowsTab()
    {
        using var game = Play.From(Saves.Midgame);
        // The window is looked up inside the lambda, when the tap comes, not while the button is
        // built.
        var button = Theme.Button("Use").Named("To Silver").Opens(() => Manager.uiWindows.resourcesItemsQuantity);
        button.Node.Add(new SetResourcesItemsResourceType(SetResourcesItemsResourceType.ResourceType.Silver));

        game.Show(button).Tap("To Silver");

        game.ShouldShow(Localization.Get("ItemsResourcesHowManyItems", ("RESOURCE_NAME", "Silver")));
    }

    private static Node Card(Label text) =>
        Ui.Column(text, Ui.Button(Theme.Icon("icon_back")).Node.Add<UIBackButton>().Named("Back"))
            .Align(Align.Center)
            .Opacity(1);

    private sealed class Bouncing : Popup
    {
        protected override Node Build() => Card(textMessage = Theme.Body());
    }

    private sealed class Scattered : TweenedScreen
    {
        protected override Node Build() => Card(Theme.Body(text: "Hail"));
    }

    private sealed class Animated : AnimatorScreen
    {
        /// <summary>
        /// Require needs the Animator to exist already, which is why Build adds it to the node
        /// first.
        /// </summary>
        protected override Animator animator => Node.Require<Animator>();

        protected override Node Build()
        {
            Node.Add<Animator>()
                .Add(new Clip("In", 0.5f, time => Content.Opacity(time)))
                .Add(new Clip("Out", 0.5f, time => Content.Opacity(1 - time)));
            return Card(Theme.Body(text: "Hail"));
        }
    }
}
