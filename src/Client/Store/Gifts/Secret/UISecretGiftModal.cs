/*
 * Shows the gift that the HUD's present holds, and keeps no state of its own. UpdateView reads the
 * time and the reward afresh each second while the modal is open, so the closed chest turns into
 * the open one before the player's eyes. Collect passes the work to GameManager, whose reply goes
 * to the HUD's present.
 */
namespace tovo.Store;

/// <summary>The secret gift at large: closed with its countdown, or open with its reward.</summary>
public sealed class UISecretGiftModal : View
{
    private Button collectButton = null!;
    private Label collectButtonLabel = null!;
    private Image chestSprite = null!;
    private Node rewardBackgroundSprite = null!;
    private IconSlot rewardSprite = null!;
    private Label rewardLabel = null!;

    private static GameManager Manager => GameManager.Instance;

    public void UpdateView()
    {
        var (timeLeft, reward) = (Manager.uiScripts.uiSecretGift.TimeLeft, Manager.uiScripts.uiSecretGift.RewardItem);
        var isOpen = timeLeft == 0;
        // Halloween is tested first, so its chest looks the same whether open or closed.
        chestSprite.SpriteName =
            UISecretGift.IsHalloween ? "monthly_chest_halloween"
            : isOpen ? "secret_gift_open"
            : "secret_gift";
        rewardBackgroundSprite.SetActive(isOpen);
        // The slot is filled even while the gift is closed, with no rarity if there is no item,
        // but it stays hidden until the time is up.
        rewardSprite.Show(reward?.GetIconSpriteName(), rarity: reward?.Rarity ?? ItemRarity.None);
        rewardSprite.SetActive(isOpen);
        rewardLabel.Text = isOpen ? reward?.GetTitle() ?? "" : Localization.Get("SecretGiftWaiting");
        // The button opens at 0 seconds; before that its own label carries the countdown.
        collectButton.Interactable = isOpen;
        collectButtonLabel.Text = isOpen
            ? Localization.Get("Collect")
            : $"{Localization.Get("TimeSecretGift")}  {Utils.FormatTime(timeLeft)}";
    }

    protected override Node Build() =>
        Theme.DialogBox(
            Theme.Title("SecretGiftTitle"),
            Close,
            Ui.Stack(
                    rewardBackgroundSprite = Theme.Rays(520).Anchor(Align.Center),
                    chestSprite = Theme.Icon(size: 340).Anchor(Align.Center, 0, -50),
                    rewardSprite = Theme.Slot(size: 160).Anchor(Align.Top)
                )
                .Height(460),
            rewardLabel = Theme.Strong().Balanced().Centered(),
            collectButton = Theme
                .Button(out collectButtonLabel, "Collect", Collect)
                .Named("Collect Button")
                .Sound(ButtonSound.Type.Reward)
        );

    protected override void OnEnabled()
    {
        // Fills the view at once, since the repeat first runs after a second and would show stale
        // content until then.
        UpdateView();
        Repeat(UpdateView, 1, 1);
    }

    protected override void OnDisabled() => CancelInvoke(UpdateView);

    private void Close() => UIModal.Instance.Hide(Node);

    private void Collect()
    {
        // Closes without waiting for the answer, so one opening gives one request; the result
        // appears as a notification.
        Close();
        Manager.CollectSecretGift();
    }
}
