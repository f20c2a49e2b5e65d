/*
 * Draws one slot as empty, locked or filled, and rewrites the remaining time of a filled one every
 * second. UIHeroSupplies resets it with SetEmptyItem before setting a new content, and CountDown
 * returns it to empty by itself when the time is up. A click opens the list of supplies, or asks
 * about going to the research when the slot is locked.
 */
namespace tovo.Heroes;

/// <summary>One supply slot, counting down what it holds.</summary>
public sealed class UIHeroSupply : GearSlot
{
    private Label timerLabel = null!;
    private Node _timerBadge = null!;
    private SuppliesItemState? _supply;

    public int slotIndex { get; init; }

    protected override Color LockColor => Color.White;

    public void SetEmptyItem()
    {
        // Otherwise the countdown of the former supply would go on behind the placeholder.
        CancelInvoke();
        _timerBadge.SetActive(false);
        Show(UIHeroSupplies.GetIconBackgroundSprite(null), "supplies_placeholder", level: null, highlighted: false);
    }

    public void SetSupplyItem(SuppliesItemState supply)
    {
        // The highlight depends on the stock entry of this kind and level, not on the placed copy.
        // Without stock there is none.
        var stock = Game.Instance.HeroCurrentSupplies.FindStock(supply.SuppliesId, supply.CurrentLevel);
        Show(
            UIHeroSupplies.GetIconBackgroundSprite(supply.Definition),
            supply.Definition.IconName,
            supply.Offer.LevelText,
            highlighted: stock?.IsUpgradeAvailable == true
        );
        _supply = supply;
        _timerBadge.SetActive(true);
        // A refresh can set a supply while the last countdown still runs, so that one is stopped
        // before a new one starts.
        CancelInvoke();
        Repeat(CountDown, 1, 1);
        // Fills the label without waiting a second. It comes after Repeat so that, if the time is
        // already up, SetEmptyItem also cancels the new repeat.
        CountDown();
    }

    protected override Node Build() =>
        base.Build()
            .With(
                _timerBadge = Theme
                    .Pill(timerLabel = Theme.Strong().FontSize(26).OneLine())
                    .Pad(14, 0)
                    .MinHeight(42)
                    .IgnoresInput()
                    .Anchor(Align.Top, 0, 22)
            );

    /// <summary>
    /// Enabling the slot does not resume the countdown; the next SetSupplyItem does.
    /// </summary>
    protected override void OnDisabled() => CancelInvoke();

    protected override void OnOpenEquipClick()
    {
        var scripts = GameManager.Instance.uiScripts;
        if (isAvailableForUnlock)
            UIGeneralModalWithConfirmation.AskTerms(
                "Warning",
                "ResearchSupplySlotNotification",
                () => scripts.uiResearchTrees.SetResearchCategory(ResearchTypes.Category.Supply)
            );
        else
            scripts.uiHeroCategorySuppliesWindow.ShowCategories(slotIndex);
    }

    private void CountDown()
    {
        if (_supply is { SecondsLeft: > 0 and var seconds })
            timerLabel.Text = Utils.FormatTime(seconds);
        else
            SetEmptyItem();
    }
}
