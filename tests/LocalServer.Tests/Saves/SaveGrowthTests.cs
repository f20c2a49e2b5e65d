using Zund.LocalServer.Marches;

namespace Zund.LocalServer.Tests;

public sealed class SaveGrowthTests : IDisposable
{
    private static readonly TimeSpan Turn = TimeSpan.FromSeconds(5);
    private static readonly TimeSpan Session = TimeSpan.FromMinutes(8);

    private readonly TestGame _game = new(Seed.Midgame, WorldSize.Few);

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_second_month_adds_little_to_the_save()
    {
        _game.Server.LordsAct = true;
        Live(days: 30);
        var first = Sizes();
        Live(days: 30);
        var second = Sizes();

        // By then every lord is saved and every list is full, and only the cities still grow.
        var grown = second.Select(size => $"{size.Key} {size.Value - first.GetValueOrDefault(size.Key):+0;-0}");
        Assert.True(second.Values.Sum() < first.Values.Sum() * 1.25, string.Join(", ", grown));
    }

    /// <summary>A session a day, with an eye on the land round the castle and an army out in the fields.</summary>
    private void Live(int days)
    {
        for (var day = 0; day < days; day++)
        {
            _game.LogInAgain();
            _game.With(player =>
                player.World.FollowOnly(
                    player.Id,
                    Topic.Cells,
                    [.. Cell.Around(player.Profile.Castle, 15).Select(cell => (long)cell.Id)]
                )
            );
            _game.With(player => player.World.Afterwards(world => Gather(world.GetPlayer(player.Id))));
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
            return saved
                .All.AggregateBy(key => key.Type, 0, (sum, key) => sum + saved.Find(key)!.Json.Length)
                .ToDictionary();
        });
}
