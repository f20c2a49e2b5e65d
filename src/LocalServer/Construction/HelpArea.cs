/*
 * Lets the player ask the alliance to shorten a running timer. Ask fixes the number of helps, and
 * AwaitHelp sets an "allianceHelp" timer whose id is the index into Helpable. When that ends, Help
 * lets the next lord cut the time, then either waits again or raises HelpCompleted. The counts are
 * kept on the helped timer itself.
 */
using Zund.LocalServer.Alliances;
using Zund.LocalServer.City;

namespace Zund.LocalServer.Construction;

/// <summary>A timer has had all the help that was asked for.</summary>
public sealed record HelpCompleted(string Kind);

/// <summary>Help from the alliance. Its lords answer a request one after another.</summary>
public sealed class HelpArea : Area
{
    private const string NextHelp = "allianceHelp";

    private static HelpTable Table => HelpTable.Instance;

    /// <summary>The timers that can be helped, with the word for each in a helper's message.</summary>
    private static readonly (string Kind, string Label)[] Helpable =
    [
        ("upgrade", "construction"),
        ("upgrade2", "construction"),
        ("research", "research"),
        ("healTroops", "healing"),
        ("upgradeEquipment", "forging"),
        ("upgradeSupply", "supplies"),
    ];

    public override void Register(Registry on)
    {
        on.Route("city.cityHandler.requestHelp", Ask);
        on.Timer(NextHelp, (player, next) => Help(player, (int)next.Id));
    }

    /// <summary>The ids of the lords in a player's alliance.</summary>
    internal static List<int> AlliedLords(Player player) =>
        player
            .World.Peek<Alliance>(player.Get<Membership>().AllianceId)
            ?.MemberIds.FindAll(id => id != player.Id && player.World.IsLord(id))
        ?? [];

    private static object Ask(Request request)
    {
        var (player, kind) = (request.Player, request.Text("type"));
        var index = Array.FindIndex(Helpable, helpable => helpable.Kind == kind);
        Require(index >= 0);
        Require(player.Get<Membership>().IsMember(), "ServerNoAlliance");
        var timer = player.Timers.Find(kind) ?? throw Refuse("ServerNothingToSpeedUp");
        // The count below is at least 1, so a timer can be asked for only once.
        Require(timer.HelpsRequested == 0, "ServerAlreadyInProgress");

        var allowed = player.Get<Town>().Total(BuildingType.Castle, BuildingStat.MaxAllianceHelp);
        // With a castle that allows 5, 3 lords give 3 helps and 8 lords give 5. No lords still
        // gives 1, which Help then does not deliver. The castle must allow at least 1, as Clamp
        // throws when its maximum is below its minimum.
        timer.HelpsRequested = (int)Math.Clamp(AlliedLords(player).Count, 1, allowed);
        AwaitHelp(player, index);
        return new { helps_requested = timer.HelpsRequested };
    }

    /// <summary>
    /// Next leaves out its upper bound, so the + 1 lets a pause last the full MaxPause.
    /// </summary>
    private static void AwaitHelp(Player player, int index) =>
        player.Timers.Restart(
            NextHelp,
            TimeSpan.FromSeconds(player.World.Random.Next(Table.MinPause, Table.MaxPause + 1)),
            id: index
        );

    private static void Help(Player player, int index)
    {
        var (kind, label) = Helpable[index];
        // The player may have left the alliance, or the timer may have ended, during the pause;
        // the helps then stop.
        if (!player.Get<Membership>().IsMember() || player.Timers.Find(kind) is not { } timer)
            return;
        var lords = AlliedLords(player);
        // Lords are counted afresh, as the list may have shrunk. If 3 were asked for and 2 remain,
        // the helps stop after 2 and HelpCompleted is not raised.
        if (timer.HelpsReceived >= Math.Min(timer.HelpsRequested, lords.Count))
            return;

        // The number of helps received doubles as the index of the next lord, so each help moves
        // one place down the list.
        var helperName = player.World.Summary(lords[timer.HelpsReceived++]).Name;
        player.Push("onHelpReceived", new { helperName, timerType = label });
        // If Share were 0.01 and MinSeconds 60, a timer of 10,000 seconds would lose 100 and one
        // of 3,000 would lose 60.
        player.Timers.SpeedUp(kind, TimeSpan.FromSeconds((int)Math.Max(Table.MinSeconds, timer.Seconds * Table.Share)));
        if (timer.HelpsReceived < timer.HelpsRequested)
            AwaitHelp(player, index);
        else
            player.Raise(new HelpCompleted(kind));
    }
}
