/*
 * Builds made-up report payloads, each a picture name, a report type and an anonymous object or
 * dictionary with the details. Four public lists group them, and private helpers shape the parts
 * that several share: monster fights, forts, arena armies and places. The lists are properties, so
 * each read builds the entries anew from the current user's id, name and position. Game.Instance
 * and its User must therefore exist before Hunts, Prizes or Arena is read, and before Notices,
 * which needs the position. Types recur, as "gather" does, but no two entries share a picture
 * name, so that is what tells them apart.
 */
using Zund.LocalServer;

namespace Zund.Harness;

/// <summary>Reports of the kinds whose occasions are slow or rare.</summary>
public static class SampleReports
{
    /// <summary>
    /// One set of loot serves many reports, from monster kills to event prizes. The elements are
    /// typed as object, so the array can also be sliced, as Gladiators does to hand out just the
    /// first item.
    /// </summary>
    private static readonly object[] Items =
    [
        new { id = 103, amount = 5 },
        new { id = 22, amount = 2 },
        new { id = 12, amount = 1 },
    ];
    /// <summary>
    /// Amounts keyed by resource number, shared by the trade and the tax report. Key 3 is left out,
    /// so a reader of these reports also meets a gap in the numbers.
    /// </summary>
    private static readonly Dictionary<int, int> Resources = new()
    {
        [1] = 4_200,
        [2] = 18_000,
        [4] = 25_500,
    };

    /// <summary>
    /// Four tiles right and two down from the user in coordinates, worked out at each read. A user
    /// at (100, 50) gives (104, 52). The casts drop any fraction of the position before the offset
    /// is added.
    /// </summary>
    private static Tile Near =>
        new((int)Game.Instance.User.GridPosition.X + 4, (int)Game.Instance.User.GridPosition.Y + 2);
    /// <summary>
    /// A fixed spot that Kingdom.Arena turns into a tile, so the arena reports do not depend on
    /// where the user stands.
    /// </summary>
    private static Tile InArena => Kingdom.Arena.At(120, 240);
    /// <summary>
    /// Read afresh each time, so the reports name whoever is the user at that moment.
    /// </summary>
    private static object Self => new { Game.Instance.User.Id, Game.Instance.User.Name };

    /// <summary>
    /// The three monster fights differ in level, outcome and season, and only the first counts as a
    /// first kill: Halloween has a season and MonsterLost was not won. The two forts differ in who
    /// wins, which also decides their special event.
    /// </summary>
    public static (string Picture, string Type, object Details)[] Hunts =>
        [
            ("FirstKill", "monsterAttack", Monster(level: 7, hasWon: true)),
            ("Halloween", "monsterAttack", Monster(level: 14, hasWon: true, SpecialEventType.Halloween)),
            ("MonsterLost", "monsterAttack", Monster(level: 24, hasWon: false)),
            ("Fort", "rally", Fort("attacker")),
            ("FortLost", "rally", Fort("defender")),
        ];

    /// <summary>
    /// Alliance and AllianceRank share a type and differ by the rank that only the second has. The
    /// donors' points fall by whole-number division of 9000 by rank: 9000, 4500, 3000, 2250, 1800,
    /// 1500. Their sequence is lazy, so its six rows are made when the details are enumerated, and
    /// again at each further enumeration.
    /// </summary>
    public static (string Picture, string Type, object Details)[] Prizes =>
        [
            (
                "Trade",
                "trade",
                new
                {
                    sender = new { id = 102, name = "Brenna" },
                    receiver = Self,
                    resources = Resources,
                }
            ),
            ("Tax", "kingTax", new { resources = Resources }),
            ("Alliance", "allianceEventPrize", new { items = new[] { new { type = 2, amount = 3 } } }),
            (
                "AllianceRank",
                "allianceEventPrize",
                new { rank = 2, items = new[] { new { type = 100, amount = 1500 } } }
            ),
            (
                "Tokens",
                "shopEventRewards",
                new
                {
                    source = "defeatMonsters",
                    items = new[] { new { id = 670, amount = 12 }, new { id = 671, amount = 1 } },
                }
            ),
            (
                "Exchange",
                "shopEventExchange",
                new
                {
                    items = new[]
                    {
                        new
                        {
                            // Both exchanged ids, 670 and 671, are the ones that the Tokens entry
                            // hands out, so the two reports speak of the same items.
                            removed = 670,
                            received = 11,
                            amount = 34,
                        },
                        new
                        {
                            removed = 671,
                            received = 103,
                            amount = 2,
                        },
                    },
                }
            ),
            ("Occupation", "firstOccupationReward", new { wonderType = 2, rewards = Items }),
            (
                "Invite",
                "acceptedInvite",
                new
                {
                    senderId = Game.Instance.User.Id,
                    receiverName = "Wynn",
                    gold = 300,
                    castleLevel = 5,
                    items = Items,
                }
            ),
            (
                "Donors",
                "weeklyAllianceResearch",
                "Brenna Corwin Isolde Wynn Hob Maud"
                    .Split()
                    .Select(
                        (name, index) =>
                            new
                            {
                                name,
                                rank = index + 1,
                                points = 9000 / (index + 1),
                            }
                    )
            ),
            ("Event", "eventPrize", new { rank = 3, items = Items }),
        ];

    /// <summary>
    /// NothingGathered has the same type as the arena's Gather but empty details, with neither a
    /// tile nor items, which is the case of a march that brings nothing home. Pass gives its
    /// coordinates through Place, relative to the kingdom.
    /// </summary>
    public static (string Picture, string Type, object Details)[] Notices =>
        [
            (
                "Shield",
                "shieldDeactivated",
                new
                {
                    reason = "attack",
                    seconds = 7200,
                    playerName = "Aldric",
                }
            ),
            (
                "Supply",
                "supplyExpired",
                new
                {
                    id = 3,
                    level = 2,
                    slot = 1,
                }
            ),
            ("Stamina", "staminaRefund", new { amount = 25 }),
            ("Pass", "kingdomPassExpired", new { coordinates = Place(Near) }),
            ("GiftLevel", "allianceGiftLevel", new { level = 3 }),
            ("Research", "unlockedAllianceResearch", new Dictionary<int, int> { [5] = 3 }),
            ("NothingGathered", "gather", new { }),
        ];

    /// <summary>
    /// In Result, the five amounts get keys 1 to 5, because Index counts from 0 and one is added.
    /// Their points are 268, 368, 468, 568 and 668, which add up to the 2340 given as the total;
    /// change one and the other must follow. Battle is won by the user, who loses 420 against
    /// 1,150.
    /// </summary>
    public static (string Picture, string Type, object Details)[] Arena =>
        [
            (
                "Gather",
                "gather",
                new
                {
                    fromTile = new
                    {
                        resourceType = 7,
                        resourceLevel = 7,
                        location = Place(InArena),
                    },
                    items = Items,
                }
            ),
            ("Scout", "scout", ArenaScout),
            (
                "Result",
                "arenaClosed",
                new
                {
                    points = 2340,
                    actions = new[] { 12_000, 4_300, 18, 2, 3 }
                        .Index()
                        .ToDictionary(
                            it => it.Index + 1,
                            it => new { amount = it.Item, points = 268 + 100 * it.Index }
                        ),
                }
            ),
            (
                "Battle",
                "attack",
                new
                {
                    winner = "attacker",
                    targetType = "Player",
                    battleAt = InArena,
                    attacker = Gladiators(Self, lost: 420, attack: 35),
                    defender = Gladiators(new { id = 101, name = "Aldric" }, lost: 1_150, attack: 30),
                }
            ),
        ];

    /// <summary>
    /// The troop total and the tiers must agree: ArenaTroops splits the same 2,000 into two groups
    /// of 1,000.
    /// </summary>
    private static object ArenaScout =>
        new
        {
            attacker = Self,
            targetType = "Player",
            battleAt = InArena,
            defender = new
            {
                id = 101,
                name = "Aldric",
                heroLevel = 12,
                troops = new
                {
                    count = new { total = 2_000 },
                    details = new { total = new { tiers = ArenaTroops(2_000) } },
                },
            },
        };

    /// <summary>
    /// Gives the position within the tile's kingdom, with the kingdom's id as k. The anonymous
    /// object takes its first two member names, X and Y, from the properties.
    /// </summary>
    private static object Place(Tile tile) =>
        new
        {
            tile.InKingdom.X,
            tile.InKingdom.Y,
            k = tile.KingdomId,
        };

    /// <summary>
    /// Splits the count evenly over two entries, "1" and "3", under "5": 420 becomes 210 and 210.
    /// An odd count would lose one to the whole-number division, so callers pass even ones.
    /// </summary>
    private static JsonObject ArenaTroops(int count) =>
        new()
        {
            ["5"] = new JsonObject { ["1"] = count / 2, ["3"] = count / 2 },
        };

    /// <summary>
    /// A first kill needs a victory and no season, so a seasonal win is never one. The troop
    /// figures fit together: 1,500 sent, less 150 lost, plus 90 slightly wounded, leaves 1,440.
    /// They and the loot stay the same in a defeat; only the result and the first-kill flag follow
    /// from it.
    /// </summary>
    private static object Monster(int level, bool hasWon, SpecialEventType season = default) =>
        new
        {
            result = hasWon ? "victory" : "defeat",
            isFirstKill = hasWon && season == default,
            specialEvent = (int)season,
            monster = new { level },
            location = Near,
            powerLost = 240,
            troopSent = 1_500,
            troopsLost = 150,
            troopsSlightlyWounded = 90,
            troopsRemaining = 1_440,
            loot = new { items = Items, xp = 1_250 },
        };

    /// <summary>
    /// The winner is "attacker" or "defender". A win for the attacker has special event 0, and any
    /// other winner gets the Christmas one, so the two samples cover both an ordinary and a
    /// seasonal fort.
    /// </summary>
    private static object Fort(string winner) =>
        new
        {
            winner,
            targetType = "Fort",
            specialEvent = winner == "attacker" ? 0 : (int)SpecialEventType.Christmas,
            battleAt = Near,
            defender = new { level = 2 },
            attacker = new
            {
                powerLost = 1_900,
                initialTroopsAmount = 12_400,
                troopsInjuredAmount = 610,
                members = new[]
                {
                    new
                    {
                        // The user is the sole member of the attacking side whoever wins, so
                        // FortLost shows his own defeat.
                        player = Self,
                        xpEarned = 4_000,
                        loot = new { items = Items },
                    },
                },
            },
        };

    /// <summary>
    /// One side of the arena battle, its figures derived from the losses so that they agree. With
    /// 420 lost, 320 are killed and 100 taken prisoner, power lost is 12,600 and bonus 15 is 420 /
    /// 50 = 8. Losses must lie between 100 and 2,000, or the killed or the remaining troops turn
    /// negative. Bonus 19 is the attack above 30: 5 for the attacker, 0 for the defender.
    /// </summary>
    private static JsonObject Gladiators(object player, int lost, int attack) =>
        new JsonObject()
            .Merge(player)
            .Merge(
                new
                {
                    location = InArena,
                    powerLost = lost * 30,
                    initialTroopsAmount = 2_000,
                    troopsLostAmount = lost,
                    troopsKilledAmount = lost - 100,
                    prisonersCount = 100,
                    hero = new
                    {
                        level = 12,
                        xpEarned = 800,
                        xpBonus = 0.25,
                    },
                    itemsGained = Items[..1],
                    bonuses = new Dictionary<int, int>
                    {
                        [13] = attack,
                        [14] = 15,
                        [15] = lost / 50,
                        [19] = attack - 30,
                    },
                    members = new[]
                    {
                        new
                        {
                            // The same player is merged into the side itself and is its one
                            // member, so the member's troops and losses repeat the side's totals.
                            player,
                            troopsCount = 2_000,
                            troopsLostAmount = lost,
                            troops = ArenaTroops(2_000),
                            troopsKilled = ArenaTroops(lost),
                            troopsRemaining = ArenaTroops(2_000 - lost),
                        },
                    },
                }
            );
}
