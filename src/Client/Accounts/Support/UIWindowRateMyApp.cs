/*
 * Asks the player to rate the game, criticise it or decide later. SetTrigger must run before the
 * window answers, because the trigger text sent to the server is built from its static values.
 * Each button goes through Answer, which logs a metric, reports the choice and closes the window;
 * rating then opens the store, and criticising opens a letter to the support.
 */
namespace tovo.Accounts;

[NamedScreen(Constants.MODAL_RATE_APP, Priority = ScreenManager.LayerPriority.Popup)]
public sealed class UIWindowRateMyApp : SimpleTweenScreen
{
    private const float LogoOverStars = 344;
    private const float LogoAlone = 140;

    /// <summary>
    /// Static, so that the cause can be set before the screen manager provides the window.
    /// </summary>
    private static GameManager.RateMyAppTrigger _trigger;
    private static int _triggerLevel;

    private Node _stars = null!;
    private Node _logo = null!;

    /// <summary>What caused the prompt, as the server is told: "CastleLevel7".</summary>
    public static string RateMyAppTrigger => $"{_trigger}{(_triggerLevel == 0 ? "" : _triggerLevel)}";

    public static void SetTrigger(GameManager.RateMyAppTrigger trigger, int level) =>
        (_trigger, _triggerLevel) = (trigger, level);

    public void RateAction()
    {
        Answer("RATE_APP", GameManager.RateMyAppOption.yes);
        Utils.OpenUrl(Constants.ANDROID_STORE_URL);
    }

    public void CriticiseAction()
    {
        Answer("CRITICISE_APP", GameManager.RateMyAppOption.no);
        SupportMail.SendSupportMail(SupportMail.Feedback);
    }

    public void MaybeLaterAction() => Answer("DEFER_RATE_APP", GameManager.RateMyAppOption.later);

    /// <summary>
    /// There is no close handler on the dialog, so its buttons are what record an answer.
    /// </summary>
    protected override Node Build() =>
        Theme.DialogBox(
            Theme.Title("RateAppTitle"),
            onClose: null,
            Theme
                .Banner("splash_kingdom", height: 560)
                .With(
                    _logo = Ui.Image("logo_zund").Width(520).Anchor(Align.Bottom).Pivot(Align.Center),
                    _stars = Ui.Row(8, [.. Enumerable.Range(0, 5).Select(_ => Theme.Icon("icon_star", 128).Node)])
                        .Anchor(Align.Bottom, y: 40)
                ),
            Theme.Body("RateAppDescription").Centered(),
            AccountWidgets.IconButton("icon_star", "RateAppRate", RateAction, Tone.Green),
            Theme.Buttons(
                Theme.Button("RateAppCriticise", CriticiseAction, Tone.Blue),
                Theme.Button("RateAppLater", MaybeLaterAction, Tone.Plain)
            )
        );

    /// <summary>
    /// Chosen at each showing and not in Build, as the behaviour may differ from one showing to the
    /// next. The intrusive form shows the stars and offsets the logo by 344 to make room; otherwise
    /// it is 140.
    /// </summary>
    protected override void OnShow()
    {
        var isIntrusive = Game.Instance.RateAppBehaviour == Game.RateMyAppBehaviour.Intrusive;
        _stars.SetActive(isIntrusive);
        _logo.Offset(0, isIntrusive ? LogoOverStars : LogoAlone);
    }

    private void Answer(string metric, GameManager.RateMyAppOption option)
    {
        MetricsManager.LogEvent(metric);
        GameManager.Instance.AnswerRating(option, RateMyAppTrigger);
        // Input is switched off before closing, so that a second tap while the window goes away
        // cannot send another answer.
        canvasGroup.Interactable = false;
        Close();
    }
}
