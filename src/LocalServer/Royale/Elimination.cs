/*
 * Ends the match for the given contenders, whatever the reason. Remove ranks them one by one and
 * hands each to Close, which moves the castle, strips the arena state and, for humans, scores the
 * deeds and reports the result. Only then is the audience told, and the check for the match's end
 * is put off through Afterwards. Match.Alive is the shared state: ranks come from its count, and
 * membership decides who can still be removed.
 */
using Zund.LocalServer.Events;
using Zund.LocalServer.Items;
using Zund.LocalServer.Marches;
using Zund.LocalServer.Reports;

namespace Zund.LocalServer.Royale;

/// <summary>Takes contenders out of a match: scores them, and brings their castles home as they left.</summary>
internal static class Elimination
{
    // The client's words for why.
    public const string Lava = "lava";
    public const string Defeat = "eliminated";
    public const string Leave = "leave";
    public const string Finish = "finish";

    private const int WeightPerDeed = 1000;
    private const int KillsPerDeed = 10;

    private sealed record Tally(long Amount, long Points);

    /// <param name="ids">The one who ranks lowest first.</param>
    public static void Remove(World world, Match match, List<int> ids, string reason, Player? opponent = null)
    {
        var options = new { reason, opponent = opponent is null ? null : world.Introduce(opponent.Id) };
        List<object> removed = [];
        // Ending one contender's fights can eliminate another.
        foreach (var player in ids.Where(match.Alive.Contains).Select(world.GetPlayer))
        {
            // Ranks count down as the list shrinks: with 5 alive, the first id gets 5 and the next
            // 4, which is why the lowest must come first.
            var position = match.Alive.Count;
            // Done before Close, so that a nested Remove no longer finds him alive. The lazy Where
            // above checks the others again as their turn comes.
            match.Alive.Remove(player.Id);
            if (opponent?.Find<Contender>() is { } victor)
                victor.Eliminations++;
            Close(player, match, position, reason, options);
            removed.Add(new { player = world.Introduce(player.Id), options });
        }
        if (removed.Count == 0)
            return;
        match.Tell(world, "onPlayersRemoved", new { remaining = Match.Members(world, match.Alive), removed });
        world.Afterwards(later => MatchesArea.EndIfDecided(later, match.Id));
    }

    private static void Close(Player player, Match match, int position, string reason, object options)
    {
        // Both are read before Evict moves the castle and the Contender is removed, as the ruins
        // and the score still need them.
        var (contender, seat) = (player.Get<Contender>(), player.Profile.Castle);
        CastleDefenceArea.Evict(player, player.World.Land.PlaceNear(contender.Home));
        player.Remove<Contender>();
        var items = TakeArenaItems(player);
        // A castle that fell outside the current zone leaves no ruins; its arena items are spent
        // all the same.
        if (reason == Defeat && match.Current.Contains(seat))
            Hoard.LeaveRuins(player.World, seat, player.Id, items);
        if (player.IsLord)
            return;
        var actions = Score(player, contender, match, position, isForfeit: reason == Leave);
        var result = new
        {
            points = actions.Values.Sum(action => action.Points),
            position,
            actions,
            options,
        };
        if (reason is Lava or Defeat)
        {
            // As a spectator he keeps the reports of the match. In the other cases they are
            // dropped, before the closing report is filed.
            player.Set(new Spectator(match.Id, seat, Wire.ToJson(result)));
            match.Spectators.Add(player.Id);
        }
        else
            DropReports(player);
        player.Push("onArenaClosed", result);
        player.FileReport("arenaClosed", result);
    }

    /// <summary>For a human who has done with a match, and does not watch it either.</summary>
    public static void DropReports(Player player) =>
        ReportsArea.Delete(
            player,
            player.PeekAll<Report>().Where(report => report.IsOfMatch).Select(report => report.Id)
        );

    /// <summary>Gives one id for each kind that he held.</summary>
    private static List<int> TakeArenaItems(Player player)
    {
        var inventory = player.Get<Inventory>();
        var held = inventory.Counts.Where(item => ItemCatalogue.Get(item.Key).ArenaItem).ToDictionary();
        inventory.Spend(held);
        return [.. held.Keys];
    }

    /// <summary>By the client's numbers for the kinds of deed.</summary>
    private static Dictionary<int, Tally> Score(
        Player player,
        Contender deeds,
        Match match,
        int position,
        bool isForfeit
    )
    {
        // Only whole deeds count: 4,500 gathered make 4, and 37 kills make 3. Whoever comes third
        // of 20 starters has outlasted 17, and first place earns the win besides.
        var minutes = (long)(player.Now - match.CreatedAt).TotalMinutes;
        var forPosition =
            Earn("royaleMatch", 1)
            + Earn("royaleOutlast", match.Starters - position)
            + Earn("royaleWin", position == 1 ? 1 : 0);
        return new()
        {
            [1] = new(deeds.Gathered, Earn("royaleLoot", deeds.Gathered / WeightPerDeed)),
            [2] = new(deeds.Kills, Earn("royaleKill", deeds.Kills / KillsPerDeed)),
            [3] = new(minutes, Earn("royaleMinute", minutes)),
            [4] = new(position, forPosition),
            [5] = new(deeds.Eliminations, Earn("royaleEliminate", deeds.Eliminations)),
        };

        // A forfeit skips player.Score and yields 0 points, though the tallies still show the
        // amounts.
        long Earn(string deed, long times) => isForfeit ? 0 : player.Score(deed, times);
    }
}
