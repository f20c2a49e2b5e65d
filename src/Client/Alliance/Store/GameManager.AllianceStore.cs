namespace tovo.Core;

public partial class GameManager
{
    /// <summary>The server takes the points and gives the items; both arrive by push.</summary>
    /// <param name="done">Hears whether they were bought.</param>
    public void PurchaseAllianceStoreItem(Item item, uint amount, Action<bool> done) =>
        Server.Ask(
            this,
            response => m_RequestManager.PurchaseAllianceStoreItem(response, item.Id, amount),
            accepted: _ => AnnounceAlliancePurchase(item, amount),
            refused: Server.Explain,
            answered: done,
            loader: true
        );

    private static void AnnounceAlliancePurchase(Item item, uint amount) =>
        UINotification.Instance.ShowReceived(
            Localization.Get(
                amount == 1 ? "ConfirmationGetOneItemMessage" : "ConfirmationGetItemMessage",
                ("ITEM_AMOUNT", Utils.FormatNumber(amount)),
                ("ITEM_NAME", item.GetTitle())
            ),
            item.GetIconSpriteName()
        );
}
