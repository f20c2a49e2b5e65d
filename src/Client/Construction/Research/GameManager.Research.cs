/*
 * Starts a research through the server, either as a timed job or finished at once for gold, and
 * tells whether the trees have anything left to offer. Both start methods pass their request to
 * Server.Ask and leave the follow-up to its accepted callback, so the startResearch event and the
 * notice of completion wait for the server's consent.
 */
namespace tovo.Core;

public partial class GameManager
{
    public void StartResearch(int researchType, int level, Action? leave = null)
    {
        MetricsManagerHandler.Log_ActionCityView(
            "Research",
            "Start Research",
            $"{(ResearchTypes.Type)researchType}",
            $"{level}"
        );
        // The loader is on just when the caller passes a leave action.
        Server.Ask(
            this,
            response => m_RequestManager.Research(researchType, level, response),
            accepted: _ => AppsFlyerManager.TrackEvent(AppsFlyerEvent.EventName.startResearch),
            loader: leave != null,
            once: nameof(StartResearch),
            leave: leave
        );
    }

    public void StartInstantResearch(int researchType, int level, int goldCost, Action? leave = null)
    {
        // UpgradePlan.For takes the level to start from, so the target goes in less one: reaching
        // level 5 asks for the plan at 4. Its RealTime goes to the server beside the gold cost.
        var realTime = UpgradePlan.For((ResearchTypes.Type)researchType, level - 1).RealTime;
        Server.Ask(
            this,
            response => m_RequestManager.InstantResearch(researchType, level, realTime, goldCost, response),
            accepted: _ => CompleteInstantResearch(researchType, level),
            loader: true,
            leave: leave
        );
    }

    /// <summary>Whether the trees hold nothing more to research. Those that are not on offer do not count.</summary>
    public bool ResearchesMaxLevelReached() =>
        ResearchTreeLayout
            .AllResearches.Where(type => ResearchTypes.IsResearchAvailable((int)type))
            .Select(type => Game.Instance.Researches[(int)type])
            .All(research => research.MaxLevel > 0 && research.CurrentLevel >= research.MaxLevel);

    /// <summary>
    /// Runs only once the server has accepted, so it can close the window and announce the level as
    /// reached.
    /// </summary>
    private static void CompleteInstantResearch(int researchType, int level)
    {
        AppsFlyerManager.TrackEvent(AppsFlyerEvent.EventName.startResearch);
        UIWindow.ShowClean(null);
        UINotification.Instance.Show(
            Localization.Get("ResearchCompleted"),
            Utils.AtLevel(ResearchTypes.names[researchType], level),
            "research_icon"
        );
        Instance.uiScripts.uiQueue.SetResearchAvailable();
    }
}
