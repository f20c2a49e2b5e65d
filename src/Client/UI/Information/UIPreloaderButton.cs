/*
 * Crossfades between the button's label and a spinner laid over it: SetPreloader starts the wait
 * and SetInitialState ends it.
 */
namespace tovo.UI;

/// <summary>Swaps a button's caption for a spinner while its request runs.</summary>
public sealed class UIPreloaderButton(Label buttonLabel) : Component
{
    private const float SwapTime = 0.1f;

    private Node preloader = null!;

    public void SetPreloader()
    {
        // Made transparent before it is activated, so the spinner fades in from nothing.
        preloader.Opacity(0).SetActive(true);
        Swap(1);
    }

    public void SetInitialState() => Swap(0);

    protected override void OnAttached() =>
        this.With(preloader = Theme.Spinner(64).Anchor(Align.Center, 0, 6).Hidden());

    private void Swap(float busy)
    {
        buttonLabel.Fade(1 - busy, SwapTime);
        preloader.Fade(busy, SwapTime);
    }
}
