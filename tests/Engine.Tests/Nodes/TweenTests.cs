/*
 * Checks tweens, sequences and the animator by what they do to two fields: _value takes the
 * animated number and _calls counts callbacks. Tests with a running animation move the fake clock
 * by Frame or Frames from StageTest and then compare exact values. To makes linear tweens of one
 * second, so that half the time is half the way and the results can be worked out by hand.
 */
namespace Zund.Engine.Tests;

public class TweenTests : StageTest
{
    private float _value;
    private int _calls;

    [Fact]
    public void EveryEaseIsContinuousAtItsEnds() =>
        Assert.All(
            Enum.GetValues<Ease>(),
            ease => Assert.True(Math.Abs(ease.At(0.00001f)) < 0.01 && Math.Abs(ease.At(0.99999f) - 1) < 0.01)
        );

    [Fact]
    public void ASequenceRunsEveryStepOnceAlsoInOneLongFrame()
    {
        var sequence = Tween
            .Sequence()
            .Append(To(10))
            .InsertCallback(1, () => _calls++)
            .Append(To(30))
            .OnComplete(() => _calls++);
        // The second step reads its start only when it begins: 10 plus half of the way to 30 is
        // 20.
        Frame(1.5);
        Assert.Equal((20, 1), (_value, _calls));
        Frame(60);
        Assert.Equal((30, 2, true), (_value, _calls, sequence.IsKilled));
    }

    [Fact]
    public void AnEndlessSequenceRepeatsItsCallbacks()
    {
        Tween.Sequence().InsertCallback(0, () => _calls++).Append(To(10)).SetLoops(-1);
        // Loops begin at 0, 1, 2, 3 and 4 of these 4.5 seconds, which makes five calls, and half a
        // loop leaves 5.
        Frames(18, 0.25);
        Assert.Equal((5, 5), (_value, _calls));
    }

    [Fact]
    public void AYoyoComesBackAndAnIdKills()
    {
        To(10).SetLoops(-1, LoopType.Yoyo).SetDelay(1).SetId("bob");
        // One second is delay, one leads up to 10, and 0.75 of the way back leaves 2.5.
        Frame(2.75);
        Assert.Equal(2.5, _value);
        Tween.Kill("bob");
        Frame(0.5);
        Assert.Equal(2.5, _value);
    }

    [Fact]
    public void TweensOutliveHidingButNotTheirTarget()
    {
        var hidden = new Node("hidden", Stage.Root) { Active = false };
        var destroyed = new Node("destroyed", Stage.Root);
        hidden.PunchScale(Vector3.One, 0.5f).OnComplete(() => _calls++);
        destroyed.TweenScale(2, 0.5f).OnComplete(() => _calls += 10);
        destroyed.DestroyNow();
        // 0.6 seconds outlast both tweens, so a tween still running on the destroyed node would
        // have added 10.
        Frames(6, 0.1);
        Assert.Equal((Vector3.One, 1), (hidden.LocalScale, _calls));
    }

    [Fact]
    public void AnAnimatorScrubsPlaysOnAndFiresEachEventOnce()
    {
        var animator = Stage.Root.AddChild(Node.With<Animator>());
        animator.Add(new Clip("Open", 1, t => _value = t) { Events = [(0.6f, () => _calls++)], Next = "Idle" });
        animator.Add(new Clip("Idle", 1, _ => { }) { Loops = true });
        animator.Speed = 0;
        animator.Play("Open", 0.5f);
        Frame(1);
        Assert.Equal((0.5f, 0), (_value, _calls));
        animator.Speed = 1;
        // From 0.5 on, 0.8 seconds pass the event at 0.6 and the end at 1, where "Open" is sampled
        // once more before "Idle" takes over.
        Frames(4, 0.2);
        Assert.Equal((1, 1, "Idle"), (_value, _calls, animator.Current?.Name));
    }

    private Tween To(float end) => Tween.To(() => _value, value => _value = value, end, 1).SetEase(Ease.Linear);
}
