namespace Zund.LocalServer.Heroes;

/// <summary>What a commander brings to a march, and takes from it.</summary>
public static class CommanderRules
{
    /// <summary>From his skills, talents and specialty, in percent.</summary>
    public static IEnumerable<KeyValuePair<BonusType, float>> Bonuses(this Commanders.Commander commander)
    {
        var (table, definition) = (CommanderTable.Instance, CommanderTable.Instance.Roster[commander.Id]);
        var talents = commander.Talents.Select(talent =>
            KeyValuePair.Create(
                table.Talents[definition.Talents[talent.Key - 1] - 1],
                (float)definition.Rarity * talent.Value
            )
        );
        var specialty = KeyValuePair.Create(
            table.Specialties[definition.Spec],
            (float)definition.Rarity * table.SpecialtyPercent
        );
        return SkillTree.Bonuses(commander.Skills).Concat(talents).Append(specialty);
    }

    /// <summary>Gives experience that was earned, raised by the player's boosts, and returns what he gained.</summary>
    public static long GrantCommanderXp(this Player player, int commanderId, long xp) =>
        player.Get<Commanders>().Find(commanderId)?.AddXp(player.BoostedXp(xp)) ?? 0;
}
