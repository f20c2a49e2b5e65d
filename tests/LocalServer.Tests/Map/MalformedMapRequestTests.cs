/*
 * Takes requests that are valid, spoils one member at a time and expects a refusal each time with
 * the player's state unchanged. The tests first set up what the valid request needs, such as an
 * item or a held wonder, because RefusesAllBut ends by sending it unspoiled. Without that last
 * step a refusal could stem from something other than the bad value.
 */
using System.Text.Json.Nodes;
using Zund.LocalServer.City;
using Zund.LocalServer.Items;
using Zund.LocalServer.Map;
using Zund.LocalServer.Wonders;

namespace Zund.LocalServer.Tests;

public sealed class MalformedMapRequestTests : IDisposable
{
    private const int FogItem = 511;

    /// <summary>
    /// These are JSON texts, parsed just before use; the last is a whole number too large for an
    /// int.
    /// </summary>
    private static readonly string[] BadValues = ["null", "-1", "1.5", "\"many\"", "{}", "[[7]]", "99999999999"];
    private static readonly Tile Throne = Kingdom.Home.Centre;

    private readonly TestGame _game = new(Seed.Midgame);

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Any_bad_value_refuses_a_request_about_the_map()
    {
        var castle = _game.With(player => player.Profile.Castle);
        var village = _game.With(player =>
            player.World.Land.Near(castle, 12).First(site => site.Kind == SiteKind.Village).Tile
        );
        var cells = new { zones = new[] { castle.Cell.Id } };
        _game.With(player => player.Get<Inventory>().Give(FogItem));

        // A null list of zones is left out here, as these routes are not expected to refuse it.
        foreach (var route in (string[])["subscribe", "unSubscribe", "getZones"])
            RefusesAllBut($"map.mapHandler.{route}", cells, harmless: "null");
        RefusesAllBut("map.mapHandler.helpVillage", new { villageId = village.Id });
        RefusesAllBut("city.cityHandler.useItem", new { id = FogItem, zoneId = castle.Offset(40, 0).Cell.Id });
        _game.Refused("map.mapHandler.getZones", new { zones = Enumerable.Range(0, 401) });
        _game.Refused("map.mapHandler.helpVillage", new { villageId = int.MaxValue });
    }

    [Fact]
    public void Any_bad_value_refuses_a_request_about_a_wonder()
    {
        var garrison = new { x = Throne.X, y = Throne.Y };
        // While Morgause holds the throne even the well-formed request is refused, so the player
        // has to seize it before the bad values mean anything.
        _game.Lord("Morgause").With(lord => lord.SeizeWonder(Throne));
        Assert.Equal("ServerTargetIsNoAlly", _game.Refused("city.cityHandler.getTargetEmbassy", garrison));
        _game.With(player => player.SeizeWonder(Throne));

        RefusesAllBut("city.cityHandler.getTargetEmbassy", garrison);
        RefusesAllBut("city.wonderHandler.getTitles", new { kingdomId = Kingdom.Home.Id });
        RefusesAllBut(
            "city.wonderHandler.assignTitle",
            new
            {
                kingdomId = Kingdom.Home.Id,
                userId = _game.Lord("Aldric").Id,
                titleId = 2,
            }
        );
    }

    /// <summary>
    /// Gathers the state these routes could touch into one JSON string, so that two moments can be
    /// compared by content.
    /// </summary>
    private static string Holdings(Player player) =>
        Wire.ToJson(
                new object?[]
                {
                    player.Get<Army>(),
                    player.Get<Inventory>(),
                    player.Get<ClearedFog>(),
                    player.Get<VillagesArea.VisitedVillages>(),
                    player.World.Peek<Court>(Kingdom.Home.Id),
                    player.World.Followed(player.Id, Topic.Cells),
                }
            )
            .ToJsonString();

    private void RefusesAllBut(string route, object request, params string[] harmless)
    {
        var (sound, before) = (Wire.ToJson(request).AsObject(), _game.With(Holdings));
        // Pairs each member with each bad value that is not harmless: two members and seven values
        // make 14 requests.
        foreach (
            var (key, bad) in sound.SelectMany(member => BadValues.Except(harmless).Select(bad => (member.Key, bad)))
        )
        {
            // A fresh clone keeps the other members sound, so one bad value alone causes the
            // refusal.
            var body = sound.DeepClone();
            body[key] = JsonNode.Parse(bad);
            _game.Refused(route, body);
        }
        // Compared before the sound request goes out, since that one may change the state.
        Assert.Equal(before, _game.With(Holdings));
        _game.Ask(route, sound);
    }
}
