namespace tovo.Core;

// The loaders and the general messages.
public partial class GameManager
{
    private bool _isBlockedForLogIn;

    /// <summary>
    /// A log-in has dropped the player, or has failed since. A screen that an earlier tap asks for now would have nothing
    /// to show.
    /// </summary>
    public static bool IsWithoutPlayer => HasInstance && !Game.Instance.HasUser;

    public void BlockUI() => uiComponents?.fullScreenPreloader.Show();

    /// <summary>Leaves the loader of a new log-in alone: the requests that it cuts off all end by calling this.</summary>
    public void UnBlockUI()
    {
        if (!_isBlockedForLogIn)
            uiComponents?.fullScreenPreloader.FadeOut();
    }

    /// <summary>For a log-in that has finished or stopped.</summary>
    public void UnBlockUIAfterLogIn()
    {
        _isBlockedForLogIn = false;
        UnBlockUI();
    }

    public void ShowGeneralModal(string title, string subtitle, string description, bool hideExisting = false)
    {
        if (Server.IsUncertain)
            return;
        // Hidden before it is filled: a notice that is showing empties itself as it goes.
        if (hideExisting)
            UIModal.Instance.HideAll();
        uiModals.generalModal.SetValues(title, subtitle, description);
        UIModal.Instance.Show(uiModals.generalModal);
    }

    public void ShowComingSoonNotification() => UINotification.Instance.ShowTerms("FeatureUnavailable", "ComingSoon");

    /// <summary>Mirrors the screen in a right-to-left language.</summary>
    /// <param name="forceRefresh">Hides and shows the whole interface, so that every screen fills itself anew.</param>
    public void CheckIfRTL(bool forceRefresh)
    {
        Screen.Mirrored = Localization.IsRightToLeft;
        if (!forceRefresh)
            return;
        uiComponents.uiRoot.SetActive(false);
        uiComponents.uiRoot.SetActive(true);
    }

    private void BlockUIForLogIn()
    {
        _isBlockedForLogIn = true;
        BlockUI();
    }
}
