namespace tovo.Items;

/// <summary>
/// One entry of an item list: a shared definition record, plus this entry's own count, price and role.
/// </summary>
public partial class Item(BaseItem itemData) : ITooltipData
{
    private const string Unnamed = "not SET";

    private static readonly Dictionary<string, ItemOrigin> Origins = new()
    {
        ["shop"] = ItemOrigin.Shop,
        ["tavern"] = ItemOrigin.Tavern,
        ["events"] = ItemOrigin.Event,
        ["supplies"] = ItemOrigin.Supplies,
    };

    public Item()
        : this(new BaseItem()) { }

    protected Item(uint quantity, ItemsHandler.ItemCategory category = ItemsHandler.ItemCategory.Other)
        : this(new BaseItem { Quantity = quantity, ItemCategory = category }) { }

    protected BaseItem itemData { get; } = itemData;

    public ItemKind ItemKind { get; set; }
    public int GoldCost { get; set; }
    public int Amount { get; set; }

    public string Id
    {
        get => itemData.stringId;
        set => (itemData.stringId, IntegerId) = (value, ItemsHandler.ParseId(value) ?? 0);
    }

    public List<ItemOrigin> HowToObtain => itemData.howToObtain;

    public int IntegerId
    {
        get => itemData.IntegerId;
        set => itemData.IntegerId = value;
    }

    public int OrderIndex
    {
        get => itemData.OrderIndex;
        set => itemData.OrderIndex = value;
    }

    /// <summary>What one item gives, in its kind's unit: seconds, resources, points or slots.</summary>
    public uint Quantity
    {
        get => itemData.Quantity;
        set => itemData.Quantity = value;
    }

    public int Weight
    {
        get => itemData.Weight;
        set => itemData.Weight = value;
    }

    public ItemsHandler.ItemCategory ItemCategory
    {
        get => itemData.ItemCategory;
        set => itemData.ItemCategory = value;
    }

    public ItemRarity Rarity
    {
        get => itemData.Rarity;
        set => itemData.Rarity = value;
    }

    public bool blackMarketIsExclussive
    {
        get => itemData.blackMarketIsExclussive;
        set => itemData.blackMarketIsExclussive = value;
    }

    public int blackMarketPreviousGoldCost
    {
        get => itemData.blackMarketPreviousGoldCost;
        set => itemData.blackMarketPreviousGoldCost = value;
    }

    public BlackMarketPosition blackMarketPosition
    {
        get => itemData.blackMarketPosition;
        set => itemData.blackMarketPosition = value;
    }

    public bool IsArenaItem
    {
        get => itemData.IsArenaItem;
        set => itemData.IsArenaItem = value;
    }

    public string ServerCategory
    {
        get => itemData.ServerCategory;
        set => itemData.ServerCategory = value;
    }

    /// <summary>The item that this one is converted from, or 0.</summary>
    public uint ConvertItemID
    {
        get => itemData.ConvertItemID;
        set => itemData.ConvertItemID = value;
    }

    public virtual bool CanUseMultiple => true;

    /// <summary>A use closes the window from which it was made.</summary>
    public virtual bool LeavesItsList => false;

    /// <summary>How many of them, used now, could do something for the player.</summary>
    public virtual long MostOfUse => long.MaxValue;

    /// <summary>How many more than he owns.</summary>
    public long MostToGet => Math.Max(0, MostOfUse - Game.Instance.Items.GetItemsNoOwned(IntegerId));

    /// <summary>False for what could do nothing for the player, whatever his bag holds.</summary>
    public virtual bool HasUse => MostOfUse > 0;

    /// <summary>False once another of them could do nothing more for the player, so that no shop offers it.</summary>
    public bool IsOfUse => HasUse && MostToGet > 0;

    public virtual string GetIconSpriteName() => "";

    public virtual string GetTitle() => Unnamed;

    public virtual string GetDescription() => Unnamed;

    public virtual string GetTooltipTitle() => GetTitle();

    public virtual string GetTooltipDescription() => GetDescription();

    /// <summary>The item's short value text in a store pack's contents.</summary>
    public virtual string GetStoreTypeDisplay() => "";

    /// <summary>Runs <paramref name="action"/>, a use of this item, once the kind's own checks and questions allow.</summary>
    public virtual void HandleItemIfPossible(Action action) => action();

    /// <summary>Called once the server has accepted a use.</summary>
    public virtual void AfterUseItem(Item item, uint amount, Response response) { }

    /// <summary>What the player is told of a use.</summary>
    public virtual string DescribeUse(uint amount) =>
        Mention(amount == 1 ? "ItemsUseMessageConfirmation" : "ItemsMultipleUseMessageConfirmation", amount);

    public virtual void AfterRefusedUse(Response refusal) => Server.Explain(refusal);

    /// <summary>Whether using this right after the other would only replace or repeat what that one does.</summary>
    public virtual bool WouldWaste(Item other) => false;

    public void ReadHowToObtainData(JsonNode? itemObject)
    {
        foreach (var entry in itemObject.GetValue("obtain").Elements())
        {
            if (Origins.TryGetValue(entry.AsText(), out var origin))
                HowToObtain.Add(origin);
        }

        ConvertItemID = itemObject.UInt("convert");
        if (ConvertItemID != 0)
            HowToObtain.Add(ItemOrigin.ConvertItem);
    }

    /// <summary>Fills a term with the item's name and the amount.</summary>
    public string Mention(string term, uint amount) =>
        Localization.Get(term, ("ITEM_AMOUNT", Utils.FormatNumber(amount)), ("ITEM_NAME", GetTitle()));

    /// <summary>Another entry of the same kind on the same definition record.</summary>
    internal Item Copy(ItemKind kind = ItemKind.NotSet, int amount = 0, int goldCost = 0)
    {
        var copy = (Item)MemberwiseClone();
        (copy.ItemKind, copy.Amount, copy.GoldCost) = (kind, amount, goldCost);
        return copy;
    }

    /// <param name="amount">Of this item; the text then names what they come to.</param>
    protected string WithTime(string term, uint amount = 1)
    {
        var time = Utils.FormatTimeFriendly((float)Quantity * amount);
        return Localization.Get(term).Replace("{TIME}", term.Contains("Title") ? time : time.InSentence());
    }

    /// <summary>How many of them give at least so many points.</summary>
    protected long NeededFor(long points) => (points + Quantity - 1) / Quantity;

    protected string WithQuantity(string term, string placeholder, uint amount = 1) =>
        Localization.Get(term).Replace(placeholder, Utils.FormatNumber((long)Quantity * amount));
}

/// <summary>An item kind with a definition record of its own.</summary>
public abstract class Item<TRecord>(TRecord record) : Item(record)
    where TRecord : BaseItem
{
    protected TRecord itemDataSpecific => (TRecord)itemData;
}
