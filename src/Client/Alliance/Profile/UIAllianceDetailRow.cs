namespace tovo.Alliances;

/// <summary>A row of an alliance table, such as a research's bonuses by level. Its user fills the texts.</summary>
public sealed class UIAllianceDetailRow(int columns) : View
{
    public Label leftValue { get; } = Theme.Strong().Centered().Grow();
    public Label[] rightValues { get; } = [.. Enumerable.Range(0, columns).Select(_ => Theme.Body().Centered().Grow())];
    public Image separator { get; } = Ui.Box(Color.Hex(0xA67C3E, 0.3f)).Height(2).Anchor(Align.Bottom).FillWidth();
    public Image background { get; } = Ui.Box(Palette.Parchment, 8).Cover();

    protected override Node Build() =>
        Ui.Stack(background, Ui.Row(Theme.SmallGap, [leftValue, .. rightValues]).Pad(20, 8).MinHeight(64), separator);
}
