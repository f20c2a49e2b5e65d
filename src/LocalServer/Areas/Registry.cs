namespace Zund.LocalServer;

/// <summary>All that the areas have declared.</summary>
public sealed partial class Registry
{
    internal sealed record TimerKind(Action<StateOwner, GameTimer> Finished, Action<StateOwner, GameTimer> Changed);

    internal sealed record Mirrored(string Push, Func<Player, object> Body, Func<Player, object> Watch, bool AtLogIn);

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

    /// <summary>Keeps the client's copy of some state current: the push goes out whenever its body has changed.</summary>
    /// <param name="atLogIn">False when the initial state already carries it.</param>
    /// <param name="watch">What to compare instead of the body, when part of that changes by itself.</param>
    public void Mirror(
        string push,
        Func<Player, object> body,
        bool atLogIn = true,
        Func<Player, object>? watch = null
    ) => Mirrors.Add(new(push, body, watch ?? body, atLogIn));

    /// <summary>Hears what another area announces through <see cref="Player.Raise"/>, in the same transaction.</summary>
    public void Event<T>(Action<Player, T> listener) =>
        Listeners.Add(
            (player, happened) =>
            {
                if (happened is T typed)
                    listener(player, typed);
            }
        );
}
