using Zund.LocalServer.City;

namespace Zund.LocalServer.Battles;

/// <summary>What became of one member's troops, and what they did.</summary>
/// <param name="SlightlyWounded">They fell, but are among the survivors.</param>
/// <param name="Wounded">Those who found a bed.</param>
public sealed record FighterResult(Fighter Fighter, TroopSet SlightlyWounded, TroopSet Wounded, TroopSet Dead)
{
    /// <summary>His share of the enemy's dead.</summary>
    public long Killed { get; init; }

    /// <summary>His share of the enemy's wounded.</summary>
    public long Injured { get; init; }

    /// <summary>For his leader, before any bonus.</summary>
    public long Xp { get; init; }

    /// <summary>The wounded and the dead.</summary>
    public TroopSet Lost
    {
        get
        {
            var lost = Wounded.Copy();
            lost.Add(Dead);
            return lost;
        }
    }

    public TroopSet Survivors
    {
        get
        {
            var survivors = Fighter.Troops.Copy();
            survivors.Take(Lost);
            return survivors;
        }
    }
}
