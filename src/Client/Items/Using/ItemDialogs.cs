namespace tovo.Items;

internal static class ItemDialogs
{
    /// <summary>Says that the gold does not suffice, and offers the store.</summary>
    public static IEnumerator OfferGold()
    {
        GameManager.Instance.uiModals.generalModalWithConfirmation.CloseModal();
        yield return Wait.EndOfFrame;
        UIModal.Instance.HideAll();
        UIGeneralModalWithConfirmation
            .AskTerms("NotEnoughGold", "NotEnoughGoldGoToStoreToPurchase", UIStorePanel.Open)
            .CustomizeForAskToBuyGold();
    }
}
