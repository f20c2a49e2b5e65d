namespace Zund.LocalServer;

/// <summary>The end of a transaction: the areas catch up with it, it is saved, and only then is anyone told.</summary>
internal sealed class Transaction(World world)
{
    /// <summary>
    /// Far more than anybody does by playing, and few enough for those who have to be told: without it one player could
    /// throw others out by changing something to and fro.
    /// </summary>
    private static readonly Allowance Deeds = new("deeds that others hear of", AtOnce: 60, TimeSpan.FromSeconds(1));

    private readonly List<PlayerSummary> _summaries = [];
    private int _settled;

    // A lord who was only looked at stays unsaved.
    private IEnumerable<Player> ChangedPlayers => world.TouchedPlayers.Where(player => !player.IsAtBaseline);

    public Outbox Commit()
    {
        while (_settled < world.TouchedPlayers.Count || world.Land.HasNews)
        {
            SettlePlayers();
            world.Land.Announce();
        }
        var outbox = new Outbox(world);
        if (world.AskerId != 0 && outbox.Listeners.Any(id => id != world.AskerId))
            world.Spend(Deeds, world.AskerId);

        Dictionary<DocumentKey, string?> changes = [];
        world.CollectChanges(changes);
        foreach (var player in ChangedPlayers)
            player.CollectChanges(changes);
        NoteOrder(changes);

        var loop = world.Loop;
        loop.Save.Commit(changes);
        foreach (var key in changes.Keys)
            loop.Index(key);
        _summaries.ForEach(loop.Census.Note);
        return outbox;
    }

    /// <summary>Saved together with what it changed. One that changed nothing may be repeated at will.</summary>
    private void NoteOrder(Dictionary<DocumentKey, string?> changes)
    {
        if (world.Order is not var (playerId, order) || changes.Keys.All(key => key == GameClock.MarkKey))
            return;
        var key = DocumentKey.Of<DoneOrders>(playerId);
        var done = world.Loop.Save.Documents.Find(key)?.Copy<DoneOrders>() ?? new DoneOrders();
        done.Add(order);
        changes[key] = Document.Write(done);
    }

    private void SettlePlayers()
    {
        List<Player> changed = [];
        for (; _settled < world.TouchedPlayers.Count; _settled++)
        {
            var player = world.TouchedPlayers[_settled];
            if (player.IsAtBaseline)
                continue;
            world.Areas.ForEach(area => area.BeforeCommit(player));
            changed.Add(player);
        }
        changed.ForEach(Summarise);
    }

    private void Summarise(Player player)
    {
        var (before, after) = (world.Loop.Census.LastSeen(player.Id), PlayerSummary.Of(player));
        if (after == before)
            return;
        _summaries.Add(after);
        if (world.Loop.Castles.TileOf(player.Id) is { } former)
            world.Land.MarkChanged(former);
        world.Land.MarkChanged(after.Castle);
        world.Raise(new SummaryChanged(before, after));
    }
}
