/*
 * Starts the guide routine for a quest, sorts its building into urban or rural, and scrolls to or
 * highlights a tile. The highlight goes away after five seconds, or when the pulse ends if the
 * building is scaled as well.
 */
namespace tovo.Quests;

// What nothing calls now.
public sealed partial class UIQuestHelper
{
    public void QuestGuide(CityQuest getQuest) => Manager.StartRoutine(IQuestGuide(getQuest));

    public bool IsUrbanBuilding() => urbanBuildings.Contains(GetBuildingType());

    public void HighlightTile(Node target, bool scaleBuilding = false)
    {
        // Assigned even when nothing is found, so an earlier highlight is forgotten.
        if ((currentHighlight = target.Find("Highlight")) is not { } highlight)
            return;
        if (scaleBuilding && canAnimateTile)
            Pulse(target, highlight);
        highlight.SetActive(true);
        highlight.TweenScale(1, HighlightTime).SetEase(Ease.InBounce);
        highlight.Opacity(0).Fade(1, HighlightTime);
        if (!scaleBuilding)
            Tween.After(5, () => highlight.TweenScale(0, HighlightTime)).SetTarget(highlight);
    }

    public void ScrollView(Node target) => target.GetInParents<ScrollView>()?.CenterOn(target, animate: true);

    public bool IsRuralBuilding() => ruralBuildings.Contains(GetBuildingType());
}
