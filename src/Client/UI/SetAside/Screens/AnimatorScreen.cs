/*
 * Plays one clip for a screen's entrance and another for its exit, and tells BaseScreen when each
 * has run its length. Both go through Play, whose routine runs on the screen manager.
 */
namespace ScreenMgr;

/// <summary>A screen that comes and goes with two clips of its animator.</summary>
public abstract class AnimatorScreen : BaseScreen
{
    private Routine? _playing;

    protected abstract Animator animator { get; }
    protected virtual string animationIn => "In";
    protected virtual string animationOut => "Out";

    protected override void OnAnimationIn() => Play(animationIn, OnAnimationInEnd);

    protected override void OnAnimationOut() => Play(animationOut, OnAnimationOutEnd);

    private void Play(string clip, Action end)
    {
        // Stopping the earlier routine also drops its end callback, so an interrupted entrance
        // never reports its end.
        _playing?.Stop();
        _playing = screenManager.StartRoutine(Playing(clip, end));
    }

    private IEnumerator Playing(string clip, Action end)
    {
        animator.Play(clip);
        yield return null;
        // Read a frame after Play; with no current clip the wait is zero and the end is still
        // reported.
        yield return Wait.Seconds(animator.Current?.Duration ?? 0);
        end();
    }
}
