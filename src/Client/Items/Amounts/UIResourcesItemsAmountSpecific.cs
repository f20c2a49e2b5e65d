/*
 * Runs one amount window for several item families, which differ in title, icon, notice, upper
 * limit and starting quantity. A ShowItemsAmount method hands a family and a suggested quantity to
 * Open, which stores them in fields before it shows the window. Propose reads those fields to look
 * up the owned and the purchasable items, and passes both to ShowAmounts with the range to choose
 * from. For stamina, a repeating job also keeps the needed amount current while the window is
 * enabled.
 */
namespace tovo.Items;

/// <summary>Gets experience, stamina, bookmark slots or a change of side from items.</summary>
public sealed partial class UIResourcesItemsAmountSpecific : ItemsAmountWindow
{
    private const int SlotsPerBookmarkItem = 5;

    private Label _title = null!;
    private ItemsHandler.ItemCategoryTypeNames selectedItemCategory;
    private bool dontUseBigUnitFormat;

    /// <summary>
    /// Worked out anew on each read, so the texts follow selectedItemCategory. A category without
    /// an arm of its own gets the lord XP texts.
    /// </summary>
    private (string Icon, string Title, string NoItems) Family =>
        selectedItemCategory switch
        {
            ItemsHandler.ItemCategoryTypeNames.bookmarkSlots => ("bookmarkItem", "BookmarkSlots", "NoBookmarksNotice"),
            ItemsHandler.ItemCategoryTypeNames.changeSide => (
                "change_player_side",
                "ChangePlayerSideItemName",
                "ChangePlayerSideItemMissing"
            ),
            ItemsHandler.ItemCategoryTypeNames.heroStamina => ("stamina", "Stamina", "NotEnoughGold"),
            _ => ("lordXpItem", "LordXP", "LordXpItemMissing"),
        };

    /// <summary>The most that is of use.</summary>
    private uint? Limit =>
        selectedItemCategory switch
        {
            ItemsHandler.ItemCategoryTypeNames.bookmarkSlots => FreeBookmarkSlots,
            ItemsHandler.ItemCategoryTypeNames.lordXp => Capped(Game.Instance.HeroHandler.MissingLordXp),
            _ => null,
        };

    /// <summary>
    /// The cast makes the subtraction run in long, so a capacity above the maximum gives Capped a
    /// negative number instead of wrapping around.
    /// </summary>
    private static uint FreeBookmarkSlots =>
        Capped((long)Game.Instance.MaxBookmarksCapacity - Game.Instance.BookmarksCapacity);
    /// <summary>
    /// Three bookmark items come to 15 slots; if none is owned, the null falls back to 0.
    /// </summary>
    private static uint OwnedBookmarkSlots => (uint)(SlotsPerBookmarkItem * (Items.GetItemBookmark()?.Amount ?? 0));
    private static Hero Hero => Game.Instance.HeroHandler.Hero;
    /// <summary>
    /// Without a stamina value nothing counts as missing, so the result is 0.
    /// </summary>
    private static uint MissingStamina =>
        Game.Instance.HeroHandler.StaminaProperty.Value is { } stamina
            ? Capped((long)stamina.Capacity - stamina.Amount)
            : 0;

    public void ShowItemsAmountLordXp() =>
        Open(
            ItemsHandler.ItemCategoryTypeNames.lordXp,
            Capped((long)Hero.GetLevelExperienceCap(Hero.Level + 1) - (long)Hero.CurrentLevelXP),
            inOnes: false
        );

    /// <summary>
    /// The smaller of the two sides is suggested: 15 owned slots with 10 free ones start at 10.
    /// </summary>
    public void ShowItemsAmountBookmarks() =>
        Open(
            ItemsHandler.ItemCategoryTypeNames.bookmarkSlots,
            Math.Min(OwnedBookmarkSlots, FreeBookmarkSlots),
            inOnes: true
        );

    public void ShowItemsAmountStamina() =>
        Open(ItemsHandler.ItemCategoryTypeNames.heroStamina, MissingStamina, inOnes: false);

    protected override Node Build() => Page(_title = Theme.Title(), tabs: null);

    protected override void Propose()
    {
        var name = selectedItemCategory.ToString();
        var owned = Items.GetMyItems(name, includeEmpties: false);
        (_title.Term, noItemsLabel.Term) = (Family.Title, Family.NoItems);
        // The title's term has to be set before this call, because _title.Text is read back as one
        // of its arguments.
        ShowAmounts(
            owned,
            Items.GetStoreItems(name),
            RangeFor(Worth(owned), Items.GetResourceItemsForGold(name, Game.Instance.GoldAmount)),
            (_title.Text, Family.Icon, Localization.Get("ItemsGeneralHowManyItems"))
        );
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        // It grows by itself, and marches take of it.
        if (selectedItemCategory != ItemsHandler.ItemCategoryTypeNames.heroStamina)
            return;
        KeepUpToDate(ShowMissingStamina);
        Repeat(ShowMissingStamina, 1, 1);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        // Ends the repeat that OnEnabled started for stamina; the other families pass here too,
        // with none started.
        CancelInvoke(ShowMissingStamina);
    }

    private void ShowMissingStamina() => moreItemsSlider.ShowNeeded(MissingStamina);

    private QuantityRange RangeFor(uint owned, long buyable)
    {
        // A null Limit becomes uint.MaxValue, which leaves both minimums below unaffected. With 30
        // owned, 100 buyable and a limit of 50, the range gets 30 and 50.
        var most = Limit ?? uint.MaxValue;
        return new QuantityRange(
            selectedQuantity,
            Math.Min(owned, most),
            Math.Min(Capped(owned + buyable), most),
            Limit,
            dontUseBigUnitFormat
        );
    }

    private void Open(ItemsHandler.ItemCategoryTypeNames family, uint quantity, bool inOnes)
    {
        (selectedItemCategory, selectedQuantity, dontUseBigUnitFormat) = (family, quantity, inOnes);
        UIWindow.Show(Node);
    }
}
