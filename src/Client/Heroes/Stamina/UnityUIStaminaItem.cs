/*
 * Shows one stamina item as a row with its icon, text and use button. The button passes the row
 * itself to the given action, which can then read ItemID and quantity.
 */
namespace tovo.Heroes;

/// <summary>One kind of stamina item that the player owns.</summary>
public sealed class UnityUIStaminaItem(Item item, Action<UnityUIStaminaItem> use) : View
{
    private Label staminaAmout = null!;

    public string ItemID => item.Id;

    /// <summary>The stamina that one item gives.</summary>
    public uint quantity => item.Quantity;

    public void Count(long owned) => staminaAmout.Text = $"{owned}";

    protected override Node Build()
    {
        var slot = Theme.Slot(size: 132);
        slot.Show(item.GetIconSpriteName(), $"{item.Amount}", item.Rarity);
        // The slot's own label, kept so that Count can change the number without a new row; Count
        // therefore needs Build to have run.
        staminaAmout = slot.Amount;
        return Theme.CardRow(
            slot,
            Ui.Column(4, Theme.Strong(text: item.GetTitle()), Theme.Caption(text: item.GetDescription())).Grow(),
            Theme.UseButton(() => use(this)).Small()
        );
    }
}
