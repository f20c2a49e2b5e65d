namespace tovo.UI;

/// <summary>The troops that a side lost in a round.</summary>
public sealed class MapBattleDamageText : MapBattleUIElement
{
    private static readonly Color damageColor = Color.Hex(0xFF7A5C);
    private static readonly Color healColor = Palette.BrightGood;

    private Label text = null!;

    protected override float Seconds => 1.8f;
    protected override float Rise => 130;

    /// <param name="toLeft">It stands beside its place, away from the foe, whose number would else touch it.</param>
    public void Show(int dmg, Vector3 worldPos, bool toLeft)
    {
        Node.Pivot(toLeft ? Align.Right : Align.Left);
        text.Text = Utils.FormatNumber(dmg);
        text.Color = dmg < 0 ? damageColor : healColor;
        Show(worldPos);
    }

    protected override Node Build() =>
        text = Ui.Label("", TextStyles.Strong)
            .FontSize(60)
            .Outline(6, Palette.Ink)
            .Margin(left: 10, right: 10, bottom: 90);
}
