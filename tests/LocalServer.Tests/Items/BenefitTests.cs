/*
 * Proves that bonuses named in the game's tables have an effect, that building levels bring a
 * gain, and that walls and watchtower serve the defense alone. The main test collects the promised
 * bonus types, grants them one at a time through an area of its own, and compares a broad
 * measurement of city, alliance and marches with one taken without a gift. Each measurement runs
 * in a transaction that is undone, so that all start from the same state. The building tests read
 * the tables or the game directly.
 */
using System.Text.Json;
using System.Text.Json.Nodes;
using Zund.LocalServer.Alliances;
using Zund.LocalServer.Battles;
using Zund.LocalServer.Bonuses;
using Zund.LocalServer.City;
using Zund.LocalServer.Heroes;
using Zund.LocalServer.Marches;
using Zund.LocalServer.Monsters;

namespace Zund.LocalServer.Tests;

/// <summary>Whatever kind of bonus a table promises changes something in the game.</summary>
public sealed class BenefitTests : IDisposable
{
    /// <summary>
    /// Gives 50 of one chosen bonus to whichever player is asked about. The game keeps this
    /// instance, so changing Gift alters the bonuses of a running game.
    /// </summary>
    private sealed class Patron : Area
    {
        public BonusType Gift { get; set; }

        public override IEnumerable<KeyValuePair<BonusType, int>> Bonuses(Player player) => [new(Gift, 50)];
    }

    /// <summary>Undoes a transaction.</summary>
    private sealed class Undo : Exception;

    private readonly Patron _patron = new();
    private readonly TestGame _game;

    /// <summary>
    /// The test framework builds a new instance for each test, so no test sees another's game or
    /// gift.
    /// </summary>
    public BenefitTests() => _game = new TestGame(Seed.Midgame, null, _patron);

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Every_bonus_in_the_tables_counts()
    {
        var promised = Promised();
        // Guards against a scan that finds little or nothing, with which the comparison below
        // would pass without proving anything.
        Assert.True(promised.Count > 40);
        var without = Measure(BonusType.None);

        // The time that a rally takes is measured in RallyTests.
        promised.ExceptWith([BonusType.None, BonusType.RallyMarchSpeedDebuff]);
        // Lists the types whose measurement equals the one without a gift; a failure therefore
        // names the bonuses that do nothing. This needs measurements that repeat exactly, down to
        // the seed of the fights.
        Assert.Equal([], promised.Where(type => Measure(type) == without));
        // None was taken out of the set above, so a building rule that carries it has to be looked
        // for separately.
        Assert.DoesNotContain(
            BuildingTable.Instance.Types.Values.SelectMany(rules => rules.Bonuses),
            bonus => bonus.Type == BonusType.None
        );
    }

    [Fact]
    public void Every_level_of_a_building_brings_something()
    {
        // Finds levels that bring nothing: no bonus has begun by then, and all stats equal those
        // of the level before. With a bonus from level 10, levels 10 and up pass by that alone,
        // while level 9 needs a stat that differs from level 8. The first level is skipped as it
        // has none before it.
        var idle =
            from type in BuildingTable.Instance.Types
            let rules = type.Value
            where rules.GainsByLevel
            from level in BuildingTable.Levels.Skip(1)
            where !rules.Bonuses.Any(bonus => level >= bonus.From)
            where Enum.GetValues<BuildingStat>().All(stat => rules.StatAt(stat, level) == rules.StatAt(stat, level - 1))
            select (type.Key, level);
        Assert.Empty(idle);
    }

    [Fact]
    public void Walls_and_watchtower_help_only_the_defenders()
    {
        var (guard, army, level) = (Bonuses(Fighters.AtHome), Bonuses(Marching), Walls());
        _game.With(player =>
        {
            var buildings = player.Get<Town>().Buildings;
            // Walks over a copy, because the loop writes to the collection it is reading.
            foreach (var (tile, building) in buildings.ToList())
            {
                if (building.Type is BuildingType.Walls or BuildingType.Watchtower)
                    buildings[tile] = building with { Level = 25 };
            }
        });

        var strongerGuard = Bonuses(Fighters.AtHome);
        // Walls add one defense per level, so going from level 5 to 25 would give 20. The
        // watchtower's share is 10 points of attack debuff. The marching army must show neither.
        Assert.Equal((guard.Defense + 25 - level, guard.Debuff + 10), strongerGuard);
        Assert.Equal(army, Bonuses(Marching));

        int Walls() => _game.With(player => player.Get<Town>().LevelOf(BuildingType.Walls));

        static Fighter Marching(Player player) => Fighters.Of(player, [], new Leader(1));

        (float Defense, float Debuff) Bonuses(Func<Player, Fighter> fighter)
        {
            // A bonus that is absent from the fighter counts as 0, so both readings can be
            // compared even if the seed grants none.
            var bonuses = _game.With(player => fighter(player).Bonuses);
            return (
                bonuses.GetValueOrDefault(BonusType.TroopDefense),
                bonuses.GetValueOrDefault(BonusType.TroopAttackDebuff)
            );
        }
    }

    /// <summary>Tables write a bonus as a value or as a key, and some begin it with a small letter.</summary>
    private static SortedSet<BonusType> Promised()
    {
        SortedSet<BonusType> found = [];
        foreach (var table in typeof(GameServer).Assembly.GetManifestResourceNames())
        {
            // Tables are embedded resources under this prefix, which Load expects to be left off.
            if (table.StartsWith("tables/", StringComparison.Ordinal))
                Search(Tables.Load<JsonElement>(table["tables/".Length..]));
        }
        return found;

        // Walks the JSON to any depth. Both the names and the values of an object's members are
        // tried, as are strings in arrays; numbers and booleans are passed over.
        void Search(JsonElement element)
        {
            if (element.ValueKind == JsonValueKind.Array)
                element.EnumerateArray().ToList().ForEach(Search);
            else if (element.ValueKind == JsonValueKind.String)
                Note(element.GetString()!);
            else if (element.ValueKind == JsonValueKind.Object)
                foreach (var member in element.EnumerateObject())
                {
                    Note(member.Name);
                    Search(member.Value);
                }
        }

        void Note(string word)
        {
            // Raises the first letter before parsing, so troopHealth is found as TroopHealth. The
            // test for an empty word must come first, since word[0] would throw on it.
            if (word != "" && Enum.TryParse(char.ToUpperInvariant(word[0]) + word[1..], out BonusType type))
                found.Add(type);
        }
    }

    /// <summary>
    /// Returns all that the gift could influence as one text, so that two gifts can be compared by
    /// string equality.
    /// </summary>
    private string Measure(BonusType gift)
    {
        _patron.Gift = gift;
        // Declared outside the transaction, because the exception that ends it prevents a return
        // value.
        var measured = "";
        // The harvest follows as a transaction ends.
        _game.With(_ => { });
        // The exception leaves With, which undoes what the measurement changed: troops, timers,
        // marches and sites. Without it one measurement would alter the next.
        Assert.Throws<Undo>(() =>
            _game.With(player =>
            {
                // Serializing has to happen inside the transaction: several members are lazy
                // queries that send marches or read the player only when they are enumerated.
                measured = JsonSerializer.Serialize(
                    (object[])[OfTheCity(player), OfTheAlliance(player), OfTheMarches(player)]
                );
                throw new Undo();
            })
        );
        return measured;
    }

    private static object OfTheCity(Player player)
    {
        // Opens the slot and supplies the item that the equip request below needs; without them it
        // would be refused.
        player.Get<Town>().Researches[ResearchType.UnlockSupplySlot] = 1;
        player.Get<Gear>().AddSupplies(1, 1);
        // The large base amounts keep a percentage from vanishing in the rounding to whole seconds
        // or points.
        return new
        {
            Building = player.ConstructionTime(100_000),
            Research = player.ResearchTime(100_000),
            Training = player.TrainingTime(100_000),
            Experience = player.GrantXp(1_000),
            Harvest = Enum.GetValues<ResourceType>().Select(type => player.Get<City.Harvest>(type).Current),
            Supply = player.Ask(
                "city.heroHandler.equipSupply",
                new
                {
                    id = 1,
                    level = 1,
                    slot = 1,
                }
            ),
        };
    }

    private static object OfTheAlliance(Player player)
    {
        const string kind = "research";
        // An alliance whose seats are all filled with the player's own id. It has room left only
        // if a bonus adds seats to those of the table.
        var full = new Alliance { MemberIds = [.. Enumerable.Repeat(player.Id, AllianceTable.Instance.Seats)] };
        player.Timers.Start(kind, TimeSpan.FromHours(9), new { type = 1, level = 1 });
        player.Ask("city.cityHandler.requestHelp", new { type = kind });
        // Another player answers the request for help, and the end of the timer shows how much the
        // help took off. The player must belong to an alliance in which some member is a lord.
        player
            .World.GetPlayer(player.PeekAlliance()!.MemberIds.First(player.World.IsLord))
            .Ask("city.cityHandler.helpAll", new { helpRequests = new[] { new { userId = player.Id, type = kind } } });
        return new { HasSeat = player.World.HasSeatIn(full), player.Timers.Find(kind)!.EndsAt };
    }

    private static object OfTheMarches(Player player)
    {
        var castle = player.Profile.Castle;
        var infantry = TroopTable.Of(1, TroopType.Infantry);
        // Takes one free tile for each resource number from 1 to GoldField; the index plus one
        // becomes the resource below.
        var places = castle.Around(9).Where(player.World.Land.IsFree).Take(Site.GoldField).ToList();
        var room = player.Get<Town>().Total(BuildingType.Castle, BuildingStat.MarchCapacity);
        // Twice the castle's march capacity is at home, so that a refusal in TakesMore is not due
        // to a lack of troops.
        player.Get<Army>().Home.Add(infantry, 2 * room);
        return new
        {
            Speeds = Enum.GetValues<MarchType>().Select(type => Send(type, castle).Speed),
            Load = Send(MarchType.Attack, castle).FreeLoad,
            Rates = places.Select((place, index) => Gather(place, resource: index + 1)),
            TakesMore = TakesMore(),
            Fights = OfTheFights(player),
        };

        // Puts a march straight into the world, without mustering it or taking troops from home.
        // Its leg starts and ends now, so no time has to pass before it can arrive.
        Expedition Send(MarchType type, Tile target)
        {
            var (world, id) = (player.World, player.World.NextId());
            var march = new March
            {
                Id = id,
                OwnerId = player.Id,
                Type = type,
                Leg = new(castle, target, world.Now, world.Now),
                HasLord = true,
            };
            march.Troops.Add(infantry, 100);
            return new Expedition(world, world.Set(march, id));
        }

        double Gather(Tile place, int resource)
        {
            // Lays a field on the free tile and lets the gatherers arrive at once; the rate is
            // then fixed in the march's harvest.
            player.World.Land.Put(new Site(place, SiteKind.Field, Level: 1, resource, Amount: 10_000));
            var gatherers = Send(MarchType.Gather, place);
            new Gathering().Arrive(gatherers);
            return gatherers.March.Harvest!.Rate;
        }

        bool TakesMore()
        {
            // Asks for a fifth more than the castle allows, so 1200 where the room is 1000. A
            // bonus to march size turns the refusal into true.
            var troops = new JsonObject { ["1"] = new JsonObject { ["1"] = room * 6 / 5 } };
            try
            {
                Muster.Raise(player, MarchType.Attack, new Fields(new JsonObject { ["troops"] = troops }));
                return true;
            }
            catch (Refusal)
            {
                return false;
            }
        }
    }

    /// <summary>
    /// Fights three battles with a fixed seed, so that the rounds differ only through bonuses.
    /// Attacking monsters, rallying against a player and defending the castle are kept apart
    /// because a bonus may count in just one of them.
    /// </summary>
    private static object OfTheFights(Player player)
    {
        TroopSet troops = [];
        // Fields all troop types, so that a bonus for a single type also finds troops to work on.
        foreach (var type in Enum.GetValues<TroopType>())
            troops.Add(TroopTable.Of(2, type), 1_000);
        var foe = new Fighter(0, MonsterTable.Horde(2, 9_000));
        var army = Fighters.Of(player, troops, new Leader(1));
        return new[]
        {
            Battle.Fight([army], [foe], BattleTarget.Monster, seed: 1).Rounds,
            Battle.Fight([army], [foe], BattleTarget.Player, seed: 1, isRally: true).Rounds,
            Battle.Fight([foe], [Fighters.AtHome(player)], BattleTarget.Player, seed: 1).Rounds,
        };
    }
}
