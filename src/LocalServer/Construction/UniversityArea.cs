/*
 * Takes a research from request to finished level. Start and ResearchAtOnce both have Commission
 * check the request and take the cost; the first then runs the research timer, the second pays
 * gold for the time and finishes directly. Finish stores the level, grants experience and raises
 * ResearchFinished. The client learns of the timer through pushes at login, at the start and on
 * changes.
 */
using Zund.LocalServer.Bonuses;
using Zund.LocalServer.City;
using Zund.LocalServer.Heroes;

namespace Zund.LocalServer.Construction;

/// <summary>Researching, on the one research slot or at once for gold.</summary>
public sealed class UniversityArea : Area
{
    /// <summary>
    /// Shared with ConstructionArea, whose free finish can end this timer too.
    /// </summary>
    public const string TimerKind = "research";

    /// <summary>
    /// Step serves for the time and the experience; the requirements and the cost come from the
    /// leaders' own table in Commission.
    /// </summary>
    private sealed record Study(ResearchType Type, int Level)
    {
        public UpgradeStep Step() => ResearchTable.Step(Type, Level);
    }

    public override void Register(Registry on)
    {
        on.Route("city.researchHandler.start", Start);
        on.Route("city.researchHandler.instantResearch", ResearchAtOnce);
        on.Timer(
            TimerKind,
            finished: (player, timer) =>
            {
                Finish(player, timer.Details.To<Study>());
                player.Push("onFinishResearchTimer");
            },
            changed: Announce
        );
    }

    public override void LoggedIn(Player player)
    {
        if (player.Timers.Find(TimerKind) is { } timer)
            Announce(player, timer);
    }

    private static void Announce(Player player, GameTimer timer) =>
        player.Push("onRefreshResearchTimer", timer.Describe(player));

    private static void Start(Request request)
    {
        var (player, study) = (request.Player, Commission(request));
        Announce(player, player.Timers.Start(TimerKind, player.ResearchTime(study.Step().Seconds), study));
    }

    private static void ResearchAtOnce(Request request)
    {
        var (player, study) = (request.Player, Commission(request));
        request.RequireEstimates("realTime", "goldCost");
        player.PayToSkip(player.ResearchTime(study.Step().Seconds));
        Finish(player, study);
    }

    /// <summary>Checks and pays for the next level of a research that is not running.</summary>
    private static Study Commission(Request request)
    {
        var player = request.Player;
        var study = new Study(request.Enum<ResearchType>("researchType"), request.Int("level"));
        var table = ResearchTable.Of(player.World);
        Require(ResearchTable.IsOffered(study.Type) && table.Types.ContainsKey(study.Type), "RequirementsNotMet");
        // Levels come one at a time: at level 3 only 4 is accepted, and a repeat of that request
        // fails once 4 is reached.
        Require(study.Level == player.Get<Town>().LevelOf(study.Type) + 1);
        // Only the research that is running is refused here, so a different one can be bought at
        // once meanwhile. Without a timer the left side is null and the check passes.
        Require(player.Timers.Find(TimerKind)?.Details.To<Study>().Type != study.Type, "ServerAlreadyInProgress");
        // This table replaces predecessors that are of no use to the leaders with the ones before
        // them. The full table could demand a research that this player cannot start.
        player.Pay(table.StepTo(study.Type, study.Level));
        return study;
    }

    private static void Finish(Player player, Study study)
    {
        player.Get<Town>().Researches[study.Type] = study.Level;
        player.GrantXp(study.Step().Xp);
        player.Raise(new ResearchFinished(study.Type, study.Level));
    }
}
