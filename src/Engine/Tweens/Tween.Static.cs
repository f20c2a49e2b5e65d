/*
 * Creates tweens and steps the ones that run by themselves. The constructor puts each new tween
 * into Running; Advance steps that list and then drops the killed tweens and the nested ones,
 * which their sequence drives. Kill and Matching search the same list.
 */
namespace Zund.Engine;

public abstract partial class Tween
{
    private static readonly List<Tween> Running = [];

    public static ValueTween<float> To(Func<float> get, Action<float> set, float end, float duration) =>
        new(get, set, end, duration, float.Lerp);

    public static ValueTween<Vector2> To(Func<Vector2> get, Action<Vector2> set, Vector2 end, float duration) =>
        new(get, set, end, duration, Vector2.Lerp);

    public static ValueTween<Vector3> To(Func<Vector3> get, Action<Vector3> set, Vector3 end, float duration) =>
        new(get, set, end, duration, Vector3.Lerp);

    /// <summary>Counts in whole numbers and ends exactly on <paramref name="end"/>.</summary>
    public static ValueTween<long> Count(Func<long> get, Action<long> set, long end, float duration) =>
        new(get, set, end, duration, (from, to, t) => t >= 1 ? to : from + (long)Math.Round((to - from) * (double)t));

    /// <summary>Calls with the progress from 0 to 1, linear unless an ease is set.</summary>
    public static Tween Over(float duration, Action<float> apply) =>
        To(() => 0, apply, 1, duration).SetEase(Ease.Linear);

    /// <summary>
    /// An empty sequence as long as the delay; with a delay of 0 the action runs on the first step,
    /// not at once.
    /// </summary>
    public static Tween After(float delay, Action action) => Sequence().AppendInterval(delay).OnComplete(action);

    public static Sequence Sequence() => new();

    /// <summary>Kills every tween with that id or target node.</summary>
    public static void Kill(object idOrTarget, bool complete = false) =>
        Matching(idOrTarget).ForEach(tween => tween.Kill(complete));

    /// <summary>
    /// Ids are compared with Equals, targets by reference. The result is a new list, so callbacks
    /// run by Kill may start tweens while it is being walked.
    /// </summary>
    public static List<Tween> Matching(object idOrTarget) =>
        Running.FindAll(tween =>
            !tween.IsKilled && !tween.IsNested && (idOrTarget.Equals(tween.Id) || idOrTarget == tween.Target)
        );

    /// <summary>
    /// Only empties the list: the tweens are not marked as killed and their OnKill does not run.
    /// </summary>
    internal static void KillAll() => Running.Clear();

    internal static void Advance(float seconds)
    {
        // With the count fixed, tweens started by a callback wait for the next frame. Killed ones
        // are removed only after the loop, so the indices hold.
        for (int i = 0, count = Running.Count; i < count; i++)
            if (!Running[i].IsNested)
                Running[i].StepGuarded(seconds);
        Running.RemoveAll(static tween => tween.IsKilled || tween.IsNested);
    }

    /// <summary>
    /// A tween that throws is logged and killed, and the rest of the list still gets its step.
    /// </summary>
    private void StepGuarded(float seconds)
    {
        try
        {
            Step(seconds);
        }
        catch (Exception error)
        {
            Log.Error(error, "A tween failed");
            Kill();
        }
    }
}
