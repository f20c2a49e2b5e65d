namespace tovo.Core;

public partial class GameManager
{
    /// <summary>Puts a position on the clipboard, in the form that the chat turns into a link.</summary>
    public void CopyCoordinates(Vector2 coordinates)
    {
        Clipboard.Text = KingdomsHandler.Get3DCoordinatesForChat(coordinates);
        UINotification.Instance.ShowTerms("CoordinatesCopiedConfirmationTitle", "CoordinatesCopiedConfirmationText");
    }

    public partial void ReopenTilePopup(QueueAction pending)
    {
        ExecuteAfterHideAll = QueueAction.None;
        if (pending == QueueAction.OpenTilePopup && activeKingdomTile.IsAlive())
            activeKingdomTile.modalButton.OnClick();
    }
}
