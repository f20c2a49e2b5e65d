namespace tovo.Events;

/// <summary>A card of the arena's stack. It fades in, stays a while and removes itself; a tap removes it at once.</summary>
public abstract class ArenaCard : View
{
    private const float FadeTime = 0.2f;
    private const float Stay = 10;

    public event Action? OnBeforeDestroyEvent;

    public void OnClick() => FadeOut(delay: 0);

    protected void Appear() => Node.OnTap(OnClick).Opacity(0).Fade(1, FadeTime).OnComplete(() => FadeOut(Stay));

    private void FadeOut(float delay)
    {
        Node.KillTweens();
        Node.Fade(0, FadeTime)
            .SetDelay(delay)
            .OnComplete(() =>
            {
                OnBeforeDestroyEvent?.Invoke();
                Node.DetachAndDestroy();
            });
    }
}
