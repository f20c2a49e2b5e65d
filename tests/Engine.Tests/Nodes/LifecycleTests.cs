/*
 * Checks the order in which nodes and components hear of their life: activation, frames,
 * destruction, scene changes and pooling. Probes write each hook into the shared list _heard, and
 * Heard returns it as one line and empties it, so each assertion sees only what happened since the
 * last call. Frames run only when a test asks for them.
 */
namespace Zund.Engine.Tests;

public class LifecycleTests : StageTest
{
    private readonly List<string> _heard = [];

    [Fact]
    public void HooksRunInOrderFromTheFirstActivation()
    {
        var node = Probed("a");
        // Outside the stage not even OnCreated runs.
        Assert.Equal("", Heard());
        node.SetParent(Stage.Root);
        Assert.Equal("a.created a.enabled", Heard());
        Frame();
        Assert.Equal("a.started a.update a.late", Heard());

        node.SetActive(false);
        node.SetActive(true);
        // Destroy only marks the node. It still gets its update in the coming frame and is gone at
        // the end of it.
        node.Destroy();
        Assert.True(node.IsAlive());
        Frame();
        // No second "started": that hook belongs to the first activation only.
        Assert.Equal("a.disabled a.enabled a.update a.late a.disabled a.destroyed", Heard());
        Assert.False(node.IsAlive());
    }

    [Fact]
    public void HidingAParentSilencesItsChildren()
    {
        var parent = new Node("parent", Stage.Root);
        var child = parent.AddChild(Probed("child"));
        // Throws away the hooks of the setup.
        Heard();
        parent.SetActive(false);
        Frame();
        Assert.Equal("child.disabled", Heard());
        // The child keeps its own flag, so it comes back when the parent is shown again.
        Assert.True(child is { Active: true, ActiveInHierarchy: false });
    }

    [Fact]
    public void WhatIsDestroyedCanStillBeCleared()
    {
        var list = new Node("list", Stage.Root);
        var row = list.AddChild(new Node("row"));
        list.DestroyNow();

        // Clearing a list that is already gone must do nothing rather than throw.
        list.DestroyChildren();

        Assert.Equal((0, null), (list.ChildCount, row.Parent));
    }

    [Fact]
    public void AFailingHookIsLoggedAndTheFrameGoesOn()
    {
        // Added before the probe, so an exception that broke off the frame would keep the probe
        // from its update.
        Stage.Root.AddChild(Node.With<Faulty>());
        Stage.Root.AddChild(Probed("a"));
        Frame();
        Assert.Contains("a.update", Heard());
        Assert.IsType<InvalidOperationException>(Assert.Single(Logged).Exception);
    }

    [Fact]
    public void AHeldSceneReplacesTheOldOneOnlyWhenReleased()
    {
        var start = Scenes.Load("Start", _ => { }).Scene;
        Frames(2);
        var survivor = new Node("survivor", Stage.Persistent);
        var main = Scenes.Load("Main", scene => scene.AddChild(Probed("main")));
        var city = Scenes.Load("City", scene => scene.AddChild(Probed("city")), additive: true);
        // Holding one load holds those behind it too: the additive city stops at the same
        // progress, and no node of either scene is created yet.
        main.AllowActivation = false;
        Frames(5);
        Assert.Equal(("", SceneLoad.HeldProgress, true), (Heard(), city.Progress, start.IsAlive()));

        main.AllowActivation = true;
        Frame();
        // Only the beginning is compared, as the same frame may add further hooks after these.
        Assert.StartsWith("main.created main.enabled city.created", Heard());
        // The old scene goes with the change, but what hangs under Stage.Persistent stays.
        Assert.Equal((false, true, true), (start.IsAlive(), survivor.IsAlive(), city.IsDone));
    }

    [Fact]
    public void APoolHandsOutItsSpareActive()
    {
        var pool = Pool.Named("City");
        var first = pool.Spawn("probe", () => Probed("a"), Stage.Root);
        pool.Despawn(first);
        // The factory for "b" is not called. The spare comes back enabled but not created a second
        // time.
        Assert.Same(first, pool.Spawn("probe", () => Probed("b"), Stage.Root));
        Assert.Equal("a.created a.enabled a.disabled a.enabled", Heard());
    }

    private Node Probed(string name) => new Node(name).Add(new Probe(name, _heard)).Node;

    private string Heard()
    {
        var heard = string.Join(' ', _heard);
        _heard.Clear();
        return heard;
    }

    private sealed class Faulty : Component
    {
        protected override void OnUpdate() => throw new InvalidOperationException();
    }

    private sealed class Probe(string name, List<string> heard) : Component
    {
        protected override void OnCreated() => heard.Add($"{name}.created");

        protected override void OnEnabled() => heard.Add($"{name}.enabled");

        protected override void OnStarted() => heard.Add($"{name}.started");

        protected override void OnUpdate() => heard.Add($"{name}.update");

        protected override void OnLateUpdate() => heard.Add($"{name}.late");

        protected override void OnDisabled() => heard.Add($"{name}.disabled");

        protected override void OnDestroyed() => heard.Add($"{name}.destroyed");
    }
}
