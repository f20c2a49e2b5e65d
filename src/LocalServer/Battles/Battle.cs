namespace Zund.LocalServer.Battles;

/// <summary>Every fight in the game: a pure function from two sides and a seed to rounds and losses.</summary>
public static class Battle
{
    private static BattleTable Table => BattleTable.Instance;

    /// <summary>
    /// Both sides strike at once, round after round, until one has nobody standing. Each member fights with his own
    /// bonuses. The strongest debuff of each kind on a side weakens the whole enemy. A side's first member heads it.
    /// </summary>
    /// <param name="defenders">At least one, though he may have no troops.</param>
    /// <param name="isRally">The rally bonus of the attackers' head then counts for all of them.</param>
    /// <param name="brokenOffAfter">The number of rounds after which the attackers retreat.</param>
    public static BattleResult Fight(
        IReadOnlyList<Fighter> attackers,
        IReadOnlyList<Fighter> defenders,
        BattleTarget target,
        long seed,
        bool isRally = false,
        int? brokenOffAfter = null
    )
    {
        var rallyBonus = isRally ? CombatBonuses.Sum(attackers[0], BonusType.RallyTroopAttack) : 0;
        var isHunt = target is BattleTarget.Monster or BattleTarget.Fort;
        var attack = new Host(
            attackers,
            CombatBonuses.DebuffsOf(defenders),
            fighter => rallyBonus + (isHunt ? CombatBonuses.Sum(fighter, BonusType.MonsterAttack) : 0)
        );
        var defence = new Host(defenders, CombatBonuses.DebuffsOf(attackers), _ => 0);

        var rounds = Clash(attack, defence, new Dice(seed), brokenOffAfter ?? Table.MaxRounds);
        var (attackLosses, defenceLosses) = (attack.Losses(Table.Attackers[target]), defence.Losses(Table.Defenders));
        return new BattleResult(
            target,
            WinnerOf(attack, defence),
            rounds,
            attack.Credit(attackLosses, defenceLosses),
            defence.Credit(defenceLosses, attackLosses)
        );
    }

    private static List<BattleRound> Clash(Host attack, Host defence, Dice dice, int mostRounds)
    {
        List<BattleRound> rounds = [];
        while (attack.Standing > 0 && defence.Standing > 0 && rounds.Count < mostRounds)
        {
            var force = Table.Lethality * (1 + Table.Escalation * rounds.Count);
            var (attacking, defending) = (attack.Standing, defence.Standing);
            var onDefence = attack.Strike(defence, force * dice.Between(1 - Table.Luck, 1 + Table.Luck));
            var onAttack = defence.Strike(attack, force * dice.Between(1 - Table.Luck, 1 + Table.Luck));
            attack.Suffer(onAttack);
            defence.Suffer(onDefence);
            rounds.Add(
                new(attacking - attack.Standing, attack.Standing, defending - defence.Standing, defence.Standing)
            );
        }
        return rounds;
    }

    private static Winner WinnerOf(Host attack, Host defence) =>
        (attack.Standing > 0, defence.Standing > 0) switch
        {
            (true, false) => Winner.Attacker,
            (false, true) => Winner.Defender,
            _ => Winner.None,
        };
}
