/*
 * Lets lords answer a human's help request one at a time, and has them put up requests of their
 * own. Await sets a timer on the human; when it ends, Help has one lord give, then either sets the
 * timer again or, when no lord can add more, makes the last helper ask in his turn. Requests live
 * on the alliance's HelpBoard, so Help looks them up afresh each time. A lord's own request goes
 * when its timer ends or when he posts the next.
 */
using Zund.LocalServer.City;

namespace Zund.LocalServer.Alliances;

/// <summary>The lords of an alliance answer a human's request one after another, and make requests of their own.</summary>
public sealed class HelpingLords : Area
{
    private const string NextHelp = "allianceHelp";
    private const string RequestEnds = "lordsRequestEnds";

    private static HelpTable Table => HelpTable.Instance;

    public override void Register(Registry on)
    {
        // The timer's id is the kind's position in Helpable, so reordering that array would turn
        // running timers to another kind.
        on.Timer(NextHelp, (human, next) => Help(human, HelpArea.Helpable[next.Id]));
        on.Timer(RequestEnds, (lord, _) => Withdraw(lord));
        on.Event<AllianceJoined>((newcomer, joined) => CatchUp(newcomer.World, joined.Alliance));
        on.LordDeed("askForHelp", TimeSpan.FromMinutes(2), Lords.Allies, (lord, _) => AskForHelp(lord));
    }

    /// <summary>
    /// The kind must stand in Helpable: IndexOf gives -1 otherwise, and the timer's handler would
    /// index with it. Next excludes its upper bound, hence the + 1 that lets MaxPause itself come
    /// up.
    /// </summary>
    internal static void Await(Player human, string kind) =>
        human.Timers.Restart(
            NextHelp,
            TimeSpan.FromSeconds(human.World.Random.Next(Table.MinPause, Table.MaxPause + 1)),
            id: Array.IndexOf(HelpArea.Helpable, kind)
        );

    /// <summary>A newcomer helps with what was asked before he came.</summary>
    private static void CatchUp(World world, Alliance alliance)
    {
        foreach (
            var request in world
                .Peek<HelpBoard>(alliance.Id)
                ?.Requests.FindAll(request => !world.IsLord(request.UserId))
                ?? []
        )
            Await(world.GetPlayer(request.UserId), request.Type);
    }

    private static void Help(Player human, string kind)
    {
        var world = human.World;
        // The human may have left, or the request ended, during the pause; the chain then stops
        // without a new timer.
        if (
            human.PeekAlliance() is not { } alliance
            || world.Find<HelpBoard>(alliance.Id)?.Find(human.Id, kind) is not { } request
        )
            return;
        var lords = alliance.MemberIds.FindAll(id => world.IsLord(id) && request.Awaits(id));
        if (lords.Count == 0)
            return;
        var helperId = lords[world.Random.Next(lords.Count)];
        HelpArea.Give(world, alliance.Id, request, helperId);
        if (lords.Exists(request.Awaits))
            Await(human, kind);
        else
            AskForHelp(world.GetPlayer(helperId));
    }

    /// <summary>A lord has one request at a time, which others of his kind have begun to answer.</summary>
    private static void AskForHelp(Player lord)
    {
        var (world, alliance, wanted) = (lord.World, lord.OwnAlliance(), HelpArea.HelpsFor(lord));
        var (type, what, level) = Plans(lord.Get<Town>()).ToArray() is { Length: > 0 } plans
            ? plans[world.Random.Next(plans.Length)]
            : ("healTroops", 0, 0);
        // Next(wanted) gives at most wanted - 1, so a request for 5 starts with 0 to 4 helpers and
        // still has room for another.
        var helpers = alliance.MemberIds.Where(id => id != lord.Id && world.IsLord(id)).Take(world.Random.Next(wanted));
        // Post replaces a request of the same type alone, so the lord's last one, if of another
        // type, has to go first.
        Withdraw(lord);
        HelpBoard.Post(world, alliance.Id, new(lord.Id, type, what, level, wanted) { HelperIds = [.. helpers] });
        lord.Timers.Restart(RequestEnds, TimeSpan.FromMinutes(Table.LordsRequestMinutes));
    }

    private static void Withdraw(Player lord) =>
        HelpBoard.TakeDown(lord.World, lord.Get<Membership>().AllianceId ?? 0, request => request.UserId == lord.Id);

    /// <summary>
    /// Each plan carries the level aimed at. Under a castle of level 10, a building at 9 gives a
    /// plan for 10, and one already at 10 gives none.
    /// </summary>
    private static IEnumerable<(string Type, int What, int Level)> Plans(Town town)
    {
        var buildings =
            from building in town.Buildings.Values.DistinctBy(building => building.Type)
            where
                BuildingTable.Of(building.Type).Size > 1
                && !BuildingTable.Of(building.Type).IsDecoration
                && building.Level < town.CastleLevel
            select ("upgrade", (int)building.Type, building.Level + 1);
        var researches =
            from research in town.Researches
            where research.Value < ResearchTable.Instance.Types[research.Key].Levels
            select ("research", (int)research.Key, research.Value + 1);
        return town.CastleLevel < BuildingTable.Instance.MaxLevel
            ? [("upgrade", (int)BuildingType.Castle, town.CastleLevel + 1), .. buildings, .. researches]
            : [.. buildings, .. researches];
    }
}
