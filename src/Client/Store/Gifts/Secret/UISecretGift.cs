/*
 * Holds the secret gift's state, the reward and the moment it opens, and draws it in the HUD. Set
 * takes a server record, turns its seconds into a point in time and redraws; after that
 * UpdateSecretGift runs each second while the view is enabled. The modal reads TimeLeft and
 * RewardItem from here, so both views agree.
 */
namespace tovo.Store;

/// <summary>The HUD's present, which counts down and then pulses until it is collected.</summary>
public sealed class UISecretGift : View
{
    private Label timeDisplay = null!;
    private Image chest = null!;
    private Node normalGlow = null!;
    private Tween? scaleTween;
    private DateTime _opensAt;

    public static bool IsHalloween => GameManager.Instance.SpecialEventType == SpecialEventType.Halloween;

    public Item? RewardItem { get; private set; }

    /// <summary>0 when it is open. It goes by the clock, so it runs on while the HUD is hidden.</summary>
    public int TimeLeft => (int)Math.Max(0, Math.Ceiling((_opensAt - Clock.UtcNow).TotalSeconds));

    /// <summary>
    /// A null record, or an item that GetItem does not find, leaves no reward and hides the
    /// present.
    /// </summary>
    public void Set(JsonNode? record)
    {
        RewardItem = record == null ? null : Game.Instance.Items.GetItem(record.Text("itemId"));
        SetActive(RewardItem != null);
        Set(record.Int("timeLeft"));
    }

    public void Set(float timeLeft)
    {
        // Opens one second earlier than told: 60 gives a TimeLeft of 59 at once, and both 0 and 1
        // mean open now.
        _opensAt = Clock.UtcNow.AddSeconds(timeLeft - 1);
        UpdateSecretGift();
    }

    public void checkGraphics()
    {
        chest.SpriteName = IsHalloween ? "monthly_chest_halloween" : "secret_gift";
        normalGlow.SetActive(!IsHalloween && TimeLeft == 0);
    }

    protected override Node Build() =>
        Ui.Column(
                -12,
                Ui.Stack(normalGlow = Theme.Rays(190).Anchor(Align.Center), chest = Theme.Icon("secret_gift", 116))
                    .Size(120),
                Theme.HudTimer("HudGift", out timeDisplay)
            )
            .AlignChildren(Align.Center)
            .OnClick(() => UIModal.Instance.Show(GameManager.Instance.uiModals.secretGiftModal))
            .Named("Secret Gift");

    protected override void OnEnabled() => Repeat(UpdateSecretGift, 0.0001, 1);

    protected override void OnDisabled() => CancelInvoke(UpdateSecretGift);

    private void UpdateSecretGift()
    {
        timeDisplay.Text = TimeLeft > 0 ? Utils.FormatTime(TimeLeft) : Localization.Get("Collect");
        checkGraphics();
        // Runs each second, so ??= keeps a single endless tween instead of stacking new ones.
        if (TimeLeft == 0)
            scaleTween ??= chest.Node.TweenScale(1.12f, 0.6f).SetLoops(-1, LoopType.Yoyo);
        else if (scaleTween != null)
        {
            // The tween has no end of its own, and may stop anywhere between 1 and 1.12, so the
            // size is reset as well.
            scaleTween.Kill();
            scaleTween = null;
            chest.Scale(1);
        }
    }
}
