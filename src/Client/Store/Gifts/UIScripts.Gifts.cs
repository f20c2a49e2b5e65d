/*
 * Gives the gift screens: the collect-gold window through Window, the other two from the overlay's
 * own instances.
 */
namespace tovo.UI;

public sealed partial class UIScripts
{
    public UICollectGold uiCollectGold => Window<UICollectGold>();
    public UISecretGift uiSecretGift => WindowGameOverlay.Instance.SecretGift;
    public UICollectGoldButton uiCollectGoldButton => WindowGameOverlay.Instance.FriendGold;
}
