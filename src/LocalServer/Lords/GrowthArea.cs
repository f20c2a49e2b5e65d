/*
 * Raises a lord's saved state to what his Standing calls for, which is worked out from the world's
 * age. A first visit also writes his profile and membership. After that the castle level sets his
 * buildings, these set his research and march capacity, and the last steps fill up army, wallet,
 * hero and kill counts. Every step tops up to a target instead of adding a fixed amount, so
 * repeating it at the same standing does not pile up wealth.
 */
using Zund.LocalServer.Alliances;
using Zund.LocalServer.City;
using Zund.LocalServer.Heroes;
using Zund.LocalServer.Marches;

namespace Zund.LocalServer;

/// <summary>A lord's profile, city, army and hero. Growing takes nothing away, and makes good what he has lost.</summary>
public sealed class GrowthArea : Area
{
    private const int CastleLevelsPerTier = 7;
    private const int ResearchLag = 3;

    private static readonly Building[] Layout = CityPlans.Instance.BuildingsOf(Seed.Maxed);

    // Other areas' shares may depend on these.
    public override int Order => -110;

    public override void Grow(Player lord, Standing standing)
    {
        if (standing.IsFirst)
            Introduce(lord, standing.Lord);
        // Build comes first, because Study reads the university's level and Recruit the castle's
        // march capacity.
        Build(lord.Get<Town>(), standing.CastleLevel);
        Study(lord.Get<Town>());
        Recruit(lord, standing);
        Earn(lord, standing);
    }

    private static void Introduce(Player player, Lord lord)
    {
        var profile = player.Profile;
        (profile.Name, profile.CountryCode) = (lord.Name, lord.CountryCode);
        (profile.Side, profile.AvatarId) = (lord.AvatarId / 100, lord.AvatarId);
        profile.CreatedAt = player.World.Peek<Founding>()!.At.AddDays(-lord.HeadStart);
        profile.MoveTo(lord.Home);
        if (lord.House is null)
            return;
        var membership = player.Get<Membership>();
        (membership.AllianceId, membership.Rank) = (player.World.Peek<Houses>()!.AllianceIds[lord.House], lord.Rank);
    }

    private static void Build(Town town, int castleLevel)
    {
        Dictionary<BuildingType, int> counts = [];
        foreach (var (tile, building) in Layout.Index())
        {
            // Counts the copies of a type in layout order, so a low castle gets the first ones and
            // later levels add the rest on their own tiles.
            var copy = counts[building.Type] = counts.GetValueOrDefault(building.Type) + 1;
            if (copy > BuildingTable.Of(building.Type).LimitAt(castleLevel))
                continue;
            var reached = town.Buildings.GetValueOrDefault(tile)?.Level ?? 1;
            // At castle level 10 the tiles give levels 10, 9 or 8. The default of 1 keeps a new
            // building from falling below level 1 in a young city.
            town.Buildings[tile] = building with { Level = Math.Max(reached, castleLevel - tile % 3) };
        }
    }

    private static void Study(Town town)
    {
        var reach = town.LevelOf(BuildingType.University) - ResearchLag;
        foreach (var (type, rules) in ResearchTable.Instance.Types.Where(type => ResearchTable.IsOffered(type.Key)))
        {
            // Counting gives the highest level within reach only as long as the university levels
            // asked for never fall from one level to the next.
            var level = Enumerable.Range(1, rules.Levels).Count(level => rules.UniversityFor(level) <= reach);
            if (level > town.LevelOf(type))
                town.Researches[type] = level;
        }
    }

    private static void Recruit(Player lord, Standing standing)
    {
        var army = lord.Get<Army>();
        // The wounded go home before the count below, or they would be replaced and healed as
        // well.
        army.Home.Add(army.Wounded);
        army.Wounded.Clear();

        // Castle level 6 gives tier 1, level 7 tier 2 and level 21 tier 4.
        var best = Math.Min(1 + standing.CastleLevel / CastleLevelsPerTier, TroopTable.HighestTrainedTier);
        var dice = standing.Dice(0);
        var shares = TroopTable
            .All.Where(troop => troop.Tier == best || troop.Tier == best - 1)
            .ToDictionary(troop => troop, troop => dice.Between(0.5, 1.5) / (troop.Type == TroopType.Siege ? 3 : 1));
        var march = lord.Get<Town>().Total(BuildingType.Castle, BuildingStat.MarchCapacity);
        var away = lord.World.MarchesOf(lord.Id).Sum(other => other.Troops.Total);
        var wanted = march * LordTable.Instance.ArmyShare.Exact(standing.CastleLevel) * standing.Lord.Zeal;
        // Troops on the march count as present, so sending them out does not breed new ones.
        var missing = Math.Max(0, wanted - army.Home.Total - away);
        foreach (var (troop, share) in shares)
            army.Home.Add(troop, (long)(missing * share / shares.Values.Sum()));
    }

    private static void Earn(Player lord, Standing standing)
    {
        var (level, wallet, profile, dice) = (standing.CastleLevel, lord.Wallet, lord.Profile, standing.Dice(1));
        var town = lord.Get<Town>();
        foreach (var type in Enum.GetValues<ResourceType>())
        {
            var safe = Battles.Loot.Protection(town, type);
            // The stock lies above what is protected, which leaves something to loot.
            var stock = safe + BuildingTable.Instance.Production.At(level, dice.Between(2, 8));
            wallet.Add(type, Math.Max(0, stock - wallet.Amount(type)));
        }
        wallet.AddGold(Math.Max(0, 100 * level * level - wallet.Gold));

        var hero = lord.Get<Hero>();
        // His present level is the lower bound, so he never drops; castle level 10 asks for hero
        // level 11.
        hero.Level = Math.Clamp(level * (level + 4) / 12, hero.Level, HeroTable.Instance.MaxLevel);
        // The dice repeat their rolls at each visit, so a new roll placed before this one would
        // shift both kill counts.
        profile.TroopsKilled = Math.Max(
            profile.TroopsKilled,
            (long)(standing.Days * level * level * dice.Between(0.2, 6))
        );
        profile.MonstersKilled = Math.Max(profile.MonstersKilled, (long)(standing.Days * dice.Between(1, 7)));
    }
}
