/*
 * Shows one alliance gift and lets the player open or clear it. Set describes the gift from its
 * type's configuration and then puts the row into its state; a waiting gift gets a repeating
 * countdown that turns the row into an expired one when time runs out. Expired and opened rows
 * share SetSpent, which ends the countdown and swaps the open button for the clear button.
 * Requests go through GameManager, whose callbacks come back to ShowOpened and ShowCleared.
 */
namespace tovo.Alliances;

/// <summary>One gift's row: waiting with its countdown, opened, or expired.</summary>
public sealed partial class UIAllianceGift : View
{
    /// <summary>
    /// Opened gifts of these types keep the icon from their configuration; others change to the
    /// icon of what they held.
    /// </summary>
    private static readonly int[] TypesThatKeepTheirIcon = [AllianceGiftItem.EventGoldType, 6, 7, 8];

    private Label giftName = null!;
    private Label giftRewards = null!;
    private Label giftPoints = null!;
    private Label timer = null!;
    private Label giftInfo = null!;
    private Button openGiftButton = null!;
    private Button clearGiftButton = null!;
    private Image giftIcon = null!;
    private Image background = null!;
    private Image statusIcon = null!;

    /// <summary>The row can still be opened.</summary>
    public bool isAvailable { get; private set; } = true;
    public AllianceGift activeGift { get; private set; } = null!;

    /// <param name="isLast">The row goes below those that are still to be opened.</param>
    public void Set(AllianceGift gift, bool isLast)
    {
        // Must come first, since the description and the states below read activeGift.
        activeGift = gift;
        // The list sorts its rows by name, so the prefix decides the group. It is put before
        // whatever name the node has, so a second call on the same row would add another prefix.
        Node.Name = (isLast ? "Z" : "_") + Node.Name;
        // Runs before the state is chosen because SetCollected may replace the icon set here. A
        // type without configuration leaves the labels as they were built.
        if (Game.AllianceGifts.TryGetValue(gift.Type, out var currentGiftConfig))
            Describe(currentGiftConfig);

        if (gift.IsCollected)
            SetCollected();
        else if (gift.IsExpired)
            SetExpired();
        else if (gift.IsAvailable)
        {
            // The repeat is started before the direct call, which fills the label at once. If that
            // call finds the gift expired, SetSpent cancels the repeat; in the reverse order it
            // would go on running on a spent row.
            Repeat(UpdateGiftTimer, 0.001, 1);
            UpdateGiftTimer();
        }
    }

    public void UpdateGiftTimer()
    {
        // Zero time left still counts as waiting, in line with AllianceGift.IsExpired, which needs
        // the clock to be past the date.
        var giftExpireTime = activeGift.ExpireDate - Game.Instance.CurrentUtcTime;
        if (giftExpireTime < TimeSpan.Zero)
            SetExpired();
        else
            timer.Text = Localization.Fact(
                "GiftExpiresIn",
                $"[76FF00]{Utils.FormatTime((float)giftExpireTime.TotalSeconds)}[-]"
            );
    }

    public void SetExpired()
    {
        SetSpent($"- [FF2F2F]{Localization.Get("ExpiredAllianceGift").ToLocalUpper()}[-]");
        statusIcon.SetActive(true);
    }

    public void SetCollected()
    {
        // The empty text hides the whole timer pill.
        SetSpent("");
        // A reward without an item, such as loyalty points, falls back to the points icon.
        if (!TypesThatKeepTheirIcon.Contains(activeGift.Type))
            giftIcon.SpriteName = activeGift.RewardItem?.GetIconSpriteName() ?? "alliance_points";
    }

    public void CollectAllianceGift()
    {
        // Blocks a second press while the request is out; ShowOpened enables the button again
        // after success and refusal alike.
        openGiftButton.Interactable = false;
        GameManager.Instance.CollectAllianceGift(activeGift, ShowOpened);
    }

    public void ClearAllianceGift()
    {
        clearGiftButton.Interactable = false;
        GameManager.Instance.ClearAllianceGift(activeGift, ShowCleared);
    }

    /// <summary>Hides its row.</summary>
    public void RemoveGift() => SetActive(false);

    protected override void OnDisabled() => CancelInvoke();

    /// <summary>
    /// Gives an empty text, and so a hidden line, when the gift has no pack or the pack is not in
    /// the store's list. A pack that is found but has no name uses the backup wording.
    /// </summary>
    private static string BuyerOf(AllianceGift gift) =>
        Game.Instance.StorePacksInfo.Find(pack => gift.PackId != -1 && pack.InternalId == gift.PackId) is { } bought
            ? Localization.Get(
                bought.PackName is { Length: > 0 } ? "AllianceGiftShowCustomer" : "AllianceGiftShowCustomerBackup",
                ("PACK_NAME", bought.PackName),
                ("CUSTOMER_NAME", gift.PlayerName)
            )
            : "";

    private static void ShowLine(Label label, string text)
    {
        label.Text = text;
        label.SetActive(text.Length > 0);
    }

    /// <summary>
    /// For event gold, the amount goes into the name in place of {AMOUNT} and into the points line,
    /// so the separate reward line is left empty. With a reward of 500, a name like "{AMOUNT} gold"
    /// becomes "500 gold".
    /// </summary>
    private void Describe(AllianceGiftItem config)
    {
        var (isGold, reward) = (config.Type == AllianceGiftItem.EventGoldType, activeGift.Reward);
        giftName.Text = isGold ? config.Name.Replace("{AMOUNT}", reward) : config.Name;
        giftPoints.Text = isGold
            ? ResourcesTypes.NameAmount(ResourcesTypes.GOLDKVK, reward)
            : Localization.Get("OpenedGiftPoints", ("AMOUNT", Utils.FormatNumber(config.Points)));
        ShowLine(giftRewards, isGold ? "" : reward);
        ShowLine(giftInfo, BuyerOf(activeGift));
        giftIcon.SpriteName = config.Icon;
    }

    /// <summary>
    /// Final for the row: nothing here makes it available again. isAvailable is what the window
    /// reads to choose gifts for opening all at once.
    /// </summary>
    private void SetSpent(string timerText)
    {
        CancelInvoke();
        timer.Text = timerText;
        timer.Node.Parent!.SetActive(timerText.Length > 0);
        openGiftButton.SetActive(false);
        clearGiftButton.SetActive(true);
        background.Opacity(0.3f);
        giftIcon.Opacity(0.7f);
        isAvailable = false;
    }

    // Here and below, the list may have been rebuilt while the reply was on its way.
    private void ShowOpened(AllianceGift? opened)
    {
        if (!this.IsAlive())
            return;
        openGiftButton.Interactable = true;
        if (opened == null)
            return;
        // The opened gift has replaced the closed one in the player's list. Clearing removes by
        // reference, so a row still holding the closed object would leave the opened one behind.
        activeGift = opened;
        ShowLine(giftRewards, opened.Reward);
        SetCollected();
    }

    private void ShowCleared(bool succeeded)
    {
        if (!this.IsAlive())
            return;
        clearGiftButton.Interactable = true;
        if (succeeded)
            RemoveGift();
    }
}
