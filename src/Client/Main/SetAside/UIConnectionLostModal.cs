/*
 * Shows a lost-connection box whose button stays disabled for nine seconds each time the modal is
 * enabled. Pressing it hides the modal and starts the game's log-in again.
 */
namespace tovo.Net;

/// <summary>Offers to reconnect, after a short countdown.</summary>
public sealed class UIConnectionLostModal : View
{
    private const int CountdownFrom = 9;

    private Button reconnectButton = null!;
    private Label reconnectButtonLabel = null!;

    protected override Node Build() =>
        Notice.Box(
            "error_icon",
            "LostConnection",
            "NoInternetConnectionDescription",
            (reconnectButton = Theme.Button(out reconnectButtonLabel, "Reconnect", Reconnect)).Node
        );

    protected override void OnEnabled() => StartRoutine(CountDown());

    private IEnumerator CountDown()
    {
        reconnectButton.Interactable = false;
        // Shows 9 down to 1, a second each, and never 0.
        for (var secondsLeft = CountdownFrom; secondsLeft > 0; secondsLeft--)
        {
            reconnectButtonLabel.Text = $"{Localization.Get("Reconnect")} ({secondsLeft})";
            yield return Yielders.Get(1);
        }
        // Goes back from the composed countdown text to the plain localization term.
        reconnectButtonLabel.Term = "Reconnect";
        reconnectButton.Interactable = true;
    }

    private void Reconnect()
    {
        UIModal.Instance.Hide(Node);
        GameManager.Instance.InitGame();
    }
}
