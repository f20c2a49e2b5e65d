/*
 * Measures how a save grows over ninety days of play in a full world with acting lords. Live plays
 * fifteen days at a time, Sizes then adds up the saved text by type, and the test writes the
 * figures to a text file as a table to be read.
 */
using Zund.LocalServer.Marches;

namespace Zund.LocalServer.Tests;

public sealed class SaveGrowthTests : IDisposable
{
    private static readonly TimeSpan Turn = TimeSpan.FromSeconds(5);
    private static readonly TimeSpan Session = TimeSpan.FromMinutes(20);

    private readonly TestGame _game = new(Seed.Midgame, WorldSize.Full);

    public void Dispose() => _game.Dispose();

    [Fact]
    public void The_save_levels_off()
    {
        _game.Server.LordsAct = true;
        List<Dictionary<string, int>> sizes = [];
        for (var i = 0; i < 6; i++)
        {
            Live(days: 15);
            sizes.Add(Sizes());
            // Rewritten after each stretch, so a run that is cut short leaves the figures so far.
            // The first line holds the totals, then each type has a line with one column per
            // stretch, largest first; a type not yet saved counts as 0. The folder must exist
            // already.
            File.WriteAllLines("/tmp/soak/growth.txt", [string.Join(' ', sizes.Select(s => s.Values.Sum())), .. sizes[^1].OrderByDescending(s => s.Value).Select(s => $"{s.Key} {string.Join(' ', sizes.Select(x => x.GetValueOrDefault(s.Key)))}")]);
        }
    }

    /// <summary>A session a day, with an eye on the land round the castle and an army out in the fields.</summary>
    private void Live(int days)
    {
        for (var day = 0; day < days; day++)
        {
            _game.LogInAgain();
            _game.With(player => player.World.FollowOnly(player.Id, Topic.Cells, [.. Cell.Around(player.Profile.Castle, 15).Select(cell => (long)cell.Id)]));
            _game.With(player => player.World.Afterwards(world => Gather(world.GetPlayer(player.Id))));
            // 20 minutes in steps of 5 seconds make 240 turns; the long wait below fills up the
            // day.
            for (var turn = 0; turn < Session / Turn; turn++)
                _game.Wait(Turn);
            _game.Client.Link.disconnect();
            _game.Wait(TimeSpan.FromDays(1) - Session);
        }
    }

    private static void Gather(Player player) =>
        player.SendMarch(
            MarchType.Gather,
            player.World.Land.Near(player.Profile.Castle, 40).First(site => site.Kind == SiteKind.Field).Tile,
            player.Detach(count: 300)
        );

    /// <summary>The length of all that is saved, by type.</summary>
    private Dictionary<string, int> Sizes() =>
        _game.Server.InWorld(world =>
        {
            var saved = world.Loop.Save.Documents;
            // Counts characters of JSON, not bytes on disk.
            return saved.All.AggregateBy(key => key.Type, 0, (sum, key) => sum + saved.Find(key)!.Json.Length).ToDictionary();
        });
}
