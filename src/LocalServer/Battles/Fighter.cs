using Zund.LocalServer.Bonuses;
using Zund.LocalServer.City;

namespace Zund.LocalServer.Battles;

/// <summary>The hero or commander who marches with an army.</summary>
/// <param name="CommanderId">Null for the hero.</param>
public sealed record Leader(int Level, int? CommanderId = null);

/// <summary>All that one member brings to a battle. A player is on a side only once.</summary>
/// <param name="PlayerId">0 for monsters and guards, whose fallen are all dead.</param>
public sealed record Fighter(int PlayerId, TroopSet Troops)
{
    public Leader? Leader { get; init; }

    /// <summary>In percent. A commander's are added by whoever sends him.</summary>
    public Dictionary<BonusType, float> Bonuses { get; init; } = [];

    /// <summary>Free in his hospitals.</summary>
    public long Beds { get; init; }

    /// <summary>A player's troops with his bonuses and beds as they are now. The hero's count only where he leads.</summary>
    public static Fighter Of(Player player, TroopSet troops, Leader? leader = null)
    {
        var beds = player.Get<Town>().Total(BuildingType.Hospital, BuildingStat.Capacity);
        var bonuses = player.EffectiveBonuses(withLord: leader is not null);
        return new(player.Id, troops.Copy())
        {
            Leader = leader,
            Bonuses = bonuses.Where(bonus => bonus.Value > 0 && CombatBonuses.All.Contains(bonus.Key)).ToDictionary(),
            Beds = Math.Max(0, beds - player.Get<Army>().Wounded.Total),
        };
    }
}
