using Zund.LocalServer.Accounts;

namespace Zund.LocalServer;

/// <summary>One transaction's view of the game: the state that all players share, and the way to each of them.</summary>
public sealed class World : StateOwner
{
    internal const int OwnerId = 0;

    internal sealed record PendingPush(int PlayerId, string Route, JsonNode Body, bool AfterReply);

    private readonly Dictionary<int, Player> _touched = [];

    internal World(GameLoop loop, DateTimeOffset now)
        : base(OwnerId, loop) => (Loop, Now) = (loop, now);

    public override DateTimeOffset Now { get; }

    /// <summary>Later than <see cref="Now"/> while timers that are overdue are caught up with.</summary>
    public DateTimeOffset Present => Loop.Now;
    public Random Random => Loop.Random;

    /// <summary>The configuration that clients get. Read it only.</summary>
    public JsonObject Config => Loop.Config;
    public IEnumerable<Player> Players => Enumerable.Range(1, Get<AccountBook>().PlayerCount).Select(PlayerWithId);

    internal GameLoop Loop { get; }
    internal List<Area> Areas => Loop.Registry.Areas;
    internal List<PendingPush> Pushes { get; } = [];
    internal List<Action> AfterCommit { get; } = [];
    internal Session? StartingSession { get; set; }
    internal List<Player> TouchedPlayers => [.. _touched.Values];

    public Player? FindPlayer(int id) => id >= 1 && id <= Get<AccountBook>().PlayerCount ? PlayerWithId(id) : null;

    public Player CreatePlayer(Seed seed = Seed.New)
    {
        var player = PlayerWithId(++Get<AccountBook>().PlayerCount);
        foreach (var area in Areas)
            area.Populate(player, seed);
        return player;
    }

    /// <summary>A number never handed out before, for marches, mails and the like.</summary>
    public long NextId() => ++Get<IdCounter>().Last;

    internal StateOwner Owner(int id) => id == OwnerId ? this : PlayerWithId(id);

    private Player PlayerWithId(int id) => _touched.GetValueOrDefault(id) ?? (_touched[id] = new Player(id, this));

    private sealed class IdCounter
    {
        public long Last { get; set; }
    }
}
