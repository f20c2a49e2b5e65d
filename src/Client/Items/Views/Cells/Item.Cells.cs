/*
 * Fills list rows with what an item says and what the player can do with it. A list calls the
 * method for its purpose; the row gets its common texts from BasicSetup, which also drops old
 * actions, and then buttons and new actions as Filling directs. The owned, buy and buy-and-use
 * rows finish with Decorate, so a kind's label goes on last. Nothing is used or bought while
 * filling: the actions run at the tap and lead back to the cell's own methods, through UseFrom or
 * BuyAndUseFrom where a kind may step in.
 */
namespace tovo.Items;

// How an item fills a list row. A kind picks one filling for each of the three kinds of list and may add a label.
public partial class Item
{
    protected enum OwnedRow
    {
        Plain,
        Use,

        /// <summary><see cref="Use"/>, with no information button.</summary>
        Slot,

        /// <summary>The item is spent elsewhere, and an information button says where.</summary>
        Info,

        /// <summary>The item is spent elsewhere; no button at all.</summary>
        NoUse,
    }

    protected enum BuyRow
    {
        Plain,
        Buy,
        BuyOrUse,
    }

    protected enum BuyAndUseRow
    {
        Plain,
        BuyAndUse,
        SameAsBuy,
    }

    protected readonly record struct Fillings(OwnedRow Owned, BuyRow Buy, BuyAndUseRow BuyAndUse)
    {
        public static Fillings UsedOnTimers => new(OwnedRow.Use, BuyRow.Buy, BuyAndUseRow.BuyAndUse);
        public static Fillings UsedFromLists => new(OwnedRow.Slot, BuyRow.BuyOrUse, BuyAndUseRow.BuyAndUse);
        public static Fillings UsedElsewhere => new(OwnedRow.Info, BuyRow.Buy, BuyAndUseRow.BuyAndUse);
        /// <summary>
        /// In the buy-and-use list such an item gets the plain purchase, whose button calls BuyItem
        /// and not BuyAndUseItem.
        /// </summary>
        public static Fillings OnlyBought => new(OwnedRow.Info, BuyRow.Buy, BuyAndUseRow.SameAsBuy);
    }

    /// <summary>
    /// The default value picks Plain three times, because Plain is the first member of each enum
    /// and so zero. Putting another member before it would change the rows of kinds that do not
    /// override this.
    /// </summary>
    protected virtual Fillings Filling => default;

    /// <summary>False keeps the use button of a usable kind hidden.</summary>
    protected virtual bool IsUsable => true;

    /// <summary>The title and text of the information dialog.</summary>
    protected virtual (string Title, string Text) Information => (GetTitle(), GetDescription());

    public string OwnedText => Localization.Fact("OwnItems", Utils.FormatNumber(Amount));

    public virtual void SetItemForDisplay(IItemCell uiItem, bool useButtonVisible)
    {
        var row = Filling.Owned;
        BasicSetup(uiItem);
        uiItem.SetAmount(OwnedText);
        // All three must agree: the list allows the button, the kind is usable now, and the item
        // is not one that is spent elsewhere.
        uiItem.SetUseButtonState(useButtonVisible && IsUsable && row is not (OwnedRow.Info or OwnedRow.NoUse));
        if (row is OwnedRow.Use or OwnedRow.Slot)
            uiItem.OnUse = () => UseFrom(uiItem);
        if (row is OwnedRow.Slot or OwnedRow.Info)
        {
            // Slot comes here as well, to hide the button explicitly; only Info shows it.
            uiItem.SetInfoButtonState(row == OwnedRow.Info);
            uiItem.OnInfo = ShowInformation;
        }
        Decorate(uiItem);
    }

    public virtual void SetItemForBuy(IItemCell uiItem)
    {
        BasicSetup(uiItem);
        uiItem.SetAmount(OwnedText);
        uiItem.SetCost(Utils.FormatNumber(GoldCost));
        if (Filling.Buy != BuyRow.Plain)
            OfferPurchase(uiItem, uiItem.BuyItem);
        // Must follow OfferPurchase, which hides the use button. With none owned only the purchase
        // remains; with 3 owned, a usable kind shows both buttons.
        if (Filling.Buy == BuyRow.BuyOrUse)
        {
            uiItem.OnUse = () => UseFrom(uiItem);
            uiItem.SetUseButtonState(Amount > 0 && IsUsable);
        }
        Decorate(uiItem);
    }

    public virtual void SetItemForBuyAndUse(IItemCell uiItem)
    {
        // Goes through the virtual method, so a kind's own buy row is used here too. Returning at
        // once keeps Decorate from running a second time.
        if (Filling.BuyAndUse == BuyAndUseRow.SameAsBuy)
        {
            SetItemForBuy(uiItem);
            return;
        }

        BasicSetup(uiItem);
        uiItem.SetCost(Utils.FormatNumber(GoldCost));
        if (Filling.BuyAndUse == BuyAndUseRow.BuyAndUse)
            OfferPurchase(uiItem, () => BuyAndUseFrom(uiItem));
        Decorate(uiItem);
    }

    /// <summary>Fills the row of a boost that only a store pack gives.</summary>
    public virtual void SetItemForSmartPromo(IItemCell uiItem)
    {
        BasicSetup(uiItem);
        uiItem.SetGoToStore(true);
        // Without a matching pack the item's own description from BasicSetup stays, and the store
        // button's action does nothing.
        if (FindPromoPack() is { } pack)
            uiItem.SetDescription(Localization.Get("BoostersInfoGoToStore").Replace("{PACK_NAME}", pack.PackName));
        uiItem.OnGoToStore = OpenPromoPack;
    }

    /// <summary>
    /// The amount here is the number selected, not the number owned, and the cost is the price of
    /// one, not multiplied by the selection. The use button is hidden and no action is assigned,
    /// since the row only informs.
    /// </summary>
    public virtual void SetItemForPreview(IItemCell uiItem, uint selectedAmount, bool isBuy)
    {
        BasicSetup(uiItem);
        uiItem.SetAmount(Utils.FormatCount(selectedAmount));
        uiItem.SetCostVisible(isBuy);
        if (isBuy)
            uiItem.SetCost(Utils.FormatNumber(GoldCost));
        uiItem.SetUseButtonState(false);
    }

    public virtual void SetupDisplayItem(IItemUseCell item)
    {
        item.AttachedItem = this;
        item.SetTitle(GetTitle());
        item.SetDescription(GetDescription());
        item.SetOwned(OwnedText, visible: Amount > 0);
        item.SetIcon(GetIconSpriteName());
        item.SetupRarityImage(Rarity);
    }

    /// <summary>What every filling starts with: texts and icon, and no action left on the use and purchase buttons.</summary>
    public void BasicSetup(IItemCell uiItem)
    {
        // Rows can be filled again for another item, and an old action would still act on the
        // previous one. Fillings therefore assign their actions after this call; calling it later
        // would wipe them.
        uiItem.OnPurchase = null;
        uiItem.OnUse = null;
        uiItem.SetDescription(GetDescription());
        uiItem.SetTitle(GetTitle());
        uiItem.Item = this;
        uiItem.ItemKind = ItemKind;
        uiItem.SetIcon(GetIconSpriteName());
    }

    public void OpenPromoPack()
    {
        // Searches again at the tap instead of keeping the pack found while filling, so a product
        // no longer in the list opens nothing.
        if (FindPromoPack() is { } pack)
            UIStorePacks.OpenOn(pack);
    }

    /// <summary>Adds the kind's corner label.</summary>
    protected virtual void Decorate(IItemCell cell) { }

    protected virtual void UseFrom(IItemCell cell) => HandleItemIfPossible(cell.UseItem);

    protected virtual void BuyAndUseFrom(IItemCell cell) => HandleItemIfPossible(cell.BuyAndUseItem);

    protected virtual void ShowInformation() => UIGeneralModal.Inform(Information.Title, Information.Text);

    protected static (string Title, string Text) Translate(string titleTerm, string textTerm) =>
        (Localization.Get(titleTerm), Localization.Get(textTerm));

    private static void OfferPurchase(IItemCell cell, Action purchase)
    {
        cell.SetBuyButtonState(true);
        cell.OnPurchase = purchase;
        cell.SetUseButtonState(false);
    }

    /// <summary>
    /// Takes two steps, from item id to product id and from there to the store product; null if
    /// either is missing.
    /// </summary>
    private IAPStoreProduct? FindPromoPack() =>
        ItemsHandler.PromoPacksWithTempBoosts.TryGetValue(Id, out var productId)
            ? Game.Instance.InAppPurchaseStoreItems.Find(product => product.ProductId == productId)
            : null;
}
