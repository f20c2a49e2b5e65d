/*
 * Shows a retry panel over a scrim, at once for a kick, or after a wait for a log-in under way.
 * The wait goes by GameManager's static flags, which other code has to keep up to date.
 */
namespace tovo.Net;

/// <summary>Offers another try after a kick, or after a log-in that did not come through.</summary>
public sealed class UIKickedFromServer : View
{
    private const int PatienceSeconds = 10;

    private Node actualPanel = null!;

    public void ShowKickPanel(bool isKick)
    {
        SetActive(true);
        // Ends a wait from an earlier call, which could otherwise change the panel later.
        StopAllRoutines();
        actualPanel.SetActive(isKick);
        if (!isKick)
            StartRoutine(AwaitLogIn());
    }

    protected override Node Build() =>
        Theme.Scrim(
            actualPanel = Notice.Box(
                "error_icon",
                "LostConnection",
                "ReconnectPopupMessage",
                Theme.Button("TryAgain", TryAgain).Node
            )
        );

    protected override void OnDisabled() => GameManager.isKickedActive = false;

    private IEnumerator AwaitLogIn()
    {
        // Polls once a second, for ten seconds at most, and stops early when initialising ends.
        for (var waited = 0; GameManager.isInitialising && waited < PatienceSeconds; waited++)
            yield return Yielders.Get(1);
        actualPanel.SetActive(true);
        // Hides the whole view if the game did come up; otherwise the panel stays for another try.
        SetActive(!GameManager.isGameInit);
    }

    private void TryAgain()
    {
        if (!NetworkConnectionManager.Instance.HasInternetConnection)
        {
            UINotification.Instance.ShowFailure("NoInternetConnectionDescription", "NoInternetConnectionTitle");
            return;
        }
        SetActive(false);
        GameManager.Instance.InitGame();
    }
}
