namespace tovo.Items;

/// <summary>The dialogs and toasts that items raise.</summary>
internal static class ItemDialogs
{
    public static void Inform(string title, string text) =>
        GameManager.Instance.ShowGeneralModal(title, "", text, hideExisting: true);

    public static void InformByTerms(string titleTerm, string textTerm) =>
        Inform(Localization.Get(titleTerm), Localization.Get(textTerm));

    public static void InformOfFailure() => InformByTerms("ActionNotCompleted", "PleaseTryAgainLater");

    /// <summary>Asks OK or Cancel; either closes the dialog.</summary>
    public static void Confirm(string headerTerm, string text, Action onOk)
    {
        // TODO(items): show the confirmation dialog
    }

    /// <summary>Says that the gold does not suffice, and offers the store.</summary>
    public static IEnumerator OfferGold()
    {
        yield return Wait.EndOfFrame;
        // TODO(items): show the confirmation dialog
    }

    public static void ToastReceived(string text, string icon)
    {
        // TODO(items): show the toast
    }

    public static void ToastRefusal(string titleTerm, string textTerm)
    {
        // TODO(items): show the toast
    }
}
