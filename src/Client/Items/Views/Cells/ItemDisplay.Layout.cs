namespace tovo.Items;

public partial class ItemDisplay
{
    /// <summary>The marker of an item that the player has not looked at yet. It starts hidden.</summary>
    internal static Node NewBubble() =>
        Ui.Stack(Theme.Strong("NewItem").FontSize(28).Tint(Color.White).OneLine())
            .Background("badge_red")
            .Pad(16, 0)
            .Height(48)
            .IgnoresInput()
            .Named("New")
            .Hidden();

    protected override Node Build()
    {
        _slot = Node.With<IconSlot>();
        _slot.Icon.Anchor(new Vector2(0.16f, 0.13f), new Vector2(0.84f, 0.81f));
        _slot.Amount.FontSize(38).Margin(22, 12);
        return _button = Ui.Button(_slot.With(_newBubble = NewBubble().Anchor(Align.BottomLeft, 8, 12)), OnClick);
    }
}
