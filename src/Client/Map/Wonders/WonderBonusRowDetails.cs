namespace tovo.UI;

/// <summary>One bonus that a wonder gives to the alliance that holds it.</summary>
public sealed class WonderBonusRowDetails : View
{
    private Label _bonusName = null!;
    private Label _bonusValue = null!;

    public void Set(string bonusName, string bonusValue) =>
        (_bonusName.Text, _bonusValue.Text) = (bonusName, bonusValue);

    protected override Node Build() =>
        Ui.Row(Theme.SmallGap, _bonusName = Theme.Body().Grow(), _bonusValue = Theme.Strong().Tint(Palette.Good));
}
