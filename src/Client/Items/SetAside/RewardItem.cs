/*
 * Setup looks the item up by Id and fills the icon and label that Build made; an unknown item
 * keeps its row, with null passed for its picture and name.
 */
namespace tovo.UI;

/// <summary>A row with an item's icon, amount and name.</summary>
public sealed class RewardItem : View
{
    private IconSlot icon = null!;
    private Label amount = null!;

    public void Setup(ItemModel item)
    {
        var known = Game.Instance.Items.GetItem(item.Id);
        icon.Show(known?.GetIconSpriteName());
        amount.Text = Utils.NameCount(known?.GetTooltipTitle(), (long)item.Amount);
    }

    protected override Node Build() => Theme.CardRow(icon = Theme.Slot(size: 112), amount = Theme.Strong().Grow());
}
