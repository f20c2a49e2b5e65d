/*
 * Runs one dialog shared by successive questions, so the state of one must not leak into the next.
 * Ask shows the modal and gives SetValues two wrapped actions; an answer hides the modal and then
 * runs its action, which may itself call Ask while the old question is still closing. The flags
 * showFromSelf and _isClosing let that new question outlive OnDisabled, which otherwise blanks the
 * texts and unbinds the buttons. SetValues restores the default labels, so a Customize method has
 * to be called after it.
 */
namespace tovo.UI;

/// <summary>The shared OK/Cancel question. Open it with <see cref="Ask"/>.</summary>
public sealed partial class UIGeneralModalWithConfirmation : View
{
    private Button okButton = null!;
    private Button cancelButton = null!;
    private Label headerLabel = null!;
    private Label statementLabel = null!;
    private Label okButtonLabel = null!;
    private Label cancelButtonLabel = null!;
    private Image okButtonIcon = null!;
    private bool showFromSelf;
    /// <summary>
    /// Holds from CloseModal until OnDisabled, which spans the fade.
    /// </summary>
    private bool _isClosing;

    /// <summary>Asks the question. Either answer closes it, and then does what it stands for.</summary>
    /// <param name="replacing">In place of the open modals, not over them.</param>
    public static UIGeneralModalWithConfirmation Ask(
        string header,
        string statement,
        Action confirmed,
        Action? declined = null,
        bool replacing = false
    )
    {
        // Answer captures this local flag, so each question has its own and a follow-up on the
        // same modal starts unanswered.
        var (modal, isAnswered) = (GameManager.Instance.uiModals.generalModalWithConfirmation, false);
        if (replacing)
            UIModal.Instance.HideAll();
        UIModal.Instance.Show(modal);
        return modal.SetValues(
            () => Answer(confirmed),
            () => Answer(declined),
            header,
            statement,
            showFromSelf: modal.Node.Active && modal._isClosing
        );

        void Answer(Action? action)
        {
            // It fades for a moment, in which it can be tapped again.
            if (isAnswered)
                return;
            isAnswered = true;
            // Closing comes before the action: a follow-up asked by the action then finds
            // _isClosing set, and this call cannot hide it.
            modal.CloseModal();
            action?.Invoke();
        }
    }

    /// <inheritdoc cref="Ask"/>
    public static UIGeneralModalWithConfirmation AskTerms(
        string headerTerm,
        string statementTerm,
        Action confirmed,
        Action? declined = null,
        bool replacing = false
    ) => Ask(Localization.Get(headerTerm), Localization.Get(statementTerm), confirmed, declined, replacing);

    /// <param name="showFromSelf">The question follows one that is still closing, and must survive that closing.</param>
    public UIGeneralModalWithConfirmation SetValues(
        Action? okAction,
        Action? cancelAction,
        string headerText,
        string statementText,
        bool showFromSelf = false
    )
    {
        this.showFromSelf = showFromSelf;
        Bind(okButton, okAction);
        Bind(cancelButton, cancelAction);
        (headerLabel.Text, statementLabel.Text) = (headerText, statementText);
        okButtonIcon.SetActive(false);
        Customize("Ok", "Cancel");
        return this;
    }

    public void CloseModal()
    {
        _isClosing = true;
        UIModal.Instance.Hide(Node);
    }

    public void CustomizeForSpeedUp() => Customize("SpeedUp", "Wait", "speedup_l");

    public void CustomizeForAskToBuyGold() => Customize("GetItem", "Cancel", "gold_l");

    public void CustomizeForAskToBuyResource(int resourceType) =>
        Customize("GetItem", "Cancel", ResourcesTypes.stringId[resourceType].ToLowerInvariant() + "_s");

    public void CustomizeButtons(string okLabel, string cancelLabel)
    {
        (okButtonLabel.Text, cancelButtonLabel.Text) = (okLabel, cancelLabel);
        // Also takes back the two lines and the font size of 28 that CustomizeForBuyItem leaves on
        // the shared label.
        okButtonLabel.OneLine().FontSize = cancelButtonLabel.FontSize;
    }

    // On one line it would shrink past reading.
    public void CustomizeForBuyItem(string itemName, long cost)
    {
        var offer = Localization.Caption(Localization.Get("GetOneItem", ("ITEM_NAME", itemName)));
        okButtonLabel.Text = $"{offer}\n{Utils.FormatGold(cost)}";
        okButtonLabel.FontSize(28).MaxLines = 2;
    }

    protected override void OnDisabled()
    {
        if (!showFromSelf)
            SetValues(null, null, "", "");
        // Both flags serve a single closing; if showFromSelf stayed set, the next one would keep
        // its old texts and actions.
        showFromSelf = _isClosing = false;
    }

    private void Customize(string okTerm, string cancelTerm, string? icon = null)
    {
        CustomizeButtons(Localization.Get(okTerm), Localization.Get(cancelTerm));
        // Without a name the image is left as it is, which after SetValues means hidden.
        if (icon == null)
            return;
        okButtonIcon.SetActive(true);
        okButtonIcon.SpriteName = icon;
    }

    private static void Bind(Button button, Action? action)
    {
        // The buttons are reused, so without this an earlier question's action would run along
        // with the new one.
        button.Clicked.Clear();
        if (action != null)
            button.Clicked.Add(action);
    }
}
