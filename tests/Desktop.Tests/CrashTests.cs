/*
 * Starts the real program as a separate process on a temporary folder, stops it, starts it again
 * on the same folder and checks what was kept. Visit reads the port from the server's log and logs
 * a player in over it, so a server must be up before anyone can ask it anything. Each test has its
 * own folder, which Dispose deletes.
 */
using System.Text.Json.Nodes;
using Zund.LocalServer;
using Zund.LocalServer.City;

namespace Zund.Desktop.Tests;

public sealed class CrashTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("zund-").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public async Task KillingTheServerMidUpgradeLosesNothingAcknowledged()
    {
        Seeds.Write(Seed.Midgame, _folder, TimeProvider.System);
        long[] paid;
        JsonNode before,
            acknowledged;
        using (var server = Serve())
        using (var player = await Visit(server))
        {
            before = player.State;
            // The position in the buildings array serves as the tile number of the request.
            var (tile, _) = before["buildings"]!
                .AsArray()
                .Index()
                .First(entry => (int?)entry.Item?["type"] == (int)BuildingType.Farm);
            var unpaid = player.Stock;
            acknowledged = (
                await player.Ask(
                    "city.cityHandler.startUpgrade",
                    new
                    {
                        tile_id = tile,
                        type_id = BuildingType.Farm,
                        slot = 1,
                    }
                )
            )["upgradeTimer"]!;
            // Assigns the stock after payment and at once checks that it differs from the earlier
            // one, so the later comparison cannot pass on an upgrade that cost nothing.
            Assert.NotEqual(unpaid, paid = player.Stock);
        }

        using var restarted = Serve();
        using var again = await Visit(restarted);
        foreach (var kept in (string[])["gold", "buildings"])
            Assert.Equal(before[kept]!.ToJsonString(), again.State[kept]!.ToJsonString());
        Assert.Equal(paid, again.Stock);
        var timer = again.State["upgradeTimer"]!;
        foreach (var kept in (string[])["tile_id", "level", "real_time"])
            Assert.Equal((int)acknowledged[kept]!, (int)timer[kept]!);
        // At least one second less than acknowledged shows that the timer ran on through the
        // restart. At least 1 shows that it has not finished.
        Assert.InRange((int)timer["time_left"]!, 1, (int)acknowledged["time_left"]! - 1);
    }

    [Fact]
    public async Task AGameThatWasKilledKnowsItsPlayerAgain()
    {
        using var display = await Display.Open();
        // Both launches share the folder, so a single device at the end means that the second used
        // the identity the first had saved.
        for (var launch = 0; launch < 2; launch++)
        {
            using var game = new RunningProgram(_folder, display.Name);
            await game.Logs("reports.log", "(END_SHOW_CITY_VIEW)");
        }
        Assert.Single(SavedGame.Devices(_folder));
    }

    /// <summary>
    /// Port 0 lets the system choose a free port, which is why Visit has to look it up in the log.
    /// </summary>
    private RunningProgram Serve() => new(_folder, display: "", "serve", "--port", "0");

    private static async Task<Visitor> Visit(RunningProgram server) =>
        await Visitor.LogIn(int.Parse(await server.Logs("server.log", @"listens on port (\d+)")));
}
