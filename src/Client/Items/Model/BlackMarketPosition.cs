namespace tovo.Items;

/// <summary>The value names are the server's names for the slots.</summary>
public enum BlackMarketPosition
{
    firstItem,
    secondItem,
    thirdItem,
    fourthItem,
}
