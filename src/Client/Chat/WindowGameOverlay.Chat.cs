namespace tovo.UI;

public sealed partial class WindowGameOverlay
{
    // TODO(chat): make the full chat window
    public ShowHideComponent? chatFullWindow { get; set; }

    public FooterButton MailButton { get; private set; } = null!;

    public void ShowChatFullWindow() => chatFullWindow?.Show();

    public void HideChatFullWindow() => chatFullWindow?.Hide();

    // TODO(chat): GameManager.OpenMail
    public void OnMailButtonPressed() => Manager.ShowComingSoonNotification();

    public void OnUpdateUnreadMessages(int count)
    {
        var game = Game.Instance;
        MailButton.UpdateNotificationCount(game.UnreadConversations + game.UnreadReports + game.UnreadSystemMessages);
    }

    private Node Mail() => MailButton = Theme.HudButton("mail_icon", "Mail", OnMailButtonPressed);

    private void FollowMail()
    {
        var game = Game.Instance;
        WhileAlive(GameManager.IsMailWindowOpen.Subscribe(isOpen => MailButton.SetActive(!isOpen)));
        WhileAlive(
            Observable
                .Merge(game.UnreadReportsProperty, game.UnreadConversationsProperty, game.UnreadSystemMessagesProperty)
                .Subscribe(OnUpdateUnreadMessages)
        );
    }
}
