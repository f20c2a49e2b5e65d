/*
 * Shows one prize as a row with picture, name and amount. UIGameEventRewardDisplay creates the
 * rows, fills each through SetItem, which looks up the item and passes its details to Set, and
 * then hides the last row's border.
 */
namespace tovo.Events;

/// <summary>A line of a prize list: a picture, a name and how many.</summary>
public class UIGameEventPrizeListing : View
{
    private IconSlot icon = null!;
    private Label itemName = null!;
    private Label multiplierLabel = null!;

    /// <summary>The line under the row, which the last one hides.</summary>
    public Node border { get; private set; } = null!;

    public void Set(string name, string multiplier, string sprite, ItemRarity rarity = ItemRarity.None)
    {
        (itemName.Text, multiplierLabel.Text) = (name, multiplier);
        icon.Show(sprite, rarity: rarity);
    }

    // TODO(events): SetGift
    public void SetItem(JsonNode? prize)
    {
        // The amount stays text and is not parsed, so "3" is shown as "3x".
        var (id, amount) = (prize.Text("id"), prize.Text("amount"));
        if (Game.Instance.Items.GetItem(id) is not { } item)
        {
            // An unknown id is logged and the row is left unfilled; it is not removed, and the
            // caller goes on with the next prize.
            Log.Error("Item does not exist. [{Id:l}]", id);
            return;
        }
        Set(item.GetTitle(), $"{amount}x", item.GetIconSpriteName(), item.Rarity);
        // The node is named after its content, for example "3" followed by the item's title.
        Node.Name = $"{amount} {item.GetTitle()}";
    }

    protected override Node Build() =>
        Ui.Column(
            Ui.Row(
                    Theme.Gap,
                    icon = Theme.Slot(size: 96),
                    itemName = Theme.Body().Grow(),
                    multiplierLabel = Theme.Strong()
                )
                .Pad(0, 8),
            border = Ui.Box(Color.Hex(0xA67C3E, 0.3f)).Height(2)
        );
}
