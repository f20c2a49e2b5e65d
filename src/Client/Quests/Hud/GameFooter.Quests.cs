/*
 * Gives the footer its missions entry, which opens the recommended quests window and carries two
 * marks.
 */
namespace tovo.UI;

public sealed partial class GameFooter
{
    /// <summary>
    /// Built on the first read and kept in the backing field, so later reads return the same
    /// button.
    /// </summary>
    public FooterButton missionsButton =>
        field ??= Entry("footer_missions", "Missions", OpenMissions)
            .Do(button => button.Face.With(QuestsTick, AvailableQuests));

    /// <summary>Shows while a timed quest can be collected.</summary>
    public Node QuestsTick { get; } =
        Theme.Icon("icon_gift", 52).Anchor(Align.BottomRight, 14, 8).Named("Quests Tick").Hidden();
    public UICompletedQuestsNotify AvailableQuests { get; } =
        Node.With<UICompletedQuestsNotify>().Anchor(Align.TopLeft, -20, 4);

    private static void OpenMissions() => UIWindow.ShowClean(Manager.uiWindows.recommendedQuests);
}
