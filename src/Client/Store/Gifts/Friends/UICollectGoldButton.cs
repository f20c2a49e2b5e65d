namespace tovo.Store;

/// <summary>The HUD's button for friends' gifts, which counts down to the end of the last.</summary>
public sealed class UICollectGoldButton : View
{
    private Label timer = null!;
    private DateTime collectGoldExpire;

    private static GameManager Manager => GameManager.Instance;

    /// <summary>Shows the button if there is something to collect, and hides it if not.</summary>
    public void UpdateCollectGoldTimer()
    {
        collectGoldExpire = Manager.fbGoldReceived.LastOrDefault(gift => !gift.IsExpired)?.ExpireTime ?? default;
        UpdateTimer();
    }

    public void OnClick() => FriendGifts.LogInThen(OpenCollectWindow);

    public void OpenCollectWindow() => UIWindow.Show(Manager.uiWindows.collectGold, hideLauncherWindow: false);

    protected override Node Build() =>
        Ui.Column(
                -12,
                Theme.HudButton("icon_gift", null, OnClick, Tone.Gold).Named("Friend Gold"),
                Theme.HudTimer("HudFriendGold", out timer)
            )
            .AlignChildren(Align.Center);

    // Also while it is hidden: a larger Gold Mine takes more.
    protected override void OnAttached()
    {
        base.OnAttached();
        WhileAlive(GameManager.StateChanged.Subscribe(UpdateCollectGoldTimer));
    }

    protected override void OnEnabled() => Repeat(UpdateTimer, 0.001, 1);

    protected override void OnDisabled() => CancelInvoke(UpdateTimer);

    private void UpdateTimer()
    {
        var (game, left) = (Game.Instance, collectGoldExpire - Game.Instance.CurrentUtcTime);
        SetActive(left > TimeSpan.Zero && game.FBGoldCollectedCount < game.GoldCollectLimit);
        if (left > TimeSpan.Zero)
            timer.Text = Utils.FormatTime((int)left.TotalSeconds);
    }
}
