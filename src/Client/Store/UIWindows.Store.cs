namespace tovo.UI;

public sealed partial class UIWindows
{
    /// <summary>Showing it opens the pack store; see <see cref="UIStorePanel.OpenProductStore"/> for the other.</summary>
    public Node store => Window<UIStorePanel>();
    public Node vipWindow => Window<UIVIPView>();
    public Node promoDisplay => Window<UIPromoDisplay>();
}
