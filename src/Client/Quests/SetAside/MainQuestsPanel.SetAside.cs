/*
 * Sets the flag for main-mission-only buttons and centres the list on the special mission, if
 * there is one.
 */
namespace tovo.Quests;

// What nothing calls now.
public sealed partial class MainQuestsPanel
{
    public void ForceOnlyRecommendedQuestInteractable(bool only) => onlyMainMissionButtonEnabled = only;

    public void ScrollToTop()
    {
        if (shownQuests.Find(item => item.IsSpecialMission) is { } main)
            _scrollRectEnsureVisible.CenterOnItem(main);
    }
}
