using Zund.LocalServer.Accounts;

namespace Zund.LocalServer;

/// <summary>One transaction's view of the game: the state that all players share, and the way to each of them.</summary>
public sealed partial class World : StateOwner
{
    /// <summary>The client shows mail from this id as the game's own, so no player gets it.</summary>
    public const int HeraldId = 2;

    internal const int OwnerId = 0;

    private readonly OrderedDictionary<int, Player> _touched = [];

    internal World(GameLoop loop, DateTimeOffset now)
        : base(OwnerId, loop) => (Loop, Now) = (loop, now);

    public override DateTimeOffset Now { get; }

    /// <summary>Later than <see cref="Now"/> while timers that are overdue are caught up with.</summary>
    public DateTimeOffset Present => Loop.Now;
    public Random Random => Loop.Random;

    /// <summary>The configuration that clients get. Read it only.</summary>
    public JsonObject Config => Loop.Config;

    /// <summary>The humans, to be changed. To read about players and lords, use <see cref="Summaries"/>.</summary>
    public IEnumerable<Player> Players => HumanIds.Select(PlayerWithId);
    public IEnumerable<int> HumanIds => Enumerable.Range(1, Peek<AccountBook>()?.PlayerCount ?? 0).Where(IsHuman);
    public Land Land => field ??= new Land(this);

    internal GameLoop Loop { get; }
    internal List<Area> Areas => Loop.Registry.Areas;
    internal List<Action> AfterCommit { get; } = [];
    internal Session? StartingSession { get; set; }

    /// <summary>Whose request this is; 0 for a stranger's, and for what happens by itself.</summary>
    internal int AskerId { get; set; }

    /// <summary>The request that is being answered, and whose it is.</summary>
    internal (int PlayerId, OrderNumber Number)? Order { get; set; }
    internal IReadOnlyList<Player> TouchedPlayers => _touched.Values;

    /// <summary>A human or a lord, to be changed. If he is online, his mirrors are brought up to date.</summary>
    public Player? FindPlayer(int id) => Exists(id) ? PlayerWithId(id) : null;

    /// <summary>Refuses when there is no such player.</summary>
    public Player GetPlayer(int id) => FindPlayer(id) ?? throw Refuse(InvalidRequest);

    public bool Exists(int id) => Loop.Roster.Find(id) is not null || IsHuman(id);

    /// <summary>A player's state, only to be read, without the cost of loading him. An untouched lord has none.</summary>
    public T? PeekPlayer<T>(int id, object? key = null)
        where T : class =>
        Touched(id) is { } player
            ? player.Peek<T>(key)
            : Loop.Save.Documents.Find(DocumentKey.Of<T>(id, key))?.Shared<T>();

    public Player CreatePlayer(Seed seed = Seed.New)
    {
        var accounts = Get<AccountBook>();
        accounts.PlayerCount += accounts.PlayerCount + 1 == HeraldId ? 2 : 1;
        var player = PlayerWithId(accounts.PlayerCount);
        foreach (var area in Areas)
            area.Populate(player, seed);
        return player;
    }

    /// <summary>A number never handed out before, for marches, mails and the like.</summary>
    public long NextId() => ++Get<IdCounter>().Last;

    /// <summary>Tells the areas that listen through <see cref="Registry.WorldEvent{T}"/>.</summary>
    public void Raise(object happened)
    {
        foreach (var listener in Loop.Registry.WorldListeners)
            listener(this, happened);
    }

    /// <summary>Runs work in a transaction of its own, right after this one. If it is refused, only it is undone.</summary>
    public void Afterwards(Action<World> work) => AfterCommit.Add(() => Loop.FollowUp(work));

    /// <summary>Refuses one who does something too often, by his id or whatever else tells him apart.</summary>
    internal void Spend(Allowance allowance, object who) => Require(TrySpend(allowance, who), "ServerTooOften");

    /// <summary>What has been spent is not given back, even if the transaction is undone.</summary>
    internal bool TrySpend(Allowance allowance, object who) => Loop.Allowances.Use(allowance, who, Present);

    internal StateOwner Owner(int id) => id == OwnerId ? this : PlayerWithId(id);

    internal bool HasDone(int playerId, OrderNumber order) =>
        PeekPlayer<DoneOrders>(playerId)?.Last.Contains(order) == true;

    internal Player? Touched(int id) => _touched.GetValueOrDefault(id);

    // Version 1 gave the herald's id to a player, who keeps it.
    private bool IsHuman(int id) =>
        id >= 1 && id <= Peek<AccountBook>()?.PlayerCount && (id != HeraldId || PeekPlayer<Profile>(id) is not null);

    private Player PlayerWithId(int id)
    {
        if (Touched(id) is { } known)
            return known;
        var player = _touched[id] = new Player(id, this);
        if (Loop.Roster.Find(id) is { } lord)
            Growth.CatchUp(player, lord);
        return player;
    }

    private sealed class IdCounter
    {
        public long Last { get; set; }
    }
}
