/*
 * Rates one bonus of both sides with up to three stars and, where the stars are equal but the
 * figures are not, adds an arrow on the player's side. Set does all of it: StarsFor rates each
 * side with the greater bonus as its measure, Light colours the stars, and the arrows come last
 * because they depend on both counts.
 */
namespace tovo.Reports;

/// <summary>How the two sides of an arena battle compared in one bonus: the attacker on the left.</summary>
public sealed class UIBonusListing : View
{
    private const int MostStars = 3;

    /// <summary>
    /// Used while the greater bonus is below the last step, and reaching a step is enough: 0.2
    /// against 0.05 gives two stars and none. A greater bonus of zero is rated here too, which
    /// keeps StarsFor from dividing by it.
    /// </summary>
    private static readonly float[] AbsoluteSteps = [0.1f, 0.2f, 0.3f];
    /// <summary>
    /// Shares of the greater bonus, used from 0.3 upwards, and a step must be exceeded: against
    /// 1.0, a bonus of 0.5 gets one star and 0.6 gets two.
    /// </summary>
    private static readonly float[] RelativeSteps = [0.165f, 0.5f, 0.825f];
    private static readonly Color opponentColor = Color.Hex(0xFF0005);
    private static readonly Color userColor = Color.Hex(0x66B0E3);
    private static readonly Color neutralColor = Color.Hex(0x828282, 109 / 255f);

    private readonly Label bonusLabel = Theme.Body().FontSize(30).OneLine().Centered().OnDark();
    /// <summary>
    /// These are the attacker's stars even when the player defends; the colour tells whose they
    /// are.
    /// </summary>
    private readonly List<Image> userStatus = Stars();
    private readonly List<Image> opponentStatus = Stars();
    private readonly BattleReportDiferential attackerDiferential = Node.With<BattleReportDiferential>();
    private readonly BattleReportDiferential defenderDiferential = Node.With<BattleReportDiferential>();

    public int attackerStars { get; private set; }
    public int defenderStars { get; private set; }

    public void Set(string bonusName, float attackerBonus, float defenderBonus, BattleSide playerSide)
    {
        var (maxBonus, attacks) = (Math.Max(attackerBonus, defenderBonus), playerSide == BattleSide.Attacker);
        bonusLabel.Text = bonusName;
        (attackerStars, defenderStars) = (StarsFor(attackerBonus, maxBonus), StarsFor(defenderBonus, maxBonus));
        Light(userStatus, attackerStars, isOwn: attacks);
        Light(opponentStatus, defenderStars, isOwn: !attacks);

        // Where the stars do not tell the two apart, an arrow on the player's side does.
        var isClose =
            attackerStars == defenderStars && Math.Abs(attackerBonus - defenderBonus) > 1e-6f * Math.Abs(maxBonus);
        // The gap must exceed a millionth of the greater bonus, so that float rounding raises no
        // arrow. With 0.6 against 0.55 both sides get three stars, and the attacker leads.
        var (leads, trails) = (isClose && attackerBonus > defenderBonus, isClose && attackerBonus < defenderBonus);
        // The arrow speaks from the player's view, so the marks are swapped for a defender: if the
        // attacker leads, a defending player sees the arrow down.
        attackerDiferential.SetStatus(attacks && leads, attacks && trails);
        defenderDiferential.SetStatus(!attacks && trails, !attacks && leads);
    }

    protected override Node Build() =>
        Ui.Row(
            8,
            Ui.Row(2, [.. userStatus.Select(star => star.Node)]),
            attackerDiferential,
            bonusLabel.Grow(),
            defenderDiferential,
            Ui.Row(2, [.. opponentStatus.Select(star => star.Node)])
        );

    /// <summary>Small bonuses are rated by their size, larger ones against the stronger side's.</summary>
    private static int StarsFor(float bonus, float maxBonus) =>
        maxBonus < AbsoluteSteps[^1]
            ? AbsoluteSteps.Count(step => bonus >= step)
            : RelativeSteps.Count(step => bonus / maxBonus > step);

    private static List<Image> Stars() =>
        [.. Enumerable.Range(0, MostStars).Select(_ => Theme.Icon("report_star", 48))];

    private static void Light(List<Image> stars, int count, bool isOwn)
    {
        // A count of 2 lights the stars at 0 and 1 and greys the one at 2.
        foreach (var (index, star) in stars.Index())
            star.Color =
                index >= count ? neutralColor
                : isOwn ? userColor
                : opponentColor;
    }
}
