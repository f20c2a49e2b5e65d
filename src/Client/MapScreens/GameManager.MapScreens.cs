namespace tovo.Core;

public partial class GameManager
{
    public partial void ReopenTilePopup(QueueAction pending)
    {
        ExecuteAfterHideAll = QueueAction.None;
        if (pending == QueueAction.OpenTilePopup && activeKingdomTile.IsAlive())
            activeKingdomTile.modalButton.OnClick();
    }
}
