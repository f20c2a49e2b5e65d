/*
 * Opens and closes the full chat and keeps the HUD's mail button up to date. The chat window is
 * fetched at its first opening and kept, and its closing makes the chat strip turn to the channel
 * last used. FollowMail ties the button's visibility and count to the game's observables.
 */
namespace tovo.UI;

public sealed partial class WindowGameOverlay
{
    private Node _mailPlace = null!;

    /// <summary>Null until it is first opened.</summary>
    public ChatFullWindow? chatFullWindow { get; private set; }

    public FooterButton MailButton { get; private set; } = null!;

    public void ShowChatFullWindow()
    {
        if (chatFullWindow == null)
        {
            chatFullWindow = Manager.uiLayers.Chat.Get<ChatFullWindow>();
            // Subscribed only when the window is first fetched, so reopening does not add the
            // handler again.
            chatFullWindow.OnChatClosed += UIManager.Instance.ChatPreview.OnVisibilityChanged;
        }
        chatFullWindow.Show();
    }

    public void HideChatFullWindow() => chatFullWindow?.Hide();

    /// <summary>An open chat takes up the channels as they are now.</summary>
    public void RebuildChatFullWindow()
    {
        if (chatFullWindow is not { IsShown: true })
            return;
        // Hiding and showing again disables and enables the tabs, which makes them read their
        // names and load their lists anew.
        HideChatFullWindow();
        ShowChatFullWindow();
    }

    public void OnMailButtonPressed() => Manager.OpenMail();

    /// <summary>
    /// The count passed in belongs to just one of the three merged counters, so the total is read
    /// instead.
    /// </summary>
    public void OnUpdateUnreadMessages(int count) => MailButton.UpdateNotificationCount(Game.Instance.UnreadTotal);

    private Node Mail() =>
        _mailPlace = Ui.Stack(MailButton = Theme.HudButton("mail_icon", "Mail", OnMailButtonPressed));

    // Its place stays: the buttons above would drop into it, in sight beside the mail.
    private void ShowMailButton(bool show)
    {
        // The height is taken while the button still fills its place, so it must come before the
        // hiding.
        if (!show)
            _mailPlace.MinHeight(_mailPlace.Widget.Size.Y);
        MailButton.SetActive(show);
    }

    private void FollowMail()
    {
        var game = Game.Instance;
        WhileAlive(GameManager.IsMailWindowOpen.Subscribe(isOpen => ShowMailButton(!isOpen)));
        WhileAlive(
            Observable
                .Merge(game.UnreadReportsProperty, game.UnreadConversationsProperty, game.UnreadSystemMessagesProperty)
                .Subscribe(OnUpdateUnreadMessages)
        );
    }
}
