/*
 * Shows one bonus with its icon, name and percentage, coloured by its sign. Set works out the
 * value from the game's state at each call and keeps the id in bonusId, so that UIBuffsWindow can
 * pass it in again to refresh the row.
 */
namespace tovo.Boosts;

/// <summary>A line of the bonus overview.</summary>
public sealed class UIBuffBonus : View
{
    private Image _icon = null!;
    private Label bonusNameLabel = null!;
    private Label bonusValueLabel = null!;

    public int bonusId { get; private set; }

    public void Set(int id)
    {
        bonusId = id;
        // What raises all production has a line of its own.
        var elsewhere = HeroBonuses.IsHeroFree ? HeroSkillTypes.SharedPartOf((BonusType)id) : 0;
        // The cast drops the fraction after the subtraction: 12.7 less 5 gives 7. A value of -0.5
        // becomes 0 and so gets the faded colour.
        var value = (long)(Game.Instance.Bonuses.GetBonusValue((BonusType)id, includeHero: true) - elsewhere);
        _icon.SpriteName = Bonuses.GetBonusImageDetails(id)?.imageName is { Length: > 0 } icon
            ? icon
            : "Icon_Indicator_Boost";
        // The id has to lie within Bonuses.Names, as it is used as an index unchecked.
        bonusNameLabel.Text = Bonuses.Names[id];
        bonusValueLabel.Text = Utils.WithPercent(Utils.FormatNumber(value));
        bonusValueLabel.Color =
            value > 0 ? Palette.Good
            : value < 0 ? Palette.Danger
            : Palette.Faded;
    }

    protected override Node Build() =>
        Ui.Row(
            16,
            _icon = Theme.Icon(size: 60),
            bonusNameLabel = Theme.Body().Grow(),
            bonusValueLabel = Theme.Strong().Named("Value")
        );
}
