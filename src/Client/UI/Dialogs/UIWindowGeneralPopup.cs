/*
 * Asks an OK/Cancel question in a popup obtained from the ScreenManager. ShowGeneral opens it and
 * passes the texts and actions to SetValues, which binds both buttons to Answer. Answer blocks
 * input, runs the chosen action and then closes, so the action runs while this popup is still
 * open. CustomizeForBuyItem has to follow SetValues, which hides the price and resets the labels.
 */
namespace tovo.UI;

/// <summary>The OK/Cancel question of the named screens. Every question is a copy of its own, closed by either answer.</summary>
[NamedScreen(ScreenName, Priority = ScreenManager.LayerPriority.Popup)]
public sealed partial class UIWindowGeneralPopup : SimpleTweenScreen
{
    private const string ScreenName = "General Popup";

    private Button okButton = null!;
    private Button cancelButton = null!;
    private Label okText = null!;
    private Label cancelText = null!;
    private Label header = null!;
    private Label content = null!;
    private Node priceHolder = null!;
    private Label priceText = null!;

    public static UIWindowGeneralPopup ShowPopup() =>
        ServiceLocator.Get<ScreenManager>().ShowPopup<UIWindowGeneralPopup>(ScreenName);

    public static UIWindowGeneralPopup ShowGeneral(
        Action? okAction,
        Action? cancelAction,
        string headerText,
        string contentText
    ) => ShowPopup().SetValues(okAction, cancelAction, headerText, contentText);

    public UIWindowGeneralPopup SetValues(Action? okAction, Action? cancelAction, string headerText, string contentText)
    {
        // Set takes a wrapper even for a null action, so that button still closes the popup.
        okButton.Clicked.Set(() => Answer(okAction));
        cancelButton.Clicked.Set(() => Answer(cancelAction));
        defaultSelection = okButton;
        priceHolder.SetActive(false);
        (header.Text, content.Text) = (headerText, contentText);
        // Supplies the plain "Ok" and "Cancel" labels that serve as the default for every
        // question.
        CustomizeForAskToBuyGold();
        return this;
    }

    public void CloseModal() => Close();

    public void CustomizeForBuyItem(string itemName, long cost)
    {
        // Only the OK side changes; the cancel label keeps what SetValues gave it.
        priceHolder.SetActive(true);
        (priceText.Text, okText.Text) = (Utils.FormatNumber(cost), Localization.Get("GetItem"));
    }

    public void CustomizeForAskToBuyGold() =>
        (okText.Text, cancelText.Text) = (Localization.Get("Ok"), Localization.Get("Cancel"));

    // The popup stays up until the manager's next pass, and must not take a second answer meanwhile.
    private void Answer(Action? action)
    {
        canvasGroup.Interactable = false;
        action?.Invoke();
        CloseModal();
    }
}
