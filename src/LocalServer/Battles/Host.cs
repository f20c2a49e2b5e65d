/*
 * Tracks one side's troops through a battle, split into companies of one member and one kind of
 * soldier. In each round both hosts must Strike before either of them Suffers, since Strike reads
 * the strengths that Suffer lowers. Strike also notes the damage each member deals. After the last
 * round Losses sorts the fallen into slightly wounded, wounded and dead, and Credit needs that
 * result from both sides to share out kills and XP.
 */
using Zund.LocalServer.City;

namespace Zund.LocalServer.Battles;

/// <summary>One side while it fights.</summary>
internal sealed class Host
{
    /// <summary>One member's soldiers of one kind. Wounds add up, so their number is not whole.</summary>
    private sealed record Company(int Member, Troop Troop, long Size, double Attack, double Toughness)
    {
        public double Strength { get; set; } = Size;
        /// <summary>
        /// Rounds to the nearest whole soldier, and halves to the even number: 1.5 counts as 2, but
        /// 0.5 as 0.
        /// </summary>
        public long Standing => (long)Math.Round(Strength);
    }

    private readonly IReadOnlyList<Fighter> _members;
    /// <summary>
    /// The order must not change during a battle, because Strike returns its losses by position and
    /// Suffer pairs them up again.
    /// </summary>
    private readonly List<Company> _companies;
    /// <summary>
    /// By member index, summed over all rounds; Credit uses it as the weights for its shares.
    /// </summary>
    private readonly double[] _damageDealt;

    /// <param name="debuffs">The enemy's.</param>
    public Host(IReadOnlyList<Fighter> members, Dictionary<BonusType, float> debuffs, Func<Fighter, double> attackBonus)
    {
        (_members, _damageDealt) = (members, new double[members.Count]);
        // Attack and toughness are worked out once, so bonuses and debuffs hold to the end even if
        // the member who brought them has no troops left.
        _companies =
        [
            .. from member in members.Index()
            from troops in member.Item.Troops.Groups
            select new Company(
                member.Index,
                troops.Troop,
                troops.Amount,
                CombatBonuses.Attack(troops.Troop, member.Item, debuffs, attackBonus(member.Item)),
                CombatBonuses.Toughness(troops.Troop, member.Item, debuffs)
            ),
        ];
    }

    public long Standing => _companies.Sum(company => company.Standing);

    /// <summary>Spreads this side's blows evenly over the enemy's soldiers, and gives what each of his companies loses.</summary>
    public List<double> Strike(Host enemy, double force)
    {
        // Above zero as long as the enemy has anyone standing, which the caller checks before each
        // round; the division below relies on it.
        var targets = enemy._companies.Sum(company => company.Strength);
        return enemy._companies.ConvertAll(struck =>
        {
            var damage = 0.0;
            foreach (var striker in _companies)
            {
                var edge = BattleTable.Instance.Edge(striker.Troop.Type, struck.Troop.Type);
                // A company draws blows by its part of the enemy's strength: with companies of 300
                // and 100, the first takes three quarters.
                var blows = force * striker.Strength * striker.Attack * edge * struck.Strength / targets;
                _damageDealt[striker.Member] += blows;
                damage += blows;
            }
            return damage / struck.Toughness;
        });
    }

    public void Suffer(List<double> losses)
    {
        foreach (var (company, loss) in _companies.Zip(losses))
        {
            company.Strength = Math.Max(0, company.Strength - loss);
            // A remnant that rounds to nobody, such as 0.4, is cleared so that it neither strikes
            // nor draws blows in later rounds.
            if (company.Standing == 0)
                company.Strength = 0;
        }
    }

    /// <summary>What has become of each member's fallen.</summary>
    public List<FighterResult> Losses(BattleTable.Fate fate) =>
        [.. _members.Select((fighter, index) => Tend(index, fighter.PlayerId == 0 ? new(Slight: 0, Killed: 1) : fate))];

    /// <summary>Shares the enemy's losses out among the members, by the damage that each dealt.</summary>
    public SideResult Credit(List<FighterResult> own, List<FighterResult> enemies)
    {
        var killed = Shares.Split(enemies.Sum(enemy => enemy.Dead.Total), _damageDealt);
        var injured = Shares.Split(enemies.Sum(enemy => enemy.Wounded.Total), _damageDealt);
        // The slightly wounded earn XP too, though they count as neither killed nor injured.
        var felled = enemies.Sum(enemy => enemy.Lost.Power + enemy.SlightlyWounded.Power);
        var xp = Shares.Split((long)(felled * BattleTable.Instance.XpPerPower), _damageDealt);
        return new([
            .. own.Select((member, i) => member with { Killed = killed[i], Injured = injured[i], Xp = xp[i] }),
        ]);
    }

    // The best soldiers get the beds.
    private FighterResult Tend(int member, BattleTable.Fate fate)
    {
        var result = new FighterResult(_members[member], SlightlyWounded: [], Wounded: [], Dead: []);
        var beds = result.Fighter.Beds;
        // Beds left over by a higher tier pass on to the next one down.
        foreach (var company in _companies.Where(c => c.Member == member).OrderByDescending(c => c.Troop.Tier))
        {
            var fallen = company.Size - company.Standing;
            var slight = (long)Math.Round(fallen * fate.Slight);
            // With 10 fallen, Slight 0.25, Killed 0.35 and 4 beds, 2 are slight and at least 3
            // die. That leaves 5 for the beds, of whom 4 find one, so 4 die in all.
            var wounded = Math.Min(beds, fallen - slight - (long)(fallen * fate.Killed));
            beds -= wounded;
            result.SlightlyWounded.Add(company.Troop, slight);
            result.Wounded.Add(company.Troop, wounded);
            result.Dead.Add(company.Troop, fallen - slight - wounded);
        }
        return result;
    }
}
