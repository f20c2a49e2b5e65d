using Entries = System.Collections.Generic.Dictionary<string, string>;
using Player = Zund.LocalServer.Player;

namespace Zund.Harness;

/// <summary>
/// Writes down what the player owns twice, as the client sees it and as the server does, and compares. Each area has a
/// subclass, which is found by itself. An entry that one side lacks counts as "0".
/// </summary>
internal abstract class Ledger
{
    /// <summary>The client counts from the moment that a timer reaches it, so a slow link makes it late.</summary>
    private const int MostSecondsApart = 15;

    private static readonly List<Ledger> All =
    [
        .. from type in typeof(Ledger).Assembly.GetTypes()
        where type.IsSubclassOf(typeof(Ledger))
        select (Ledger)Activator.CreateInstance(type)!,
    ];

    /// <summary>The timers that have a row in the queue, by the server's word for them.</summary>
    public virtual IEnumerable<(string Kind, QueueTimer? Timer)> Timers => [];

    /// <summary>The player is making changes that the server hears of only when he is done.</summary>
    public virtual bool IsBeingEdited => false;

    /// <summary>The client learns of some changes to this state by logging in again.</summary>
    public virtual bool ChangesByLogIn => false;

    protected static Game Client => Game.Instance;

    public static List<string> Differences(Play game, Func<Ledger, bool> counts) =>
        game.OnServer(player => All.Where(counts).SelectMany(ledger => ledger.Compare(player)).ToList());

    public abstract Entries OfClient();

    public abstract Entries OfServer(Player player);

    private static IEnumerable<string> Compare(Entries client, Entries server) =>
        from key in client.Keys.Union(server.Keys)
        let mine = client.GetValueOrDefault(key, "0")
        let theirs = server.GetValueOrDefault(key, "0")
        where mine != theirs
        select $"{key}: the client has {mine}, the server {theirs}";

    private IEnumerable<string> Compare(Player player) =>
        Compare(OfClient(), OfServer(player)).Concat(CompareTimers(player));

    private IEnumerable<string> CompareTimers(Player player)
    {
        var rows = GameManager
            .Instance.uiScripts.uiQueue.queueGrid.GetAllInChildren<UIQueueTimer>(includeInactive: true)
            .Where(row => row.QueueTimer != null)
            .ToList();
        foreach (var (kind, timer) in Timers)
        {
            var (mine, theirs) = (Math.Max(0, timer?.TimeLeft ?? 0), player.Timers.Find(kind)?.SecondsLeft(player.Now));
            var holdsBuilder = timer is UpgradeBuildingTimer && theirs == null;
            if (holdsBuilder || Math.Abs(mine - (theirs ?? 0)) > MostSecondsApart)
                yield return $"timer {kind}: the client has {timer?.TimeLeft} s, the server {theirs ?? 0} s";
            var shown = rows.Count(row => row.QueueTimer!.GetStringType() == kind);
            // On a slow link it ends here a little later.
            if (shown != (theirs == null && mine == 0 ? 0 : 1))
                yield return $"timer {kind}: the queue has {shown} rows, the server {theirs ?? 0} s";
        }
    }
}
