/*
 * Checks how a StateMachine moves between states: by finished actions, by events and by being
 * shown again. States are declared first, and the machine starts in the first of them when it
 * joins the stage. _trail records which Note actions have run.
 */
using static Zund.Engine.Script;

namespace Zund.Engine.Tests;

public class StateMachineTests : StageTest
{
    private readonly StateMachine _graph = Node.With<StateMachine>();
    private readonly List<string> _trail = [];

    private string? State => _graph.Current?.Name;

    [Fact]
    public void StepsFollowEachOtherOnceAllTheirActionsHaveFinished()
    {
        var isReady = false;
        _graph.Step("First", Note("first"));
        // Actions run side by side: "second" is noted while Until still waits, but the step ends
        // only when all three are done.
        _graph.Step("Second", After(1), Until(() => isReady), Note("second"));
        _graph.State("Last", Note("last"));
        Stage.Root.AddChild(_graph);
        Frame(2);
        Assert.Equal(["first", "second"], _trail);
        isReady = true;
        Frame();
        Frame();
        Assert.Equal(["first", "second", "last"], _trail);
    }

    [Fact]
    public void AnEventLeavesOutLaterActionsAndAStatesOwnTransitionGoesFirst()
    {
        // An event without a transition changes nothing, so the second If still runs. "Go" then
        // leaves at once, before Note, and prefers the step's own target to the global one.
        _graph.Step("Ask", If(() => true, "Nobody Listens"), If(() => true, "Go"), Note("skipped")).On("Go", "Own");
        _graph.State("Next");
        _graph.State("Own");
        _graph.State("Global");
        _graph.Always("Go", "Global");
        Stage.Root.AddChild(_graph);
        Assert.Equal("Own", State);
        Assert.Empty(_trail);
        // "Own" has no transition for "Go", so the global one applies.
        _graph.Send("Go");
        Assert.Equal("Global", State);
    }

    [Theory]
    [InlineData(true, "Start")]
    [InlineData(false, "Later")]
    public void AMachineShownAgainRestartsOnlyIfItIsMeantTo(bool restarts, string expected)
    {
        var sign = new Node("Sign") { Active = false };
        _graph.RestartOnEnable = restarts;
        _graph.State("Start");
        // The sign is visible only while this state lasts, so a restart at "Start" leaves it
        // hidden.
        _graph.State("Later", Showing(sign));
        Stage.Root.AddChild(_graph).SetState("Later");
        _graph.SetActive(false);
        _graph.SetActive(true);
        Assert.Equal((expected, !restarts), (State, sign.Active));
    }

    private StateAction Note(string text) => Do(() => _trail.Add(text));
}
