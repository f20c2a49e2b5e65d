/*
 * The rename dialog as a popup screen, with one button to use an owned item, another to buy one,
 * and a separate label for a refusal. OnShow clears the old error, fills in the current name and
 * leaves ShowOffer to KeepUpToDate, which renews the offer, the texts and the buttons. Both
 * buttons and the keyboard end in ChangeName, and the outcome comes back to OnUpdateUserName.
 */
namespace tovo.Accounts;

[NamedScreen(Constants.CHANGE_NAME, Priority = ScreenManager.LayerPriority.Popup)]
public sealed class UnityUIChangeName : SimpleTweenScreen
{
    private TextField inputField = null!;
    private Label errorText = null!;
    private Label infoLabel = null!;
    private Label _price = null!;
    private Button useRenameItemButton = null!;
    private Button buyRenameItemButton = null!;
    private RenameOffer _offer = null!;

    public void ChangeName() => _offer.Submit(inputField.Text);

    protected override Node Build() =>
        Theme.DialogBox(
            Theme.Title("ChangePlayerRenameWindowTitle"),
            Close,
            AccountWidgets.Emblem(Theme.Icon("playerRenameItem")),
            Theme.Body("ChangeNameRules").Centered().Balanced(),
            inputField = Theme.Field(limit: RenameOffer.LongestName).Named("New Name"),
            errorText = AccountWidgets.ErrorLabel().Do(label => label.Term = "ChangeNameErrorMessage"),
            Theme.Well(infoLabel = Theme.Body().Centered().Balanced()),
            useRenameItemButton = Theme.Button("Change", ChangeName).Spending(),
            buyRenameItemButton = Theme.GoldButton(out _price, ChangeName, "BuyAndUse")
        );

    protected override void OnCreated()
    {
        inputField.Changed.Add(_ => CheckName());
        inputField.Submitted.Add(_ => ChangeName());
    }

    protected override void OnShow()
    {
        WhileShown(GameManager.UpdateUserName.Subscribe(OnUpdateUserName));
        errorText.SetActive(false);
        // Has to precede the new text, since a change of the field leads to CheckName, which reads
        // the offer.
        _offer = RenameOffer.Find();
        inputField.Text = Game.Instance.User.Name;
        KeepUpToDate(ShowOffer);
    }

    private void ShowOffer()
    {
        _offer = RenameOffer.Find();
        (infoLabel.Text, _price.Text) = (_offer.Info, _offer.Price);
        useRenameItemButton.SetActive(_offer.IsOwned);
        // When nothing is owned and the store has no item, both buttons are hidden and only the
        // info text is left to explain why.
        buyRenameItemButton.SetActive(_offer is { IsOwned: false, Item: not null });
        CheckName();
    }

    private void CheckName() =>
        useRenameItemButton.Interactable = buyRenameItemButton.Interactable = _offer.Takes(inputField.Text);

    private void OnUpdateUserName(bool success)
    {
        // Success also hides the error of an earlier try. A refusal leaves the screen open with
        // the typed name, so that the player can change it.
        errorText.SetActive(!success);
        if (!success)
            return;
        RenameOffer.ToastSuccess();
        Close();
    }
}
