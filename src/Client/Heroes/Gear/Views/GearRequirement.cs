namespace tovo.Heroes;

/// <summary>One cost of an upgrade, marked as met or not. It lies on a dark panel.</summary>
public sealed class GearRequirement : View
{
    private Image _icon = null!;
    private Image _mark = null!;
    private Label _amount = null!;

    public string Icon
    {
        set => _icon.SpriteName = value;
    }

    public void Show(string amount, bool isMet) =>
        (_amount.Text, _mark.SpriteName) = isMet
            ? ($"[FFFAE2FF]{amount}", "mark_check")
            : ($"[DF3232FF]{amount}", "mark_x");

    protected override Node Build() =>
        Ui.Row(
                Theme.SmallGap,
                _icon = Theme.Icon(size: 64),
                _amount = Theme.Outlined().FontSize(36).OneLine().Grow(),
                _mark = Theme.Icon(size: 48)
            )
            .Pad(16, 8)
            .Background("frame_well_dark");
}
