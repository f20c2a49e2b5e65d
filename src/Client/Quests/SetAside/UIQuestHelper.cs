/*
 * Leads the player to what a city quest asks for. QuestGuide starts a routine that stores the
 * quest, clears the way on screen, and then either hands a miscellaneous quest to QuestHelper or
 * picks a guide kind for the current tile. The getters read the stored quest, so their answers
 * belong to the quest guided last. Highlighting a tile is separate and has its own state.
 */
using static tovo.Quests.UIQuestGuide;

namespace tovo.Quests;

/// <summary>The guidance of the older, tiled city. <see cref="QuestHelper"/> has taken its place.</summary>
public sealed class UIQuestHelper : Component
{
    private const float HighlightTime = 0.2f;

    private static readonly int[] ruralBuildings = [3, 6, 7, 8, 9, 15];
    private static readonly int[] urbanBuildings = [1, 2, 4, 5, 10, 11, 12, 13, 14, 16, 17];

    /// <summary>
    /// False while a pulse runs. A second pulse would otherwise start from a scale in mid-swing and
    /// add its 0.1 to that.
    /// </summary>
    private bool canAnimateTile = true;
    private CityQuest? quest;
    private Node? currentHighlight;

    /// <summary>Where the guides point. Without one, none is shown.</summary>
    public Node? tile { get; set; }

    private static GameManager Manager => GameManager.Instance;

    /// <summary>
    /// Without a quest the getters fall back to 0 or an empty text, so they can be called before
    /// any guide has started.
    /// </summary>
    public int GetBuildingType() => quest?.Requirements.BuildingType ?? 0;

    public int GetLevel() => quest?.Requirements.Level ?? 0;

    public ResearchTypes.Type GetResearchType() => quest?.Requirements.ResearchType ?? 0;

    public string GetTrainTroopType() => quest?.Requirements.What ?? "";

    public void HideCurrentHighlight()
    {
        // The highlight belongs to a tile that may have been destroyed in the meantime, or there
        // may never have been one.
        if (currentHighlight.IsAlive())
            currentHighlight.SetActive(false);
    }

    public void QuestGuide(CityQuest getQuest) => Manager.StartRoutine(IQuestGuide(getQuest));

    public bool IsUrbanBuilding() => urbanBuildings.Contains(GetBuildingType());

    public void HighlightTile(Node target, bool scaleBuilding = false)
    {
        if ((currentHighlight = target.Find("Highlight")) is not { } highlight)
            return;
        if (scaleBuilding && canAnimateTile)
            Pulse(target, highlight);
        highlight.SetActive(true);
        highlight.TweenScale(1, HighlightTime).SetEase(Ease.InBounce);
        // Starts from fully transparent, so a highlight shown before fades in again.
        highlight.Opacity(0).Fade(1, HighlightTime);
        // A pulsing tile shrinks its highlight when the pulse completes; without scaling, this
        // delay does it.
        if (!scaleBuilding)
            Tween.After(5, () => highlight.TweenScale(0, HighlightTime)).SetTarget(highlight);
    }

    public void ScrollView(Node target) => target.GetInParents<ScrollView>()?.CenterOn(target, animate: true);

    public bool IsRuralBuilding() => ruralBuildings.Contains(GetBuildingType());

    /// <summary>
    /// Runs on pause and on resume alike, as the argument is not looked at.
    /// </summary>
    protected override void OnPaused(bool paused) => HideCurrentHighlight();

    /// <summary>
    /// The order of the arms matters. An "upgrade" to level 2 or more is a true upgrade; one to
    /// level 1 falls through to the "build" arm, which gives SpeedUp if the building already has a
    /// timer and Build otherwise. Unknown words give None, and no guide is shown.
    /// </summary>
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

    private IEnumerator IQuestGuide(CityQuest guided)
    {
        // Must come first, because KindOf and ShowGuide get level, building and troop type from
        // this field.
        quest = guided;
        if (Manager.uiLayers.Windows.IsShowing<UIQuestDetails>())
            UIWindow.ShowClean(null);
        // The guides point into the city, so the kingdom view is left first, with half a second
        // for the switch. The tile is read after that wait.
        if (GameManager.activeView == Manager.uiWindows.kingdomView)
        {
            Manager.SwitchGameView();
            yield return Wait.Seconds(0.5f);
        }
        // Miscellaneous quests need no tile; the others are dropped silently without a tile or a
        // known kind.
        if (guided.Requirements.Type == "miscellaneous")
            QuestHelper.GuideMiscellaneous(guided);
        else if (tile != null && KindOf(guided.Requirements.Type) is not GuideType.None and var kind)
            ShowGuide(kind, tile);
    }

    private void Pulse(Node target, Node highlight)
    {
        canAnimateTile = false;
        // Four yoyo passes of 0.5 seconds are two swings out and back, so the pulse lasts 2
        // seconds after its delay and ends at the scale it began with.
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
