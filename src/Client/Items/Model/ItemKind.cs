namespace tovo.Items;

/// <summary>What a list entry stands for.</summary>
public enum ItemKind
{
    NotSet,
    MyItem,
    StoreItem,
    PromoPackItem,
}
