/*
 * Checks components that answer taps, drags, activation or the chosen store, one delegate for each
 * component name. Most checks lay out a few boxes, drive them through the simulated player and
 * compare the nodes' state or a recorded list of events. Boxes are found by name when tapped, so
 * those that need telling apart get names of their own. The order of steps matters within a check,
 * since later expectations build on the state that earlier taps left.
 */
namespace Zund.Client.Tests.UI;

public partial class SmallComponentTests
{
    private static Dictionary<string, Action<Play>> ControlChecks() =>
        new()
        {
            [nameof(AutoClicker)] = game =>
            {
                List<string> clicks = [];
                var (main, modal, loading) = (
                    Clickable("main", Align.Top),
                    Clickable("modal", Align.Bottom),
                    new Node()
                );
                var modals = Ui.Stack(modal.Hidden());
                // While the loading node is active nothing is clicked, even over 2.5 seconds. Once
                // it is off, one second brings one click on main. With the modal showing, two
                // seconds bring two clicks there and none on main, so an open modal takes
                // precedence.
                game.Show(Ui.Stack(main, modals).Add(new AutoClicker(main, new Node(), modals, loading))).Wait(2.5);
                loading.SetActive(false);
                game.Wait(1);
                modal.SetActive(true);
                game.Wait(2);
                Assert.Equal(["main", "modal", "modal"], clicks);

                Node Clickable(string name, Align at) => Box(name).Anchor(at).OnClick(() => clicks.Add(name));
            },
            [nameof(TouchHandler)] = game =>
            {
                var handler = OnStage().Add<TouchHandler>();
                // A drag of 8 units is added to the moved distance but does not yet count as a
                // move; the one of 16 below does. The threshold therefore lies between the two,
                // and a finger that trembles during a tap stays a tap.
                game.DragAndHold(new Vector2(500, 500), new Vector2(508, 500));
                Assert.Equal(
                    (false, new Vector2(8, 0)),
                    (TouchHandler.moveIsHappening, handler.MovedSinceLastTerrainCheckUpdate)
                );
                game.Release().DragAndHold(new Vector2(500, 500), new Vector2(500, 516));
                Assert.True(TouchHandler.moveIsHappening);
                // moveIsHappening is static and outlives this handler, so it matters that a
                // release clears it.
                game.Release();
                Assert.False(TouchHandler.moveIsHappening);
            },
            [nameof(UIButtonComponent)] = game =>
            {
                var target = OnStage().Add<Spin>();
                var actions = Enum.GetValues<UIButtonComponent.Action>();
                game.Show(
                    Ui.Column()
                        .With(actions.Select(action => Box($"{action}").Add(new UIButtonComponent(target, action))))
                );
                // Disabling twice shows that Disable is no toggle: it goes off, stays off, Toggle
                // turns it on, Enable keeps it on, and the last Toggle turns it off.
                string[] taps = ["Disable", "Disable", "Toggle", "Enable", "Toggle"];
                // ToList makes each tap happen once and in order before the comparison, because
                // Select by itself is lazy and would tap again whenever it was enumerated.
                Assert.Equal([false, false, true, true, false], taps.Select(EnabledAfter).ToList());

                bool EnabledAfter(string tap)
                {
                    game.Tap(tap);
                    return target.Enabled;
                }
            },
            [nameof(UIToggleTextColor)] = game =>
            {
                var (toggle, label) = (Theme.Switch(), Theme.Body());
                // The first colour is for the switch when off and the second for when it is on, as
                // the two taps below show.
                toggle.Node.Add(new UIToggleTextColor(label, Palette.Faded, Palette.Good));
                game.Show(Ui.Column(toggle, label)).Tap("Switch");
                Assert.Equal(Palette.Good, label.Color);
                game.Tap("Switch");
                Assert.Equal(Palette.Faded, label.Color);
            },
            [nameof(OpenUrlButton)] = game =>
            {
                game.Show(Theme.LinkButton("MaintenanceNews", "https://news.example")).Tap("MaintenanceNews");
                Assert.Equal(["https://news.example"], game.Browser.Opened);
            },
            [nameof(OSContainerActiveState)] = game =>
            {
                // The store is set before the boxes are shown, since they decide by it whether to
                // stay active. The second box bars a different store and so is unaffected.
                IAPSettings.Instance.DeployStore = IAPStoreManager.Stores.NAVER;
                var barred = Box().Add(new OSContainerActiveState { NAVER = false }).Node;
                var allowed = Box().Add(new OSContainerActiveState { GooglePlay = false }).Node;
                game.Show(Ui.Column(barred, allowed));
                Assert.Equal((false, true), (barred.Active, allowed.Active));
            },
            [nameof(OSSpriteSwitcher)] = game =>
                game.Show(Theme.Icon("icon_coin").Node.Add(new OSSpriteSwitcher("icon_gift"))).ShouldShow("icon_gift"),
            [nameof(UINotifyArrow)] = game =>
            {
                var arrow = Box().Add<UINotifyArrow>().Node;
                game.Show(arrow).Tap("Box");
                // The arrow is still active right after the tap and goes only within the following
                // second.
                Assert.True(arrow.Active);
                game.Wait(1);
                Assert.False(arrow.Active);
                arrow.SetActive(true);
                // A reused arrow must come back opaque, whatever alpha it had when it vanished.
                Assert.Equal(1, arrow.Require<Panel>().Alpha);
            },
            [nameof(UICloseButton)] = game =>
            {
                var (hidden, destroyed) = (Box(), Box());
                var destroyer = Box("Destroy").Add(new UICloseButton { view = destroyed, destroyOnClose = true });
                game.Show(Ui.Column(Theme.HideButton(hidden), destroyer, hidden, destroyed))
                    .Tap("Close")
                    .Tap("Destroy");
                // Both views are gone from sight, but the hidden one is still alive and can be
                // shown again, while destroyOnClose ends the other for good.
                Assert.Equal((false, true, false), (hidden.Active, hidden.IsAlive(), destroyed.IsAlive()));
            },
            [nameof(UnityUIWindowButton)] = game =>
            {
                var (barred, free) = (Box().Add<UnityUIWindowButton>().Node, Box().Add<UnityUIWindowButton>().Node);
                // The barred window comes first, while nothing else is current, so a null result
                // can only mean that the marker on its parent kept it from registering.
                game.Show(Ui.Stack(barred).Clip().Add<NotAnActiveWindow>());
                Assert.Null(UIWindow.current);
                game.Show(Ui.Stack(free).Clip());
                Assert.Same(free, UIWindow.current);
            },
            [nameof(Unity_BlockCollider)] = game =>
            {
                var cover = new Node("Cover").Add<Unity_BlockCollider>().Node;
                // The box below takes clicks itself; the cover comes later in the stack and so
                // lies above it and must be hit first.
                game.Show(Ui.Stack(Box().OnClick(() => { }), cover));
                Assert.Same(cover, HitTest.At(Screen.Rect.Center));
            },
        };
}
