namespace tovo.Store;

/// <summary>One featured pack over the whole screen, to buy at once or close.</summary>
public sealed class UIPromoDisplay : View
{
    private const float FadeOutTime = 0.1f;

    private UIFeaturedStorePack uiPromoPack = null!;
    private IAPStoreProductAssetBundle? _pack;

    /// <summary>Set while the pack is presented, and while it fades out.</summary>
    private Node? currentWindow;

    public bool IsPromoVisible { get; private set; }

    /// <summary>The display is the current window.</summary>
    public static bool IsCurrent => Existing is { } display && UIWindow.current == display.Node;

    private static UIPromoDisplay? Existing => GameManager.Instance.uiLayers.Windows.Existing<UIPromoDisplay>();

    public static bool HideIfVisible()
    {
        if (Existing is not { IsPromoVisible: true } display)
            return false;
        display.Hide();
        return true;
    }

    public void ShowPromoPack(string promoPackName, IAPStoreProductAssetBundle sp)
    {
        if (currentWindow != null || GameManager.gameType == GameType.BattleRoyale || GameManager.isArenaQueue)
            return;
        MetricsManager.LogEvent("SHOW_PROMO_PACK", new() { ["Promo pack"] = promoPackName });
        UIWindow.Show(Node);
        uiPromoPack.Set(_pack = sp);
    }

    public void Hide()
    {
        IsPromoVisible = false;
        StartRoutine(HideWindow());
    }

    protected override Node Build() =>
        Theme.DarkPage(
            Theme.Header(Theme.Title("StoreSpecialOffer"), Hide),
            uiPromoPack = Node.With<UIFeaturedStorePack>().Grow().Margin(0, 40)
        );

    // The window history may also cover, close or bring back the display, so its state follows its showing.
    protected override void OnEnabled()
    {
        (IsPromoVisible, currentWindow) = (true, Node);
        StartRoutine(EnableWindow());
        Repeat(FollowOffer, 1, 1);
    }

    protected override void OnDisabled()
    {
        CancelInvoke(FollowOffer);
        (IsPromoVisible, currentWindow) = (false, null);
    }

    /// <summary>It goes with its offer, and shows a renewed one.</summary>
    private void FollowOffer()
    {
        if (!IsPromoVisible || IAPStoreManager.Instance.IsTransactionInProgress)
            return;
        var offer = _pack?.CurrentOffer as IAPStoreProductAssetBundle;
        if (offer == null || (offer.HasTimer && offer.TimerHasExpired()))
            Hide();
        else if (offer != _pack)
            uiPromoPack.Set(_pack = offer);
    }

    private IEnumerator EnableWindow()
    {
        this.Opacity(0);
        yield return Yielders.EndOfFrame;
        this.Fade(1, 0.4f);
    }

    private IEnumerator HideWindow()
    {
        Node.KillTweens();
        this.Fade(0, FadeOutTime);
        yield return Yielders.Get(FadeOutTime);
        UIWindow.HideForce(Node);
    }
}
