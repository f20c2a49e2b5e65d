using static tovo.Quests.UIQuestGuide;

namespace tovo.Quests;

/// <summary>The guidance of the older, tiled city. <see cref="QuestHelper"/> has taken its place.</summary>
public sealed partial class UIQuestHelper : Component
{
    private const float HighlightTime = 0.2f;

    private static readonly int[] urbanBuildings = [1, 2, 4, 5, 10, 11, 12, 13, 14, 16, 17];
    private static readonly int[] ruralBuildings = [3, 6, 7, 8, 9, 15];

    private bool canAnimateTile = true;
    private CityQuest? quest;
    private Node? currentHighlight;

    /// <summary>Where the guides point. Without one, none is shown.</summary>
    public Node? tile { get; set; }

    private static GameManager Manager => GameManager.Instance;

    public int GetBuildingType() => quest?.Requirements.BuildingType ?? 0;

    public int GetLevel() => quest?.Requirements.Level ?? 0;

    public ResearchTypes.Type GetResearchType() => quest?.Requirements.ResearchType ?? 0;

    public string GetTrainTroopType() => quest?.Requirements.What ?? "";

    public void HideCurrentHighlight()
    {
        if (currentHighlight.IsAlive())
            currentHighlight.SetActive(false);
    }

    private void Pulse(Node target, Node highlight)
    {
        canAnimateTile = false;
        target
            .TweenScale(target.LocalScale + new Vector3(0.1f, 0.1f, 0), 0.5f)
            .SetDelay(0.5f)
            .SetLoops(4, LoopType.Yoyo)
            .OnComplete(() =>
            {
                (target.LocalScale, canAnimateTile) = (Vector3.One, true);
                highlight.TweenScale(0, HighlightTime);
            });
    }

    private IEnumerator IQuestGuide(CityQuest guided)
    {
        quest = guided;
        if (Manager.uiLayers.Windows.IsShowing<UIQuestDetails>())
            UIWindow.ShowClean(null);
        if (GameManager.activeView == Manager.uiWindows.kingdomView)
        {
            Manager.SwitchGameView();
            yield return Wait.Seconds(0.5f);
        }
        if (guided.Requirements.Type == "miscellaneous")
            QuestHelper.GuideMiscellaneous(guided);
        else if (tile != null && KindOf(guided.Requirements.Type) is not GuideType.None and var kind)
            ShowGuide(kind, tile);
    }

    private GuideType KindOf(string requirement) =>
        requirement switch
        {
            "upgrade" when GetLevel() >= 2 => GuideType.Upgrade,
            "build" or "upgrade" => Game.Instance.HasTimerForBuilding(GetBuildingType())
                ? GuideType.SpeedUp
                : GuideType.Build,
            "research" => GuideType.Research,
            "train" => GuideType.Train,
            _ => GuideType.None,
        };

    private void ShowGuide(GuideType kind, Node at)
    {
        var holder = Manager.uiScripts.uiOnboardingHolder;
        if (kind == GuideType.Research)
            holder.SetQuestGuide(kind, at, GetResearchType());
        else if (kind == GuideType.Train)
            holder.SetQuestGuide(kind, at, GetTrainTroopType(), GetLevel());
        else
            holder.SetQuestGuide(kind, at, kind == GuideType.Upgrade ? -1 : GetBuildingType());
    }
}
