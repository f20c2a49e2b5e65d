/*
 * Adds the footer's commanders button, which stays hidden until SetCommandersButtonVisibility
 * finds the feature on, and which opens a commander not yet seen or else the roster.
 */
namespace tovo.UI;

public sealed partial class GameFooter
{
    public FooterButton commandersButton { get; } =
        Entry("footer_commanders", "Commanders", OpenCommanders)
            .Hidden()
            .Do(button => button.Node.Add<CommanderButtonNotification>());

    public void SetCommandersButtonVisibility() => commandersButton.SetActive(Game.Instance.MultipleHeroesEnabled);

    private static void OpenCommanders()
    {
        var roster = Game.Instance.CommandersHandler;
        // An id of 0 means that no commander is left unseen.
        if (roster.GetFirstUnseenCommanderId() is not 0 and var unseen)
            Manager.ScreenManager.Show<UIWindowCommanderDescription>().Setup(roster.GetCommander(unseen));
        else
            Manager.ScreenManager.Show<UIWindowCommandersFullscreen>();
    }
}
