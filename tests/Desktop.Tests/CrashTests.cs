using System.Diagnostics;
using System.Text.Json.Nodes;
using Zund.LocalServer;
using Zund.LocalServer.City;

namespace Zund.Desktop.Tests;

public sealed class CrashTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("zund-").FullName;

    // It picks a free display and prints its number.
    private readonly Process _xvfb = Process.Start(
        new ProcessStartInfo("Xvfb", "-displayfd 1 -screen 0 320x400x24 -noreset") { RedirectStandardOutput = true }
    )!;

    [Fact]
    public async Task KillingTheGameMidUpgradeLosesNothingAcknowledged()
    {
        var display = ":" + await _xvfb.StandardOutput.ReadLineAsync();
        Seeds.Write(Seed.Midgame, _folder, TimeProvider.System);
        long[] paid;
        JsonNode before,
            acknowledged;
        using (var game = new RunningGame(_folder, display))
        {
            before = await game.TakeOver();
            var (tile, _) = before["buildings"]!
                .AsArray()
                .Index()
                .First(entry => (int?)entry.Item?["type"] == (int)BuildingType.Farm);
            var unpaid = game.Stock;
            acknowledged = (
                await game.Ask(
                    "city.cityHandler.startUpgrade",
                    new
                    {
                        tile_id = tile,
                        type_id = BuildingType.Farm,
                        slot = 1,
                    }
                )
            )["upgradeTimer"]!;
            Assert.NotEqual(unpaid, paid = game.Stock);
        }

        using var restarted = new RunningGame(_folder, display);
        var after = await restarted.TakeOver();
        foreach (var kept in (string[])["gold", "buildings"])
            Assert.Equal(before[kept]!.ToJsonString(), after[kept]!.ToJsonString());
        Assert.Equal(paid, restarted.Stock);
        var timer = after["upgradeTimer"]!;
        foreach (var kept in (string[])["tile_id", "level", "real_time"])
            Assert.Equal((int)acknowledged[kept]!, (int)timer[kept]!);
        Assert.InRange((int)timer["time_left"]!, 1, (int)acknowledged["time_left"]! - 1);
    }

    public void Dispose()
    {
        _xvfb.Kill();
        _xvfb.Dispose();
        Directory.Delete(_folder, recursive: true);
    }
}
