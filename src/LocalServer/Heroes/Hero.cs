namespace Zund.LocalServer.Heroes;

public sealed class Hero
{
    public int Level { get; set; } = 1;

    /// <summary>Towards the next level.</summary>
    public long Xp { get; set; }

    /// <summary>Points spent, by skill id.</summary>
    public Dictionary<int, int> Skills { get; init; } = [];
    public string Status { get; set; } = "resting";

    /// <summary>As of <see cref="StaminaUpdatedAt"/>.</summary>
    public int Stamina { get; set; }
    public DateTimeOffset StaminaUpdatedAt { get; set; }

    public bool HasHighestLevel => Level >= Table.MaxLevel;

    public int FreeSkillPoints => Table.SkillPointsAt(Level) - Skills.Values.Sum();

    private static HeroTable Table => HeroTable.Instance;

    public void AddXp(long amount)
    {
        Xp += amount;
        while (!HasHighestLevel && Xp >= Table.RequiredXp.At(Level + 1))
            Xp -= Table.RequiredXp.At(++Level);
    }

    /// <summary>Items may lift stamina above the capacity; resting only fills up to it.</summary>
    public int StaminaAt(DateTimeOffset now)
    {
        var regained = Math.Max(0, (now - StaminaUpdatedAt).TotalHours) * Table.StaminaPerHour;
        return Math.Max(Stamina, (int)Math.Min(Table.StaminaCapacity, Stamina + regained));
    }

    /// <summary>A negative amount spends, and refuses when there is too little.</summary>
    public void AddStamina(int amount, DateTimeOffset now)
    {
        (Stamina, StaminaUpdatedAt) = (checked(StaminaAt(now) + amount), now);
        Require(Stamina >= 0, "ServerNotEnoughStamina");
    }
}
