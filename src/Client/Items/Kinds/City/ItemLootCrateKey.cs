/*
 * Represents a gold or silver key whose loot is shown by the tavern window. The key's type selects
 * the icon and the texts, and the result of using it, whether loot or refusal, is passed to that
 * window.
 */
namespace tovo.Items;

/// <summary>Opens a tavern chest.</summary>
public sealed class ItemLootCrateKey : Item<BaseItemLootCrateKey>
{
    public enum Type
    {
        Silver,
        Gold,
    }

    /// <summary>
    /// An unrecognised type counts as silver but keeps index 0. With the offset of 270 it comes to
    /// 270, against 272 for gold and 273 for silver.
    /// </summary>
    public ItemLootCrateKey(JsonNode json)
        : base(new() { ItemCategory = ItemsHandler.ItemCategory.Other })
    {
        (itemDataSpecific.KeyType, OrderIndex) = json.Text("type") switch
        {
            "GOLD" => (Type.Gold, 2),
            "SILVER" => (Type.Silver, 3),
            _ => (Type.Silver, 0),
        };
    }

    public Type KeyType => itemDataSpecific.KeyType;
    public override Action OpenWhereSpent => OpenScreen<UIWindowTavern>;
    protected override Fillings Filling => Fillings.OnlyBought;
    protected override (string, string) Information => Translate(Term, Term + "Info");

    /// <summary>
    /// The enum member's name is part of the text key, as in "LootCrateKeyGold", so renaming a
    /// member breaks the look-up.
    /// </summary>
    private string Term => $"LootCrateKey{KeyType}";

    public override string GetIconSpriteName() => KeyType == Type.Gold ? "key-gold" : "key-silver";

    public override string GetTitle() => Localization.Get(Term);

    public override string GetDescription() => Localization.Get(Term + "Description");

    public override void AfterUseItem(Item item, uint amount, Response response) =>
        UIWindowTavern.SetRewardsToShow(response.Message.GetValue("loot"));

    /// <summary>The tavern tells of it once its chest has shut again.</summary>
    public override void AfterRefusedUse(Response refusal) => UIWindowTavern.SetRewardsToShow(null, refusal);
}
