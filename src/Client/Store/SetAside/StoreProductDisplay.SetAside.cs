/*
 * Grades a product by its defaultValue: 100 is Common, 1999 Rare, 2000 Epic, 7500 still Epic and
 * 7501 Legendary.
 */
namespace tovo.Store;

// What nothing calls now.
public partial record StoreProductDisplay
{
    public ItemRarity GetRarity() =>
        defaultValue switch
        {
            > 7500 => ItemRarity.Legendary,
            >= 2000 => ItemRarity.Epic,
            > 100 => ItemRarity.Rare,
            _ => ItemRarity.Common,
        };
}
