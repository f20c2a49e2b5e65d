/*
 * Shows four of a troop's figures as rows of star icons. Build creates the rows once and keeps the
 * container of each row's stars; Show then only swaps the sprites in them, so one view can serve
 * one troop after another.
 */
namespace tovo.Troops;

/// <summary>A troop's attack, defence, health and speed, as stars.</summary>
public sealed class TroopRatings : View
{
    private const int Slots = 5;

    private Node _attackStars = null!;
    private Node _defenseStars = null!;
    private Node _healthStars = null!;
    private Node _speedStars = null!;

    public void Show(Troop troop)
    {
        UpdateStarsDisplay(_attackStars, troop.Attack);
        UpdateStarsDisplay(_defenseStars, troop.Defense);
        UpdateStarsDisplay(_healthStars, troop.Health);
        UpdateStarsDisplay(_speedStars, troop.Speed);
    }

    protected override Node Build() =>
        Ui.Column(
            Theme.SmallGap,
            Rating("TroopAttackStat", out _attackStars),
            Rating("TroopDefenseStat", out _defenseStars),
            Rating("TroopHealthStat", out _healthStars),
            Rating("TroopSpeedStat", out _speedStars)
        );

    /// <summary>
    /// Creates the icons without a sprite; they stay so until Show picks one for each. The
    /// container is handed out because the row itself also holds the label.
    /// </summary>
    private static Node Rating(string term, out Node stars) =>
        Ui.Row(
                Theme.SmallGap,
                Theme.Strong(term).OneLine().Grow(),
                stars = Ui.Row(2, [.. Enumerable.Range(0, Slots).Select(_ => Theme.Icon(size: 56).Node)])
            )
            .Grow()
            .Named(term);

    /// <summary>
    /// A rating of 3 fills the stars at index 0, 1 and 2 and leaves two empty. A rating of 5 or
    /// more fills all five, and 0 fills none.
    /// </summary>
    private static void UpdateStarsDisplay(Node container, uint rating)
    {
        foreach (var (index, star) in container.Children.Index())
            star.Require<Image>().SpriteName = index < rating ? "icon_star" : "icon_star_empty";
    }
}
