/*
 * Shows one gift as a row that counts down each second. Set must be called once the row exists, as
 * it supplies the gift that the timer reads and asks for the sender's name and picture. The row
 * ends in one of two ways, expired by its own timer or collected by the window, and both go
 * through End.
 */
namespace tovo.Store;

/// <summary>One friend's gift, and the time that is left to collect it.</summary>
public sealed class UIReceivedGoldListing : View
{
    private readonly GraphQuery _query = new();
    private Image avatar = null!;
    private Label title = null!;
    private Label expireStatus = null!;
    private Node collectStatus = null!;

    public FBGoldReceived currentGoldReceived { get; private set; } = null!;

    public void Set(FBGoldReceived gift)
    {
        currentGoldReceived = gift;
        Repeat(UpdateTimer, 0.001, 1);
        // The ID becomes part of the query's path, hence the escaping. Until the reply comes, the
        // row shows its default title and icon.
        _query.Get($"{Uri.EscapeDataString(gift.SenderId)}/?fields=name,picture", APICallback);
    }

    public void SetCollected()
    {
        collectStatus.SetActive(true);
        End($"[76FF00]{Localization.Get("GoldGiftTaken")}[-]");
    }

    protected override Node Build() =>
        Theme.Slate(
            Ui.Row(
                Theme.Gap,
                Theme.Portrait(out avatar, "icon_player", 104),
                Ui.Column(
                        4,
                        title = Theme.Strong("FriendSentGoldUnknown").Plain().Ellipsis(1),
                        expireStatus = Theme.Caption()
                    )
                    .Grow(),
                Ui.Stack(Theme.Icon("gold_l", 88), collectStatus = Theme.Icon("mark_check", 72).Hidden())
            )
        );

    private void APICallback(JsonNode reply)
    {
        // The reply may come after the window has closed and destroyed its rows.
        if (!this.IsAlive())
            return;
        var sender = new FBUser(reply);
        title.Text = Localization.Get("FriendSentGold", ("FRIEND_NAME", sender.UserName));
        this.LoadPictureURL(sender.UserPictureURL, picture => avatar.Sprite = picture);
    }

    private void UpdateTimer()
    {
        var left = currentGoldReceived.ExpireTime - Game.Instance.CurrentUtcTime;
        // A gift with exactly no time left counts as expired. Otherwise the cast drops the
        // fraction, so 59.9 seconds show as 59.
        if (currentGoldReceived.IsExpired)
            SetExpired();
        else
            expireStatus.Text = Localization.Fact(
                "ExpiresIn",
                $"[FAFBAA]{Utils.FormatTime((int)left.TotalSeconds)}[-]"
            );
    }

    private void SetExpired()
    {
        End($"[FF2F2F]{Localization.Get("ExpiredGoldGift").ToLocalUpper()}[-]");
        // This may have been the last gift that kept the window's collect button on.
        GameManager.Instance.uiScripts.uiCollectGold.CheckCollectButtonStatus();
    }

    private void End(string status)
    {
        // Without this the next tick would write the countdown over the final text, or run the
        // expiry again each second.
        CancelInvoke(UpdateTimer);
        expireStatus.Text = status;
        this.Fade(0.5f, 0.2f);
    }
}
