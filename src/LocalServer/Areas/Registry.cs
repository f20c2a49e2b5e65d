namespace Zund.LocalServer;

/// <summary>All that the areas have declared.</summary>
public sealed partial class Registry
{
    internal sealed record TimerKind(Action<StateOwner, GameTimer> Finished, Action<StateOwner, GameTimer> Changed);

    internal sealed record Mirrored(
        string Push,
        Func<Player, object> Body,
        Func<Player, object> Watch,
        bool AtLogIn,
        string? OnlyIfChanged
    )
    {
        public string Read(Player player) => Wire.ToJson(Watch(player)).ToJsonString();

        /// <param name="told">What was read when the client last heard; null if it never has.</param>
        public JsonNode Write(Player player, string? told)
        {
            var body = Wire.ToJson(Body(player));
            if (
                OnlyIfChanged is { } key
                && told is not null
                && JsonNode.DeepEquals(body[key], JsonNode.Parse(told)![key])
            )
                body.AsObject().Remove(key);
            return body;
        }
    }

    internal Registry(IEnumerable<Area> extraAreas)
    {
        var found =
            from type in typeof(Area).Assembly.GetTypes()
            where type.IsSubclassOf(typeof(Area)) && type.GetConstructor(Type.EmptyTypes) != null && !type.IsAbstract
            select (Area)Activator.CreateInstance(type)!;
        Areas =
        [
            .. found
                .Concat(extraAreas)
                .OrderBy(area => area.Order)
                .ThenBy(area => area.GetType().Name, StringComparer.Ordinal),
        ];
        foreach (var area in Areas)
            area.Register(this);
    }

    internal List<Area> Areas { get; }
    internal Dictionary<string, Func<Request, object?>> Routes { get; } = [];
    internal HashSet<string> OpenRoutes { get; } = [];
    internal Dictionary<string, TimerKind> Timers { get; } = [];
    internal List<Mirrored> Mirrors { get; } = [];
    internal List<Action<Player, object>> Listeners { get; } = [];
    internal List<Action<World, object>> WorldListeners { get; } = [];
    internal Dictionary<string, Action<StateOwner, GameTimer>> TimerFailures { get; } = [];
    internal List<Func<Player, object>> SummaryParts { get; } = [];
    internal OrderedDictionary<string, Action<World>> Migrations { get; } = [];

    /// <summary>Serves a route for logged-in players. What the handler returns becomes the reply's "msg".</summary>
    public void Route(string route, Func<Request, object?> handler) => Routes.Add(route, handler);

    public void Route(string route, Action<Request> handler) =>
        Route(
            route,
            request =>
            {
                handler(request);
                return null;
            }
        );

    /// <summary>Serves a route that needs no log-in.</summary>
    public void OpenRoute(string route, Func<Request, object?> handler)
    {
        Route(route, handler);
        OpenRoutes.Add(route);
    }

    /// <param name="kind">For a timer that can be sped up, the client's word for it, such as "research".</param>
    /// <param name="changed">Runs after a speed-up, and before <paramref name="finished"/> if that ends the timer.</param>
    public void Timer(string kind, Action<Player, GameTimer> finished, Action<Player, GameTimer>? changed = null) =>
        Timers.Add(
            kind,
            new(
                (owner, timer) => finished((Player)owner, timer),
                (owner, timer) => changed?.Invoke((Player)owner, timer)
            )
        );

    public void WorldTimer(string kind, Action<World, GameTimer> finished) =>
        Timers.Add(kind, new((owner, timer) => finished((World)owner, timer), (_, _) => { }));

    /// <summary>
    /// Gives back what was paid or sent when a timer's handler throws, and ends the timer. Without this it is kept, and
    /// tried again at growing intervals.
    /// </summary>
    public void TimerFailed<TOwner>(string kind, Action<TOwner, GameTimer> giveBack)
        where TOwner : StateOwner => TimerFailures.Add(kind, (owner, timer) => giveBack((TOwner)owner, timer));

    /// <summary>Adds a part to every player's summary: a record of plain values, worked out from his own state.</summary>
    public void Summary<T>(Func<Player, T> part)
        where T : class, IEquatable<T> => SummaryParts.Add(part);

    /// <summary>Runs once on a save that is older than this migration, before any timer ends. Never change the name.</summary>
    public void Migration(string name, Action<World> migrate) => Migrations.Add(name, migrate);

    /// <summary>Keeps the client's copy of some state current: the push goes out whenever its body has changed.</summary>
    /// <param name="atLogIn">False when the initial state already carries it.</param>
    /// <param name="watch">What to compare instead of the body, when part of that changes by itself.</param>
    /// <param name="onlyIfChanged">A member that would undo what the client has not sent yet, so it goes only with news of it.</param>
    public void Mirror(
        string push,
        Func<Player, object> body,
        bool atLogIn = true,
        Func<Player, object>? watch = null,
        string? onlyIfChanged = null
    ) => Mirrors.Add(new(push, body, watch ?? body, atLogIn, onlyIfChanged));

    /// <summary>Hears what another area announces through <see cref="Player.Raise"/>, in the same transaction.</summary>
    public void Event<T>(Action<Player, T> listener) => Listeners.Add(OnlyFor(listener));

    /// <summary>Hears <see cref="World.Raise"/>: <see cref="TileChanged"/>, <see cref="SummaryChanged"/> and the areas' own.</summary>
    public void WorldEvent<T>(Action<World, T> listener) => WorldListeners.Add(OnlyFor(listener));

    private static Action<TOwner, object> OnlyFor<TOwner, T>(Action<TOwner, T> listener) =>
        (owner, happened) =>
        {
            if (happened is T typed)
                listener(owner, typed);
        };
}
