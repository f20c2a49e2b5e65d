using System.Globalization;

namespace tovo.UI;

/// <summary>The troops that a side lost in a round.</summary>
public sealed class MapBattleDamageText : MapBattleUIElement
{
    private static readonly Color damageColor = Color.Hex(0xFF7A5C);
    private static readonly Color healColor = Palette.BrightGood;

    private Label text = null!;

    protected override float Seconds => 1.8f;
    protected override float Rise => 130;

    public void Show(int dmg, Vector3 worldPos)
    {
        text.Text = dmg.ToString(CultureInfo.InvariantCulture);
        text.Color = dmg < 0 ? damageColor : healColor;
        Show(worldPos);
    }

    protected override Node Build() =>
        text = Ui.Label("", TextStyles.Strong).FontSize(60).Outline(6, Palette.Ink).Margin(bottom: 90);
}
