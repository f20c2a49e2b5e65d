/*
 * Draws one bonus as a name, a current value and an upgraded value after an arrow. The public
 * setups turn their numbers into text and pass null for what should not appear, and Show hides the
 * matching labels.
 */
namespace tovo.Heroes;

/// <summary>A row of a list of bonuses: a name, its value, and an arrow to what becomes of it.</summary>
public sealed class BonusItem : View
{
    private Label bonusNameLabel = null!;
    private Label bonusValueLabel = null!;
    private Node upgradeArrow = null!;
    private Label upgradeValueLabel = null!;

    /// <summary>
    /// An upgrade value of 0 or less means there is none: 10 and 15 show both percentages with the
    /// arrow, 10 and 0 only the first.
    /// </summary>
    public void SetupForPercentage(string bonusName, int bonusValue, int upgradeValue) =>
        Show(
            bonusName,
            Utils.WithPercent($"{bonusValue}"),
            upgradeValue > 0 ? Utils.WithPercent($"{upgradeValue}") : null
        );

    public void Setup(string bonusName, int bonusValue, int upgradeValue) =>
        Show(bonusName, $"{bonusValue}", upgradeValue > 0 ? $"{upgradeValue}" : null);

    /// <summary>
    /// For a bonus without a current value, so only the name, the arrow and the upgrade text
    /// appear.
    /// </summary>
    public void Setup(string bonusName, string upgradeValue) => Show(bonusName, null, upgradeValue);

    protected override Node Build() =>
        Ui.Row(
            Theme.SmallGap,
            bonusNameLabel = Theme.Body().Grow(),
            bonusValueLabel = Theme.Strong().OneLine(),
            upgradeArrow = Theme.Icon("arrow_up", 44),
            upgradeValueLabel = Theme.Strong().OneLine().Tint(Palette.Good)
        );

    /// <summary>
    /// Sets text and visibility each time, so a row that is used again keeps nothing from its last
    /// bonus.
    /// </summary>
    private void Show(string name, string? value, string? upgrade)
    {
        bonusNameLabel.Text = name;
        bonusValueLabel.Hidden(value == null).Text = value ?? "";
        upgradeValueLabel.Hidden(upgrade == null).Text = upgrade ?? "";
        upgradeArrow.SetActive(upgrade != null);
    }
}
