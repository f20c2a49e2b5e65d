/*
 * Adds the missions entry to the footer; pressing it shows the coming-soon notification.
 */
namespace tovo.UI;

public sealed partial class GameFooter
{
    public FooterButton missionsButton { get; } = Entry("footer_missions", "Missions", OpenMissions);

    // TODO(quests): UIWindow.ShowClean(uiWindows.recommendedQuests)
    private static void OpenMissions() => Manager.ShowComingSoonNotification();
}
