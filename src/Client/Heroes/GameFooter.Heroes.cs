namespace tovo.UI;

public sealed partial class GameFooter
{
    public FooterButton commandersButton { get; } = Entry("footer_commanders", "Commanders", OpenCommanders).Hidden();

    public void SetCommandersButtonVisibility() => commandersButton.SetActive(Game.Instance.MultipleHeroesEnabled);

    // TODO(heroes): show "Commander Description" set up for GetFirstUnseenCommanderId, or with none "Commanders Fullscreen"
    private static void OpenCommanders() => Manager.ShowComingSoonNotification();
}
