namespace tovo.Items;

/// <summary>What a list entry stands for.</summary>
public enum ItemKind
{
    NotSet,
    MyItem,
    StoreItem,
    PromoPackItem,
}

public enum ItemRarity
{
    Common = 1,
    Rare = 2,
    Epic = 3,
    Legendary = 4,
    None = 99,
}

public enum ItemOrigin
{
    ConvertItem,
    Shop,
    Tavern,
    Event,
    Supplies,
}

/// <summary>The value names are the server's names for the slots.</summary>
public enum BlackMarketPosition
{
    firstItem,
    secondItem,
    thirdItem,
    fourthItem,
}

public enum TokenType
{
    None,
    Common,
    Rare,
}
