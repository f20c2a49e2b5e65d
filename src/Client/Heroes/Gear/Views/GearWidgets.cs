namespace tovo.Heroes;

/// <summary>Small parts that the screens of equipment and supplies share.</summary>
internal static class GearWidgets
{
    /// <summary>Hangs over the foot of an icon's frame.</summary>
    public static Node LevelBadge(out Label level) =>
        Theme
            .Pill(level = Theme.Strong().FontSize(26).OneLine().Shrink(0.6f))
            .Pad(14, 0)
            .MinHeight(42)
            .MaxWidth(150)
            .IgnoresInput()
            .Anchor(Align.Bottom, 0, -16);

    /// <summary>On the corner of an icon: something can be done here.</summary>
    public static Node UpgradeMark() => Theme.Icon("arrow_up", 56).Anchor(Align.TopRight, 12, 12).Named("Available");

    /// <summary>A large picture in turning light, to lead a dialog.</summary>
    public static Node Showcase(out IconSlot picture, out Label level) =>
        Ui.Stack(Theme.Rays(400), picture = Theme.Slot(size: 230).With(LevelBadge(out level))).Height(280);

    public static UIDetailRow AddLine(Node grid, string title, string value)
    {
        var row = Node.With<UIDetailRow>().In(grid);
        row.ShowNamed(title, value);
        row.background.SetActive(false);
        row.leftValue.FontSize(30).OneLine().Grow(3);
        row.rightValues[0].FontSize(30).OneLine().Grow(2);
        return row;
    }
}
