/*
 * Checks the data behind marches and fights on the map: the size of a formation, how records are
 * read and merged, and how the slow war zone stretches travel time. Records are built straight
 * from JSON through the cache classes, and later ones are merged into an existing object to show
 * which values stay and which are reset. Tests that need the client's static game state start a
 * game first; the others call the classes directly.
 */
using static tovo.Marches.March.MarchTravelType;

namespace Zund.Client.Tests.Marches;

public class MapMarchRecordTests
{
    /// <summary>
    /// Kind count, troop count and march type all matter. With 1000 troops of 2 kinds an attack
    /// gets 2 by 2, a rally 4 by 5 and an explorer 1 by 1; 4 kinds (250 troops each) give the
    /// attack 4 rows.
    /// </summary>
    [Theory]
    [InlineData(March.Type.Attack, 1000, 2, 2, 2)]
    [InlineData(March.Type.Attack, 10000, 2, 3, 3)]
    [InlineData(March.Type.Attack, 1000, 4, 4, 2)]
    [InlineData(March.Type.Rally, 1000, 2, 4, 5)]
    [InlineData(March.Type.Explore, 1000, 2, 1, 1)]
    public void AGroupGrowsWithItsTroops(March.Type type, int count, uint kinds, int rows, int columns)
    {
        var troops = new TroopsData();
        for (var kind = 1u; kind <= kinds; kind++)
            troops.AddTroop(1, kind, count / (int)kinds);

        Assert.Equal(new Vector2(rows, columns), MarchManager.GetMarchSize(type, troops));
    }

    [Scenario]
    public void ARecordAddsFiguresButCountsOnlyRealTroops()
    {
        using var game = Play.From(Saves.NewPlayer);
        var army = Read(
            $$$"""
            { "type": 1, "userId": {{{game.PlayerId}}}, "userName": "Ada", "userCountryCode": "DE", "commanderId": 4, "real_time": -3,
              "details": "{\"amounts\": {\"1\": {\"1\": 1000} }, \"commanderId\": 9}", "troops": {"1": {"2": 5} } }
            """
        );
        // The 1000 in the nested details win over the 5 in troops, while the outer commander 4
        // wins over the inner 9. TroopsCount is one higher than the number displayed. A real_time
        // of -3 reads as 1, and a missing start as -1.
        Assert.Equal(
            (1001, "1,000", 4u, 1f, -1f),
            (army.TroopsCount, army.GetTroopCount(), army.CommanderID, army.RealTime, army.CoordInitMarch.X)
        );

        var copy = new MarchCacheResource();
        copy.UpdateCache(army);
        Assert.Equal((1001, "1,000", false), (copy.TroopsCount, copy.GetTroopCount(), copy.IsDefeated));

        copy.UpdateCache(Read("""{ "reason": "cancelled" }"""));
        Assert.Equal(
            (March.Type.Attack, "Ada", true, false),
            (copy.MarchType, copy.UserName, copy.IsDefeated, copy.ForceRemoveMapMarch)
        );

        // Unlike the cancellation above, which left type and name alone, this record names a type:
        // the commander it omits falls back to 0 and the defeat is lifted.
        copy.UpdateCache(Read("""{ "type": 4 }"""));
        Assert.Equal((0u, false, false), (copy.CommanderID, copy.IsDefeated, copy.HasFlagCarier));

        Assert.Equal(0, Game.Instance.User.AllianceId);
        Assert.Equal("?????", Read("""{ "type": 1, "userId": 999999 }""").GetTroopCount());
        Assert.Equal(
            [50u],
            Read("""{ "type": 1, "userCountryCode": "DE" }""").Troops!.troops.Select(troop => troop.type)
        );
        Assert.Equal([1u], Read("""{ "type": 7 }""").Troops!.troops.Select(troop => troop.type));
    }

    [Scenario]
    public void TheWarZoneTakesItsShareOfTheTime()
    {
        using var game = Play.From(Saves.NewPlayer);
        Vector2 At(int x, int y = 0) => WarZone.GetCenterGridCoordinates(1) + new Vector2(x, y);
        // Has to run before the radius is set: until then even a way straight through the centre
        // counts as untouched.
        Assert.Equal(Default, March.IntersectsForest(At(-50), At(50)));
        Game.Instance.WarZoneRadius = 10;

        (Vector2 From, Vector2 To, March.MarchTravelType Type, float Seconds, int Pieces)[] cases =
        [
            (At(-50), At(50), SlowedMiddle, 120, 4),
            (At(0, 50), At(0, -50), SlowedMiddle, 120, 4),
            (At(0), At(50), StartsSlow, 60, 3),
            (At(50), At(0), EndsSlow, 60, 3),
            (At(-5), At(5), AllSlow, 40, 2),
            (At(-50, 10), At(50, 10), Default, 50, 2),
            (At(20), At(50), Default, 15, 2),
        ];
        foreach (var (from, to, type, seconds, pieces) in cases)
        {
            var (details, path) = (new March.MarchDetails(from, to, seconds), new March.MarchPathHelper());
            path.ConstructPathSegments(details, seconds, resumeAt: null);
            Assert.Equal((type, pieces), (details.travelType, path.segments.Count));
            Assert.Equal(seconds, March.GetMarchTotalTimePreview(from, to, speed: 2), 0.01);
            Assert.Equal(1, details.ShareTravelled(seconds, seconds), 0.001);
        }

        // Stretched to 1000 seconds, each outer 40% of the way takes 166.7 and the middle 20%
        // takes 666.7. So 100 seconds give 100 / 166.7 * 0.4 = 0.24.
        var crossing = new March.MarchDetails(At(-50), At(50), 1000);
        Assert.Equal(
            [0.24f, 0.5f, 0.76f],
            ((float[])[100, 500, 900]).Select(time => MathF.Round(crossing.ShareTravelled(time, 1000), 3))
        );
        Assert.Equal(0.1f, new March.MarchDetails(At(0), At(50), 60).ShareTravelled(20, 60), 0.001);
    }

    [Fact]
    public void ALaterReportOfAFightKeepsWhatItLeavesOut()
    {
        var fight = new MapBattleDetailedCacheResource(
            JsonNode.Parse(
                """
                { "id": 3, "result": "retreat",
                  "details": "{\"attacker\": {\"id\": 1, \"fromMarchId\": 8, \"type\": \"army\", \"userName\": \"Ada\", \"initialTroopsCount\": 90} }" }
                """
            )
        );
        // Held across the update on purpose: the checks below read this same object, so the later
        // report must be merged into it and not put a new side in its place.
        var side = fight.Attacker!;
        Assert.Equal((8ul, 90, true), (side.MapObjectId, side.TroopsRemaining, side.IsMarchObject));

        fight.UpdateCacheResource(
            new MapBattleCacheResource(
                JsonNode.Parse(
                    """{ "attacker": { "troopsLostCount": 25, "troopsRemainingCount": 65 }, "defender": { "type": "fort" } }"""
                )
            )
        );

        Assert.Equal(
            (8ul, "Ada", 90, 25, 65),
            (side.MapObjectId, side.UserName, side.InitialTroopsCount, side.TroopsLost, side.TroopsRemaining)
        );
        Assert.Equal((MapBattleCacheResource.ResultType.NONE, true), (fight.Result, fight.Defender!.IsStaticObject));
    }

    private static MarchCacheResource Read(string json) => new(JsonNode.Parse(json));
}
