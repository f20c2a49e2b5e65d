/*
 * A modal in which the player types a new name and pays with an owned item or with gold. Enabling
 * it finds the offer, fills in the current name and subscribes to the outcome; FollowOffer then
 * watches for another offer. Button and keyboard both go through SubmitName, and OnUpdateUserName
 * closes the modals or writes the refusal into the label that otherwise describes the offer.
 */
namespace tovo.Accounts;

/// <summary>Renames the player from the lord's page.</summary>
public sealed class UIModalChangeName : View
{
    private static readonly Color ItemMissing = Color.Hex(0xFF7474);
    private static readonly Color Refused = Color.Hex(0xFF2F2F);

    private TextField nameInput = null!;
    private Label infoLabel = null!;
    private Label charsLeftLabel = null!;
    private Label changeNameButtonLabel = null!;
    private Button changeNameButton = null!;
    private RenameOffer _offer = null!;

    public void SubmitName() => _offer.Submit(nameInput.Text);

    public void OnValueChanged()
    {
        // Counts the text as typed, while Takes strips markup first, so a text of markup alone has
        // a count above 0 and still leaves the button disabled.
        charsLeftLabel.Text = $"{nameInput.Text.Length}/{RenameOffer.LongestName}";
        changeNameButton.Interactable = _offer.Takes(nameInput.Text);
    }

    protected override Node Build() =>
        Theme.DialogBox(
            Theme.Title("ChangePlayerRenameWindowTitle"),
            () => UIModal.Instance.Hide(Node),
            AccountWidgets.Emblem(Theme.Icon("playerRenameItem")),
            Theme.Body("ChangeNameRules").Centered().Balanced(),
            Ui.Row(
                Theme.Gap,
                nameInput = Theme.Field(limit: RenameOffer.LongestName).Grow().Named("New Name"),
                charsLeftLabel = Theme.Strong().Width(110).OneLine()
            ),
            Theme.DarkWell(infoLabel = Theme.Body().Centered().Balanced()),
            changeNameButton = Theme
                .Button(out changeNameButtonLabel, onClick: SubmitName)
                .Spending()
                .Named("Submit Name")
        );

    protected override void OnCreated()
    {
        nameInput.Changed.Add(_ => OnValueChanged());
        nameInput.Submitted.Add(_ => SubmitName());
    }

    protected override void OnEnabled()
    {
        // Comes before the rest because OnValueChanged and ShowOffer both read the offer.
        _offer = RenameOffer.Find();
        nameInput.Text = nameInput.Placeholder.Plain().Text = Game.Instance.User.Name;
        nameInput.Focus();
        WhileEnabled(GameManager.UpdateUserName.Subscribe(OnUpdateUserName));
        OnValueChanged();
        ShowOffer();
        KeepUpToDate(FollowOffer);
    }

    // Why the last name was refused stays until the offer is another.
    private void FollowOffer()
    {
        var shown = _offer;
        _offer = RenameOffer.Find();
        // Offers are compared by their text: a new gold price makes another offer, a second owned
        // item does not. The newer record is kept either way, so a submit uses the latest item,
        // while ShowOffer would overwrite a refusal and is skipped.
        if (_offer.Info == shown.Info)
            return;
        ShowOffer();
        OnValueChanged();
    }

    private void ShowOffer()
    {
        (infoLabel.Text, infoLabel.Color) = (_offer.Info, _offer.IsOwned ? Color.White : ItemMissing);
        changeNameButtonLabel.Term = _offer.IsOwned ? "Change" : "BuyAndUse";
        changeNameButton.SetTone(_offer.IsOwned ? Tone.Green : Tone.Gold);
    }

    private void OnUpdateUserName(bool success)
    {
        if (success)
        {
            UIModal.Instance.HideAll();
            RenameOffer.ToastSuccess();
        }
        else
            (infoLabel.Text, infoLabel.Color) = (Localization.Get("ChangeNameErrorMessage"), Refused);
    }
}
