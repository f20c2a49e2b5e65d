namespace tovo.Heroes;

/// <summary>One kind of stamina item that the player owns.</summary>
public sealed class UnityUIStaminaItem(Item item, Action<UnityUIStaminaItem> use) : View
{
    private long _owned = item.Amount;
    private Label staminaAmout = null!;

    public string ItemID => item.Id;

    /// <summary>The stamina that one item gives.</summary>
    public uint quantity => item.Quantity;

    /// <summary>One has been used; the row goes with the last.</summary>
    public void CountDown()
    {
        staminaAmout.Text = $"{--_owned}";
        if (_owned < 1)
            Node.DetachAndDestroy();
    }

    protected override Node Build()
    {
        var slot = Theme.Slot(size: 132);
        slot.Show(item.GetIconSpriteName(), $"{_owned}", item.Rarity);
        staminaAmout = slot.Amount;
        return Theme.CardRow(
            slot,
            Ui.Column(4, Theme.Strong(text: item.GetTitle()), Theme.Caption(text: item.GetDescription())).Grow(),
            Theme.Button("Use", () => use(this)).Small()
        );
    }
}
