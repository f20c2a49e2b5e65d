/*
 * Builds a snapshot of a player from his profile, town, membership, hero and the parts that areas
 * register, so that others can read about him without loading him. Of runs every registered part
 * function, and Get picks a part out by its type. Summaries compare by value, down to the parts in
 * their list.
 */
using Zund.LocalServer.Alliances;
using Zund.LocalServer.Bonuses;
using Zund.LocalServer.City;
using Zund.LocalServer.Heroes;

namespace Zund.LocalServer;

/// <summary>What others see of a human or a lord, on the map, on boards and in lists. Cached, and so cheap to read.</summary>
/// <param name="AllianceId">0 outside an alliance.</param>
public sealed record PlayerSummary(
    int Id,
    bool IsLord,
    string Name,
    Tile Castle,
    long Power,
    int CastleLevel,
    int WatchtowerLevel,
    int HeroLevel,
    int Side,
    int AvatarId,
    string CountryCode,
    long TroopsKilled,
    long MonstersKilled,
    int AllianceId,
    int AllianceRank,
    bool HasShield
)
{
    /// <summary>
    /// Get throws unless exactly one of these parts is of the type asked for.
    /// </summary>
    private AreaParts Parts { get; init; } = new([]);

    /// <summary>An area's own part, declared with <see cref="Registry.Summary{T}"/>.</summary>
    public T Get<T>() => Parts.All.OfType<T>().Single();

    /// <summary>
    /// Two players outside an alliance both have 0, and the first test keeps them from counting as
    /// allies.
    /// </summary>
    public bool IsAllyOf(PlayerSummary other) => AllianceId > 0 && AllianceId == other.AllianceId;

    internal static PlayerSummary Of(Player player)
    {
        var (profile, town, membership) = (player.Profile, player.Get<Town>(), player.Get<Membership>());
        return new(
            player.Id,
            player.IsLord,
            profile.Name,
            profile.Castle,
            player.Power,
            town.CastleLevel,
            town.LevelOf(BuildingType.Watchtower),
            player.Get<Hero>().Level,
            profile.Side,
            profile.AvatarId,
            profile.CountryCode,
            profile.TroopsKilled,
            profile.MonstersKilled,
            membership.AllianceId ?? 0,
            membership.Rank,
            player.HasBoost(BoostKind.PeaceShield)
        )
        {
            Parts = new(player.World.Loop.Registry.SummaryParts.ConvertAll(part => part(player))),
        };
    }

    /// <summary>
    /// A List compares by reference, so without this wrapper two summaries with equal parts would
    /// count as different.
    /// </summary>
    private sealed record AreaParts(List<object> All)
    {
        public bool Equals(AreaParts? other) => other is not null && All.SequenceEqual(other.All);

        /// <summary>
        /// Equal lists have equal counts, which is all that a hash code must honour.
        /// </summary>
        public override int GetHashCode() => All.Count;
    }
}
