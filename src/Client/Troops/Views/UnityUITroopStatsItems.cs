/*
 * Shows a troop's picture with its tier badge, and below them a shortened count. Build creates the
 * three controls that Set fills, so Set may only be called on a view already built.
 */
namespace tovo.Troops;

/// <summary>One kind of troop in the statistics of a player's profile.</summary>
public sealed class UnityUITroopStatsItems : View
{
    private Label amout = null!;
    private Image _tier = null!;
    private Image unit = null!;

    public void Set(Troop troop, long count)
    {
        (unit.SpriteName, _tier.SpriteName) = (troop.SpriteName, troop.TierBadge);
        amout.Text = Utils.FormatNumberKilo(count);
    }

    protected override Node Build() =>
        Ui.Column(
            4,
            TroopWidgets.Picture(out unit, 180).Align(Align.Center).With(_tier = TroopWidgets.TierBadge()),
            amout = Theme.Strong().Centered()
        );
}
