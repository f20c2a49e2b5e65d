/*
 * Sends orders in which one value has been spoilt and expects a refusal that leaves the player's
 * wallet, town and army as they were. The sound order is sent last, to prove that the bad value
 * alone was the cause.
 */
using System.Text.Json.Nodes;
using Zund.LocalServer.City;

namespace Zund.LocalServer.Tests;

public sealed class MalformedOrderTests
{
    /// <summary>
    /// JSON text, parsed before use. The last is a whole number too large for 32 bits.
    /// </summary>
    private static readonly string[] BadValues = ["null", "-1", "1.5", "\"many\"", "{}", "[7]", "99999999999"];

    [Theory]
    [InlineData("cityHandler.startUpgrade", """{"tile_id":1,"type_id":2,"slot":1}""")]
    [InlineData("cityHandler.instantBuild", """{"tile_id":1,"type_id":2,"level":12,"realTime":9}""")]
    [InlineData("cityHandler.startTrain", """{"tier":1,"type":1,"amount":5}""")]
    [InlineData("cityHandler.startHeal", """{"troops":{"1":{"1":"5"}},"instant":false}""")]
    [InlineData("cityHandler.helpAll", """{"helpRequests":[]}""")]
    [InlineData("cityHandler.hireKnight", """{"knightId":"1"}""")]
    [InlineData("lootCratesHandler.collect", """{"type":1}""")]
    [InlineData("researchHandler.start", """{"researchType":"21","level":"1"}""")]
    [InlineData(
        "researchHandler.instantResearch",
        """{"researchType":"21","level":"1","goldCost":"9","realTime":"9"}"""
    )]
    public void Any_bad_value_refuses_an_order_that_is_otherwise_served(string route, string order)
    {
        using var game = new TestGame(Seed.Midgame);
        game.With(player => player.Get<Town>().Researches.Remove(ResearchType.Ballista));
        var sound = JsonNode.Parse(order)!.AsObject();
        var before = game.With(Holdings);

        // Pairs each member with each bad value: an order of three members gives 21 attempts.
        foreach (var (key, bad) in sound.SelectMany(member => BadValues.Select(bad => (member.Key, bad))))
        {
            // A fresh copy each time, so just one value is wrong and the sound order stays intact.
            var body = sound.DeepClone();
            body[key] = JsonNode.Parse(bad);
            game.Refused($"city.{route}", body);
        }

        Assert.Equal(before, game.With(Holdings));
        // Must follow the comparison, since a served order may change the holdings.
        game.Ask($"city.{route}", sound);
    }

    private static string Holdings(Player player) =>
        Wire.ToJson(new object[] { player.Wallet, player.Get<Town>(), player.Get<Army>() }).ToJsonString();
}
