namespace tovo.UI;

/// <summary>The dark veil behind a modal. A tap on it closes every modal.</summary>
public sealed class UIModalOverlay : View
{
    private const float EchoTime = 1.2f;
    private const float EchoReach = 24;

    private (double Time, Vector2 Point) _opening;

    /// <summary>
    /// A tap meant for what the veil has just covered: the second half of a double tap, or the next of a list of rewards.
    /// </summary>
    private bool IsEchoOfOpening =>
        Clock.RealTime - _opening.Time < EchoTime
        && Vector2.Distance(Pointer.PressPosition, _opening.Point) < EchoReach;

    public void OnClick()
    {
        if (!IsEchoOfOpening)
            UIModal.Instance.HideAll();
    }

    protected override void OnEnabled() => _opening = (Clock.RealTime, Pointer.PressPosition);

    protected override Node Build() => Ui.Box(Color.Hex(0x120C08)).Named("Modal Overlay").SpanWindow().OnTap(OnClick);
}
