namespace tovo.UI;

/// <summary>The dark veil behind a modal. A tap on it closes every modal.</summary>
public sealed class UIModalOverlay : View
{
    public void OnClick() => UIModal.Instance.HideAll();

    protected override Node Build() =>
        Ui.Box(Color.Hex(0x120C08))
            .Named("Modal Overlay")
            .SpanWindow()
            .OnTap(OnClick)
            .Do(veil => veil.Node.Require<Button>().Deciding());
}
