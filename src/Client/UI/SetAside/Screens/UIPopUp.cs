/*
 * Asks a question over a cover that blocks the scene behind, and reports SUBMIT or CANCEL to one
 * delegate. Both buttons and the cover lead to Answer, which lets only the first reply through,
 * starts the fade and calls the delegate. Texts, delegate and cover behaviour are set from outside
 * after creation.
 */
namespace tovo.UI;

/// <summary>A question that answers once, then fades out and destroys itself.</summary>
public sealed class UIPopUp : View
{
    private Label mainLabel = null!;
    private Label submitLabel = null!;
    private Label cancelLabel = null!;
    private ClickDelegate? _popupDelegate;
    private bool _isClosing;

    public bool enableCoverCancel { get; set; } = true;
    public string mainText { get; set; } = "";
    public string submitText { get; set; } = "ok";
    public string cancelText { get; set; } = "cancel";

    /// <summary>Hide it for a notice: a tap on the cover then submits.</summary>
    public Button cancelButton { get; private set; } = null!;

    /// <summary>
    /// Replaces the delegate set before; only one is held.
    /// </summary>
    public void SetClickDelegate(ClickDelegate del) => _popupDelegate = del;

    protected override Node Build() =>
        Ui.Stack(
            Theme.Scrim().OnTap(OnCover).Named("Cover"),
            Theme
                .Parchment(
                    mainLabel = Theme.Body().Centered().Balanced().Margin(20, 30),
                    Theme.Buttons(
                        cancelButton = Theme.Button(
                            out cancelLabel,
                            null,
                            () => Answer(UIPopupState.CANCEL),
                            Tone.Plain
                        ),
                        Theme.Button(out submitLabel, null, () => Answer(UIPopupState.SUBMIT))
                    )
                )
                .Pad(44)
                .Width(820)
                .Align(Align.Center)
        );

    /// <summary>
    /// The texts are copied to the labels once, so they must be set before the start.
    /// </summary>
    protected override void OnStarted() =>
        (mainLabel.Text, submitLabel.Text, cancelLabel.Text) = (mainText, submitText, cancelText);

    private void OnCover()
    {
        // A tap on the cover cancels while the cancel button is active and submits when it is
        // hidden; with enableCoverCancel off it does nothing.
        if (enableCoverCancel)
            Answer(cancelButton.Node.Active ? UIPopupState.CANCEL : UIPopupState.SUBMIT);
    }

    private void Answer(UIPopupState state)
    {
        if (_isClosing)
            return;
        // Set before the delegate runs, so that neither a tap during the fade nor a handler that
        // triggers another answer gets a second reply through.
        _isClosing = true;
        this.Fade(0, 0.5f).SetEase(Ease.OutQuad).OnComplete(Node.Destroy);
        // Called at once, not after the fade: the node still exists for about half a second while
        // the handler works.
        _popupDelegate?.Invoke(state);
    }
}
