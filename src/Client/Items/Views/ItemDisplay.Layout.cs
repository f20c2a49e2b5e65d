namespace tovo.Items;

public sealed partial class ItemDisplay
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

    /// <summary>A capsule for an item's short value, to fill with <see cref="ShowValue"/>.</summary>
    internal static Node ValueTag(out Label value) =>
        Theme.Pill(value = Theme.Strong().FontSize(28).OneLine()).Pad(16, 0).MinHeight(44).IgnoresInput().Hidden();

    internal static void ShowValue(Label value, string text)
    {
        value.Text = text;
        value.Node.Parent!.SetActive(text.Length > 0);
    }

    protected override Node Build()
    {
        _slot = Node.With<IconSlot>();
        _slot.Icon.Anchor(new Vector2(0.16f, 0.13f), new Vector2(0.84f, 0.81f));
        _slot.Amount.FontSize(38).Margin(22, 12);
        return _button = Ui.Button(
            _slot.With(
                ValueTag(out _details).Anchor(Align.Top, 0, -12),
                _newBubble = NewBubble().Anchor(Align.BottomLeft, 8, 12)
            ),
            OnClick
        );
    }
}
