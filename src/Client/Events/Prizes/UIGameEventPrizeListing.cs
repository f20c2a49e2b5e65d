/*
 * Draws one prize as a row and fills whole lists of them. AddRows makes a row from the given
 * template for each prize and calls Set, which reads the JSON as a gift or as an item. Both look
 * their subject up by id and end in SetCounted. A derived row can override SetGift to read gifts
 * in another shape, and its template passes it to AddRows.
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

    /// <summary>Adds a row for each prize after those that the grid has.</summary>
    public static void AddRows(
        Node grid,
        JsonArray? prizes,
        Func<UIGameEventPrizeListing> rowTemplate,
        GameEventPrize.EventPrizeType prizeType
    )
    {
        // Stays null when the prizes are null or empty, and then no line is hidden.
        UIGameEventPrizeListing? last = null;
        // The row is put into the grid first and filled afterwards, so a prize that is not found
        // still takes up a row.
        foreach (var prize in prizes ?? [])
            (last = rowTemplate().In(grid)).Set(prize, prizeType);
        last?.border.SetActive(false);
    }

    public void Set(string name, string multiplier, string sprite, ItemRarity rarity = ItemRarity.None)
    {
        (itemName.Text, multiplierLabel.Text) = (name, multiplier);
        icon.Show(sprite, rarity: rarity);
    }

    public void Set(JsonNode? prize, GameEventPrize.EventPrizeType prizeType)
    {
        if (prizeType == GameEventPrize.EventPrizeType.Gift)
            SetGift(prize);
        else
            SetItem(prize);
    }

    /// <summary>
    /// Virtual because the prizes of top ranks name the gift's id and amount differently from those
    /// of thresholds.
    /// </summary>
    public virtual void SetGift(JsonNode? prize)
    {
        // FindGift has already logged an unknown type, so the row is just left unfilled.
        if (FindGift(prize.Int("type")) is { } gift)
            SetCounted(gift.Name, prize.Text("amount"), gift.Icon);
    }

    public void SetItem(JsonNode? prize)
    {
        var (id, amount) = (prize.Text("id"), prize.Text("amount"));
        // An unknown id is logged and the row stays unfilled, while the rest of the list goes on.
        if (Game.Instance.Items.GetItem(id) is not { } item)
        {
            Log.Error("Item does not exist. [{Id:l}]", id);
            return;
        }
        SetCounted(item.GetTitle(), amount, item.GetIconSpriteName(), item.Rarity);
    }

    protected static AllianceGiftItem? FindGift(int type)
    {
        // When the type is unknown, gift is null, and callers must check for it.
        if (!Game.AllianceGifts.TryGetValue(type, out var gift))
            Log.Error("Item does not exist. [{Type}]", type);
        return gift;
    }

    protected void SetCounted(string name, string amount, string sprite, ItemRarity rarity = ItemRarity.None)
    {
        // An amount of 5 reads "x5", and the node is named "5" and the prize's name. Gifts pass no
        // rarity, so their slot gets None.
        Set(name, $"x{amount}", sprite, rarity);
        Node.Name = $"{amount} {name}";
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
            border = EventWidgets.Line()
        );
}
