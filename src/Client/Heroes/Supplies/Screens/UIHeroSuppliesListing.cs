/*
 * Shows one supply with its texts, bonuses and buttons. SetCategoryItem and SetItem both go
 * through SetSuppliesItem, which stores the item, slot and expiry that the click handlers and the
 * countdown read later, and then adapt the card to their own window. A row with an expiry gets a
 * line that counts down each second; any other row shows its two durations instead.
 */
namespace tovo.Heroes;

/// <summary>A row of either supplies window.</summary>
public sealed class UIHeroSuppliesListing : GearListing
{
    private const string activeTimerColorCode = "[FF0000FF]";

    private Button detailsButton = null!;
    private Node activeTimerInCategorySprite = null!;
    private SuppliesItemState currentItemState = null!;
    private int slotId = 1;
    private UIDetailRow? timerRow;
    /// <summary>
    /// The expiry this row shows, which can differ from that of currentItemState: a row for stock
    /// may carry the time of a set-aside copy of the same level. Zero or less means that nothing is
    /// running.
    /// </summary>
    private int finishAt = SuppliesItemState.NotStarted;

    protected override HeroUpgradeTimer? Timer => Game.Instance.UpgradeSuppliesTimer;
    /// <summary>
    /// This compares references, so another entry of the same kind and level does not count as the
    /// one being upgraded.
    /// </summary>
    protected override bool IsUpgrading => Timer != null && currentItemState == Supplies.UpgradingItem;

    private static HeroSuppliesState Supplies => Game.Instance.HeroCurrentSupplies;
    private static UIScripts Scripts => GameManager.Instance.uiScripts;

    /// <summary>
    /// Empties the grid first, so durations or a timer line must be added after this call. The
    /// upgrade overlay uses it as well, with the increase shown.
    /// </summary>
    public static void SetUpDetails(Node grid, UpgradeOffer offer, bool showIncrease)
    {
        Utils.ClearChildren(grid);
        foreach (var (title, bonus, addedBonus) in offer.Bonuses())
            AddDetailItem(grid, title, bonus, showIncrease ? addedBonus : 0);
    }

    /// <summary>As the supply in the slot, or as the best of its kind.</summary>
    public void SetCategoryItem(SuppliesItemState itemState, int slot)
    {
        SetSuppliesItem(itemState, slot, itemState.FinishAt);
        // The clock appears if a copy of this kind is set aside at whatever level, so it may refer
        // to a lower level than the one on the row.
        activeTimerInCategorySprite.SetActive(
            Supplies.CurrentSuppliesItems.Exists(entry => entry.IsSetAside && entry.SuppliesId == itemState.SuppliesId)
        );
        // Entries outside a slot have SlotId 0, so only the supply placed in this slot turns
        // green.
        card.Background(itemState.SlotId == slot ? "frame_card_green" : "frame_card");
        ownedProgressBar.SetActive(!itemState.IsEquipped);
        detailsButton.SetActive(!itemState.IsEquipped);
        // Upgrades are left to the rows per level that the Details button leads to.
        upgradeParent.SetActive(false);
    }

    /// <summary>As one level of its kind.</summary>
    /// <param name="runsUntil">The expiry of that level's opened copy, if there is one.</param>
    public void SetItem(SuppliesItemState itemState, int slot, int runsUntil, bool isUpgrading)
    {
        SetSuppliesItem(itemState, slot, runsUntil);
        if (!isUpgrading)
            return;
        // SetSuppliesItem shows this button for an item outside a slot, so hiding it has to come
        // afterwards.
        equipButton.SetActive(false);
        card.Background("frame_card_gold");
    }

    protected override Node Build() =>
        Layout(lines => lines, detailsButton = Theme.Button("Details", OnShowDetailsClick, Tone.Blue).Small().Hidden())
            .Do(_ =>
                activeTimerInCategorySprite = Theme
                    .Icon("icon_clock", 56)
                    .Anchor(Align.TopLeft, -12, 12)
                    .Hidden()
                    .In(picture)
            );

    /// <summary>
    /// The countdown repeats only if the timer line exists by now. A row that got its item after
    /// being enabled would show the time once and then stand still.
    /// </summary>
    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (timerRow != null)
            Repeat(CountDown, 0, 1);
    }

    protected override void OnEquipClick() =>
        Scripts.uiEquipSuppliesConfirmation.ShowConfirmationForItem(currentItemState, slotId);

    protected override void OnRemoveClick() =>
        GameManager.Instance.UnequipSupply(currentItemState, slotId, reloadWindow: true);

    protected override void OnUpgradeClick() => Scripts.uiUpgradeSuppliesOverlay.ShowUpgradeOverlay(currentItemState);

    /// <summary>
    /// The increase is written only when it is above zero, and either ending closes the [c] tag
    /// opened at the start.
    /// </summary>
    private static void AddDetailItem(Node grid, string title, float bonus, float addedBonus) =>
        GearWidgets.AddLine(
            grid,
            title,
            $"[c][110000FF] {Utils.FormatPercent(bonus)}"
                + (addedBonus > 0 ? $" [004E29FF]+{Utils.FormatPercent(addedBonus)}[/c]" : "[/c]")
        );

    private static string Urgent(string text) => $"[c]{activeTimerColorCode}{text}[-][/c]";

    private void SetSuppliesItem(SuppliesItemState itemState, int slot, int runsUntil)
    {
        (currentItemState, slotId, finishAt) = (itemState, slot, runsUntil);
        var (kind, offer) = (itemState.Definition, itemState.Offer);
        Describe(kind.LocalizedName, offer.LevelText, kind.IconName, UIHeroSupplies.GetIconBackgroundSprite(kind));
        ShowUpgrade(offer);
        equipButton.SetActive(!itemState.IsEquipped);
        removeButton.SetActive(itemState.IsEquipped);

        SetUpDetails(detailsGrid, offer, showIncrease: false);
        // SetUpDetails has just cleared the grid, so these lines land below the bonuses.
        if (finishAt > 0)
            AddActiveTimer();
        else
        {
            // Levels count from 1 and the list from 0, so level 3 reads index 2. This time leaves
            // bonuses out, while RealTime includes them.
            AddDuration("OriginalTime", kind.GetOriginalTimeForLevel(offer.Level - 1));
            AddDuration("RealTime", itemState.RealTime);
        }
    }

    private void AddDuration(string term, float seconds) =>
        GearWidgets.AddLine(detailsGrid, Localization.Get(term), Utils.FormatTime(seconds));

    /// <summary>
    /// The line starts with an empty value, and the direct call to CountDown fills it without
    /// waiting for the first repeat.
    /// </summary>
    private void AddActiveTimer()
    {
        timerRow = GearWidgets.AddLine(detailsGrid, Urgent(Localization.Get("SuppliesActiveTime")), "");
        CountDown();
    }

    // The row stays until its window is filled again.
    private void CountDown()
    {
        var seconds = Math.Max(0, Utils.GetRemainingTime(finishAt));
        timerRow!.rightValues[0].Text = Urgent(Utils.FormatTime(seconds));
        if (seconds > 0)
            return;
        // Without the cancel, the expired supplies would be cleared again on every further second.
        CancelInvoke(CountDown);
        Game.Instance.ClearExpiredSupplies();
    }

    private void OnShowDetailsClick() => Scripts.uiHeroSuppliesWindow.ShowAvailableSupplies(currentItemState, slotId);
}
