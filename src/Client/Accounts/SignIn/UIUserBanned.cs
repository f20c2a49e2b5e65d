/*
 * Shows the ban page with its reason and a countdown, and restarts the game when the time is up.
 * SetUserStatus is the entry: it shows or hides the page and starts the repeating UpdateTimer.
 * UpdateTimer calls SetUserStatus(false) at the end, which also stops the timer.
 */
namespace tovo.Accounts;

/// <summary>Tells a banned player why and for how long, and logs in again once the time is up.</summary>
public sealed class UIUserBanned : View
{
    /// <summary>
    /// Compared with whole days, so 365 days and 23 hours still count down, while 366 days read as
    /// indefinite.
    /// </summary>
    private const int LongestCountdownDays = 365;

    private Label timmerLabel = null!;
    private Label reasonLabel = null!;
    private Node _reasonCard = null!;
    private DateTime unbannedDateTime;
    private string banReasonMessage = "";

    public void SetUserStatus(bool userBanned, DateTime unbannedTime = default, string banReason = "")
    {
        // Comes before everything else, so that a repeated call does not leave two timers running
        // and a lifted ban leaves none.
        CancelInvoke(UpdateTimer);
        SetActive(userBanned);
        if (!userBanned)
            return;
        // The reason is also kept as a plain string, because the support mail quotes it.
        reasonLabel.Text = banReasonMessage = banReason;
        _reasonCard.SetActive(banReason != "");
        unbannedDateTime = unbannedTime;
        Repeat(UpdateTimer, 0.001, 1);
    }

    public void UpdateTimer()
    {
        // Measured against the server's time, so a changed device clock does not shorten the ban.
        var remaining = unbannedDateTime - Utils.ServerNow;
        // Less than a second left, or a time already past, counts as over. The timer is cancelled
        // before InitGame, so later ticks do not start the game again.
        if (remaining.TotalSeconds < 1)
        {
            SetUserStatus(false);
            GameManager.Instance.InitGame();
        }
        else if (remaining.Days <= LongestCountdownDays)
            timmerLabel.Text = Utils.FormatTime((int)remaining.TotalSeconds);
        else
        {
            timmerLabel.Text = Localization.Get("BannedIndefinitely");
            // The indefinite text does not change, so further ticks would have nothing to do.
            CancelInvoke(UpdateTimer);
        }
    }

    public void SendBannedSupportMail() => SendSupporttMail("Account banned");

    public void SendSupporttMail(string subject) =>
        SupportMail.Open(
            subject,
            $"Account banned for: {banReasonMessage}\n\nPlease input your account informations here: "
        );

    protected override Node Build() =>
        Theme
            .Page(
                Theme.Header(Theme.Title("BannedTitle"), onClose: null),
                Theme.Banner("account_gate", height: null).Grow(),
                Theme.Advice(Theme.Body("BannedDescription")),
                _reasonCard = Theme.Card(
                    Tone.Red,
                    Theme.Heading("BannedReason").Centered(),
                    reasonLabel = Theme.Body().Plain().Centered().Ellipsis(6)
                ),
                Theme.Slate(
                    Theme.Heading("BannedTimeLeft").Centered(),
                    Ui.Row(Theme.Gap, Theme.Icon("icon_hourglass", 84), timmerLabel = Theme.Strong().FontSize(60))
                        .AlignChildren(Align.Center)
                ),
                Theme.Footer(AccountWidgets.IconButton("mail_icon", "BannedContactSupport", SendBannedSupportMail))
            )
            .BlocksInput();
}
