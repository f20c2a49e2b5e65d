/*
 * Identifies inventory tabs by values that count from 0 in declaration order.
 */
namespace tovo.Items;

/// <summary>The inventory's tabs.</summary>
public enum InventoryView
{
    Resources,
    SpeedUps,
    Boosters,
    Commanders,
    Other,
}
