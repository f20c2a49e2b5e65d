namespace Zund.LocalServer.Heroes;

/// <summary>What a commander brings to a march, and takes from it.</summary>
public static class CommanderRules
{
    /// <summary>From his skills and talents, in percent.</summary>
    public static IEnumerable<KeyValuePair<BonusType, float>> Bonuses(this Commanders.Commander commander)
    {
        var (table, definition) = (CommanderTable.Instance, CommanderTable.Instance.Roster[commander.Id]);
        var talents = commander.Talents.Select(talent =>
            KeyValuePair.Create(
                table.Talents[definition.Talents[talent.Key - 1] - 1],
                (float)definition.Rarity * talent.Value
            )
        );
        return SkillTree.Bonuses(commander.Skills).Concat(talents);
    }

    /// <summary>Gives experience that was earned, raised by the player's boosts, and returns what it came to.</summary>
    public static long GrantCommanderXp(this Player player, int commanderId, long xp)
    {
        var boosted = player.BoostedXp(xp);
        player.Get<Commanders>().Find(commanderId)?.AddXp(boosted);
        return boosted;
    }
}
