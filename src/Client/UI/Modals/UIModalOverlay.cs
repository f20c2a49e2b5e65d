namespace tovo.UI;

/// <summary>The dark veil behind a modal. A tap on it closes every modal.</summary>
public sealed class UIModalOverlay : View
{
    private const float DoubleTapTime = 0.5f;
    private const float DoubleTapReach = 24;

    private (float Time, Vector2 Point) _opening;

    /// <summary>The second half of a double tap on the button that brought the veil up.</summary>
    private bool IsEchoOfOpening =>
        Clock.RealTime - _opening.Time < DoubleTapTime
        && Vector2.Distance(Pointer.PressPosition, _opening.Point) < DoubleTapReach;

    public void OnClick()
    {
        if (!IsEchoOfOpening)
            UIModal.Instance.HideAll();
    }

    protected override void OnEnabled() => _opening = (Clock.RealTime, Pointer.PressPosition);

    protected override Node Build() => Ui.Box(Color.Hex(0x120C08)).Named("Modal Overlay").SpanWindow().OnTap(OnClick);
}
