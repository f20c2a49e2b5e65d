/*
 * Checks when routines, repeats and observables advance, and what ends them. Most tests count
 * steps in _step: Steps counts once before each wait and once at the end, so its total tells how
 * far a routine has come. Host runs an action given by the test inside its next update.
 */
using System.Collections;
using R3;

namespace Zund.Engine.Tests;

public class RoutineTests : StageTest
{
    private readonly Host _host;
    private int _step;

    public RoutineTests() => _host = Stage.Root.AddChild(Node.With<Host>());

    [Fact]
    public void StepsFollowTheirWaitsAndNest()
    {
        // Starting runs to the first wait, which makes 1. The frame adds the second outer step,
        // both inner ones and the third outer one, 5 in all. The last comes after 0.9 + 0.2
        // seconds, past the wait of 1.
        var routine = _host.StartRoutine(Steps(null, Steps(Wait.EndOfFrame), Wait.Seconds(1)));
        Assert.Equal(1, _step);
        Frame();
        Assert.Equal(5, _step);
        Frame(0.9);
        Assert.False(routine.IsDone);
        Frame(0.2);
        Assert.Equal((6, true), (_step, routine.IsDone));
    }

    [Fact]
    public void ARoutineStartedInAnUpdateWaitsForTheNextFrame()
    {
        // The brackets matter: a bare null would be taken for the whole array, and the loop in
        // Steps would throw.
        _host.Once = () => _host.StartRoutine(Steps([null]));
        Frame();
        Assert.Equal(1, _step);
        Frame();
        Assert.Equal(2, _step);
    }

    [Fact]
    public void RoutinesEndByNameOrWithTheirNodeAndDoNotStartOnAHiddenOne()
    {
        var named = _host.StartRoutine(Steps([null]), "named");
        var other = _host.StartRoutine(Steps([null]));
        _host.StopRoutine("named");
        Assert.Equal((true, false), (named.IsDone, other.IsDone));

        _host.SetActive(false);
        _host.StartRoutine(Steps([null]));
        _host.SetActive(true);
        Frames(2);
        // The two first steps only. Hiding ended the second routine, and the one started while
        // hidden never took a step.
        Assert.Equal(2, _step);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AStoppedRoutineLeavesItsFinallyBlocks(bool fromWithin)
    {
        var left = new List<string>();
        _host.StartRoutine(Guarded("outer", Guarded("inner", null)));
        if (!fromWithin)
            _host.Once = () => _host.SetActive(false);
        Frame();
        Assert.Equal(["inner", "outer"], left);

        IEnumerator Guarded(string name, object? wait)
        {
            try
            {
                yield return wait;
                // The routine is still running when it hides its host, so its finally blocks can
                // run only after it has reached the next yield.
                if (fromWithin)
                    _host.SetActive(false);
                yield return null;
            }
            finally
            {
                left.Add(name);
            }
        }
    }

    [Fact]
    public void APauseStopsGameTimeButNotRealTime()
    {
        var game = _host.StartRoutine(Steps(Wait.Seconds(5)));
        var real = _host.StartRoutine(Steps(Wait.RealSeconds(5)));
        Stage.SetPaused(true);
        Frame(60);
        Stage.SetPaused(false);
        Frame();
        Assert.Equal((false, true), (game.IsDone, real.IsDone));
    }

    [Fact]
    public void RepeatsStackAndCancelTogether()
    {
        _host.Repeat(Count, 0.001, 1);
        _host.Repeat(Count, 0.001, 1);
        // Each repeat is due at 0.001 and 1.001, so the frames at 0.5 and 1.5 count once each: two
        // ticks for each of two repeats.
        Frames(3, 0.5);
        Assert.Equal(4, _step);
        _host.CancelInvoke(Count);
        Frames(3, 1);
        Assert.Equal(4, _step);
    }

    [Fact]
    public void ObservablesTickInFramesAndStopWithTheComponent()
    {
        _host.WhileEnabled(Observable.Interval(TimeSpan.FromSeconds(1)).Subscribe(_ => Count()));
        // Moving the clock alone does not tick. Only frames do.
        Time.Advance(TimeSpan.FromSeconds(1));
        Assert.Equal(0, _step);
        Frames(2, 1);
        _host.SetActive(false);
        Frames(2, 1);
        Assert.Equal(2, _step);
    }

    private void Count() => _step++;

    private IEnumerator Steps(params object?[] waits)
    {
        foreach (var wait in waits)
        {
            Count();
            yield return wait;
        }
        Count();
    }

    private sealed class Host : Component
    {
        public Action? Once { get; set; }

        protected override void OnUpdate()
        {
            Once?.Invoke();
            // Cleared after the call, so an action that sets Once again from within would lose the
            // new one.
            Once = null;
        }
    }
}
