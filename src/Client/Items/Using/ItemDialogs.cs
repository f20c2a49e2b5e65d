namespace tovo.Items;

/// <summary>The dialogs and toasts that items raise.</summary>
internal static class ItemDialogs
{
    public static void Inform(string title, string text) =>
        GameManager.Instance.ShowGeneralModal(title, "", text, hideExisting: true);

    public static void InformByTerms(string titleTerm, string textTerm) =>
        Inform(Localization.Get(titleTerm), Localization.Get(textTerm));

    public static void InformOfFailure() => InformByTerms("ActionNotCompleted", "PleaseTryAgainLater");

    public static UIGeneralModalWithConfirmation Confirm(string headerTerm, string text, Action onOk) =>
        UIGeneralModalWithConfirmation.Ask(Localization.Get(headerTerm), text, onOk);

    /// <summary>Says that the gold does not suffice, and offers the store.</summary>
    public static IEnumerator OfferGold()
    {
        GameManager.Instance.uiModals.generalModalWithConfirmation.CloseModal();
        yield return Wait.EndOfFrame;
        UIModal.Instance.HideAll();
        Confirm("NotEnoughGold", Localization.Get("NotEnoughGoldGoToStoreToPurchase"), UIStorePanel.Open)
            .CustomizeForAskToBuyGold();
    }

    public static void ToastReceived(string text, string icon) =>
        UINotification.Instance.Show(Localization.Get("ConfirmationGetItemTitle"), text, icon);

    public static void ToastRefusal(string titleTerm, string textTerm) =>
        UINotification.Instance.Show(Localization.Get(titleTerm), Localization.Get(textTerm), "error_icon");
}
