/*
 * Decides which service link the HUD button offers, and hides the button when there is nothing to
 * offer. HandleConnectivity makes the choice on enabling and again whenever AccountManager
 * announces changed links. Offer stores the chosen service in showingFacebook and shows the
 * matching icon, and Open reads that field so that the modal agrees with the icon.
 */
namespace tovo.Accounts;

/// <summary>The HUD's invitation to link one of the services that the account lacks.</summary>
public sealed class UIConnectivityMenuButton : View
{
    /// <summary>
    /// The last level that still gets the offer: 14 keeps the button, 15 hides it. A missing tile 0
    /// does not match the pattern either, so the offer stays.
    /// </summary>
    private const int LastCastleLevel = 14;

    private FooterButton connectivityButton = null!;
    private bool showingFacebook;

    private static GameManager Manager => GameManager.Instance;

    public void HandleConnectivity()
    {
        var (facebook, games) = (AccountManager.IsFbAuthentificated, AccountManager.IsGPAuthentificated);
        if (GameManager.buildingTiles.GetValueOrDefault(0) is { Level: > LastCastleLevel })
            DisableButton();
        else if (facebook && games)
        {
            Log.Error("The user is connected to both services, disabling the button");
            DisableButton();
        }
        else if (games || (!facebook && Game.Instance.ConnectivityBehaviour == Game.ConnectivityPriority.Facebook))
            SetFacebookActive();
        else
            SetGooglePlayActive();
    }

    public void SetFacebookActive() => Offer(facebook: true);

    public void SetGooglePlayActive() => Offer(facebook: false);

    public void DisableButton() => SetActive(false);

    protected override Node Build() => connectivityButton = Theme.HudButton(AccountWidgets.GamesIcon, "HudLink", Open);

    // For the whole of its life, as it is hidden until it has something to offer.
    protected override void OnAttached()
    {
        base.OnAttached();
        WhileAlive(AccountManager.LinksChanged.Subscribe(HandleConnectivity));
    }

    protected override void OnEnabled() => KeepUpToDate(HandleConnectivity);

    private void Offer(bool facebook)
    {
        showingFacebook = facebook;
        connectivityButton.Face.Find("Icon")!.Require<Image>().SpriteName = facebook
            ? AccountWidgets.FacebookIcon
            : AccountWidgets.GamesIcon;
        SetActive(true);
    }

    /// <summary>
    /// The connectivity page opens first, so that it lies behind the modal.
    /// </summary>
    private void Open()
    {
        Manager.uiScripts.uiMoreMenu.OpenWindow(Manager.uiScripts.uiMoreWindows.windows.connectivity);
        UIModal.Instance.Show(showingFacebook ? Manager.uiModals.facebookModal : Manager.uiModals.GooglePlayModal.Node);
    }
}
