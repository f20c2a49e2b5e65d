/*
 * Checks components that change over time or set colour and drawing order, one delegate for each
 * component name. A check builds what it needs on the stage or shows it through the game, moves
 * simulated time on by frames or seconds, and compares the result with exact values or a narrow
 * range. The table is merged with the other tables of the class, and a theory runs each entry by
 * its key in a blank game of its own.
 */
namespace Zund.Client.Tests.UI;

public partial class SmallComponentTests
{
    /// <summary>
    /// Keys must differ. A key repeated in this initializer would silently replace the earlier
    /// check, while one repeated in another table makes the merged dictionary throw when it is
    /// built.
    /// </summary>
    private static Dictionary<string, Action<Play>> AnimationChecks() =>
        new()
        {
            [nameof(AnimateFloatHelper)] = game =>
            {
                List<float> heard = [];
                var helper = OnStage().Add<AnimateFloatHelper>();
                helper.onValueChanged.Add(heard.Add);
                // Three frames at the starting value give one call with 0, and three more after
                // the change give one call with 2. The listener hears the first value and then
                // changes, not frames.
                game.Frames(3);
                helper.value = 2;
                game.Frames(3);
                Assert.Equal([0, 2], heard);
            },
            [nameof(AnimatorStateMachineHelper)] = game =>
            {
                List<string> heard = [];
                var node = OnStage();
                // Clip a lasts one second and leads into b, which lasts another. At 0.5 seconds b
                // has not begun; by 2.5 it has begun and ended, so both callbacks have run. The
                // helper and the listener find each other by the shared key "door".
                var animator = node.Add<Animator>().Add(new Clip("a", 1, _ => { }) { Next = "b" });
                animator.Add(new Clip("b", 1, _ => { }));
                node.Add(new AnimatorStateMachineHelper("b", "door"));
                node.Add<AnimatorStateMachineListener>()
                    .listeners.Add(new("door", () => heard.Add("in"), () => heard.Add("out")));
                animator.Play("a");
                game.Wait(0.5);
                Assert.Empty(heard);
                game.Wait(2);
                Assert.Equal(["in", "out"], heard);
            },
            [nameof(Bezier)] = _ =>
            {
                var (from, to, through) = (Vector3.Zero, new Vector3(4, 0, 0), new Vector3(2, 3, 0));
                // Control picks the point that makes the curve pass through the given point at its
                // middle. Here that is (2, 6, 0): a quarter of each end plus half the control
                // gives (2, 3, 0).
                Assert.Equal(through, Bezier.Curve(from, Bezier.Control(from, to, through), to, 0.5f));
                // The middle of a quadratic curve is 0.25 * 0 + 0.5 * 8 + 0.25 * 4 = 5.
                Assert.Equal(5, Bezier.Curve(0, 8, 4, 0.5f));
            },
            [nameof(ParticleSystemOrder)] = game =>
            {
                var particles = OnStage().Add<Particles>();
                particles.Node.Add<ParticleSystemOrder>();
                game.Frames();
                Assert.Equal(3000, particles.Order);
            },
            [nameof(RollingRock)] = game =>
            {
                var rock = OnStage().Add(new RollingRock { rollTorque = 2 }).Node;
                game.Frames(30);
                Assert.InRange(rock.LocalEulerAngles.Z, 55, 62);
            },
            [nameof(RotateGlowScript)] = game =>
            {
                var rays = Theme.Rays().Node;
                game.Show(rays);
                var before = rays.LocalEulerAngles.Z;
                game.Frames(30);
                // The angle falls and may wrap below zero. Going from 5 to 355 gives 5 - 355 + 360
                // = 10, the same as a turn without a wrap.
                Assert.Equal(10, (before - rays.LocalEulerAngles.Z + 360) % 360, 0.1f);
            },
            [nameof(SetAlphaToChildrenGraphic)] = game =>
            {
                var fader = Ui.Stack(Ui.Box(Color.White)).Add<SetAlphaToChildrenGraphic>();
                game.Show(fader);
                fader.Alpha = 0.5f;
                Assert.Equal(0.5f, fader.Node.Require<Panel>().Alpha);
            },
            [nameof(SetAlphaToChildrenSPR)] = game =>
            {
                var node = OnStage();
                var (kept, lost) = (new Node("Kept", node).Add<Quad>(), new Node("Lost", node).Add<Quad>());
                var fader = node.Add<SetAlphaToChildrenSPR>();
                // The child goes after the fader has been added, so setting Alpha has to cope with
                // a destroyed child and still reach the one that is left.
                lost.Node.Destroy();
                game.Frames();
                fader.Alpha = 0.5f;
                Assert.Equal(Color.White.WithAlpha(0.5f), kept.Color);
            },
            [nameof(TweenOnY)] = game =>
            {
                var box = Box().Offset(0, -10).Add(new TweenOnY(30, 1)).Node;
                game.Show(box).Frames(29);
                // The box climbs from its offset of -10 to about 30 by frame 29. After 74 frames
                // it is near 10, the midpoint of that swing, so it does not simply stop at the
                // top.
                Assert.Equal(30, box.Widget.Offset.Y, 1f);
                game.Frames(45);
                Assert.Equal(10, box.Widget.Offset.Y, 5f);
                // Hiding the box in mid swing must restore the exact starting offset, or it would
                // drift a little further each time it was shown.
                box.SetActive(false);
                Assert.Equal(-10, box.Widget.Offset.Y);
            },
            [nameof(SimpleTimer)] = game =>
            {
                var (timer, ticks) = (new SimpleTimer(OnStage().Add<Panel>()), 0);
                timer.Elapsed += () => ticks++;
                timer.Start();
                game.Wait(2.5);
                timer.Stop();
                game.Wait(2);
                // Three ticks within 2.5 seconds mean the first comes at the start and not a full
                // second later. The two seconds after Stop add none.
                Assert.Equal((3, 3), (timer.Seconds, ticks));
            },
            [nameof(SetSortingLayer)] = game =>
            {
                var (left, chosen) = (OnStage().Add<Quad>(), OnStage().Add<Quad>());
                left.Node.Add(new SetSortingLayer(4, 5));
                // SetLayer is called before the first frame, and its values must win over those
                // given to the constructor.
                chosen.Node.Add(new SetSortingLayer(4, 5)).SetLayer(7, 8);
                game.Frames();
                Assert.Equal((4, 5, 7, 8), (left.SortingLayer, left.Order, chosen.SortingLayer, chosen.Order));
            },
            [nameof(SetSortingLayerCanvas)] = game =>
            {
                var box = Box().SortAt(0).Add(new SetSortingLayerCanvas(SortingOrder.Modals, 3));
                game.Show(box);
                Assert.Equal(SortingOrder.Modals + 3, box.Get<Canvas>()!.Order);
            },
            [nameof(DynamicAtlases)] = _ =>
                Assert.Equal(
                    [null, "Hero1", "HeroLevelUpAtlas", "BuildingScaffold", "ReportCards", "Banners"],
                    Enum.GetValues<DynamicAtlases.Type>()
                        .Select(type => DynamicAtlases.GetDynamicAtlas(type)?.Reference)
                ),
        };
}
