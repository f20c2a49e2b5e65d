namespace Zund.LocalServer.Heroes;

/// <summary>The commanders that a player has recruited.</summary>
public sealed class Commanders
{
    public sealed class Commander
    {
        public int Id { get; init; }
        public int Level { get; set; } = 1;
        public long Xp { get; set; }
        public int Rank { get; set; } = 1;
        public int RankPoints { get; set; }
        public Dictionary<int, int> Skills { get; init; } = [];

        /// <summary>Levels by slot, from 1.</summary>
        public Dictionary<int, int> Talents { get; init; } = new() { [1] = 1 };
        public string Status { get; set; } = "resting";
        public int Sp => HeroTable.Instance.SkillPointsAt(Level) - Skills.Values.Sum();

        /// <summary>Returns what he gained: all that would take him beyond the cap of his rank is lost.</summary>
        public long AddXp(long amount)
        {
            Learn(amount);
            if (Level < CommanderTable.Instance.LevelCap(Rank))
                return amount;
            var lost = Math.Min(Xp, amount);
            Xp -= lost;
            return amount - lost;
        }

        /// <summary>What would take him beyond the cap of his rank waits for his promotion.</summary>
        public void Learn(long amount)
        {
            var (cap, required) = (CommanderTable.Instance.LevelCap(Rank), HeroTable.Instance.RequiredXp);
            Xp += amount;
            while (Level < cap && Xp >= required.At(Level + 1))
                Xp -= required.At(++Level);
        }

        /// <summary>Lifts him to at least that level, with the ranks that it takes.</summary>
        public void RiseTo(int level)
        {
            Level = Math.Max(Level, level);
            while (CommanderTable.Instance.LevelCap(Rank) < Level)
                Promote();
        }

        public void Promote()
        {
            (Rank, RankPoints) = (Rank + 1, 0);
            foreach (var slot in Enumerable.Range(1, Math.Min(Rank, CommanderTable.Instance.Roster[Id].Talents.Length)))
                Talents.TryAdd(slot, 1);
            Learn(0);
        }
    }

    public List<Commander> Recruited { get; init; } = [];

    /// <summary>Whether there is nobody left to teach, not even among those yet to be recruited.</summary>
    public bool HaveHighestLevel =>
        CommanderTable.Instance.Roster.Keys.All(id => Find(id)?.Level >= HeroTable.Instance.MaxLevel);

    public Commander? Find(int id) => Recruited.Find(commander => commander.Id == id);

    /// <summary>Trains the highest of those below the cap of their rank, then the next with what is left. Returns what they gained.</summary>
    public long AddXp(long amount)
    {
        var left = amount;
        while (left > 0 && Pupil() is { } pupil)
            left -= pupil.AddXp(left);
        return amount - left;
    }

    private Commander? Pupil() =>
        Recruited
            .Where(commander => commander.Level < CommanderTable.Instance.LevelCap(commander.Rank))
            .MaxBy(commander => commander.Level);
}
