namespace tovo.Core;

public partial class GameManager
{
    public void StartResearch(int researchType, int level)
    {
        MetricsManagerHandler.Log_ActionCityView(
            "Research",
            "Start Research",
            $"{(ResearchTypes.Type)researchType}",
            $"{level}"
        );
        StartRoutine(IStartResearch(researchType, level));
    }

    public void StartInstantResearch(int researchType, int level, int goldCost) =>
        StartRoutine(IStartInstantResearch(researchType, level, goldCost));

    /// <summary>Whether the trees hold nothing more to research. Those that are not on offer do not count.</summary>
    public bool ResearchesMaxLevelReached() =>
        ResearchTreeLayout
            .AllResearches.Where(type => ResearchTypes.IsResearchAvailable((int)type))
            .Select(type => Game.Instance.Researches[(int)type])
            .All(research => research.MaxLevel > 0 && research.CurrentLevel >= research.MaxLevel);

    private IEnumerator IStartResearch(int researchType, int level)
    {
        var response = new Response();
        yield return m_RequestManager.Research(researchType, level, response);
        if (response.Succeeded)
            AppsFlyerManager.TrackEvent(AppsFlyerEvent.EventName.startResearch);
    }

    private IEnumerator IStartInstantResearch(int researchType, int level, int goldCost)
    {
        var realTime = UpgradePlan.For((ResearchTypes.Type)researchType, level - 1).RealTime;
        var response = new Response();
        yield return m_RequestManager.InstantResearch(researchType, level, realTime, goldCost, response);
        if (!response.Succeeded)
            yield break;
        AppsFlyerManager.TrackEvent(AppsFlyerEvent.EventName.startResearch);
        UIWindow.ShowClean(null);
        UINotification.Instance.Show(
            Localization.Get("ResearchCompleted"),
            UpgradePlan.AtLevel(ResearchTypes.names[researchType], level),
            "research_icon"
        );
        uiScripts.uiQueue.SetResearchAvailable();
    }
}
