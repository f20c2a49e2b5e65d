/*
 * Shows a letter from the game as a mail row, with the adviser's picture and an icon for what is
 * enclosed. SetMessageData keeps the message itself, so that a tap can open it in the overlay and
 * the row can look at IsRead again later. It has to be called before a tap or an
 * UpdateUnreadMessages event arrives.
 */
namespace tovo.Chat;

public sealed class UISystemMessage : MailRow
{
    private Image adviser = null!;
    private Image _enclosure = null!;
    private SystemMessage activeMessage = null!;

    public void SetMessageData(string sender, string subject, string body, string date, SystemMessage message)
    {
        (activeMessage, this.sender.Text, adviser.SpriteName) = (message, sender, AdviserPortrait.Sprite);
        SetTexts(subject, body, date);
        _enclosure.SpriteName = message.MessageType switch
        {
            SystemMessageType.Reward => message.IsRewardClaimed ? "chest_open" : "icon_gift",
            SystemMessageType.Promotion => "hud_store",
            SystemMessageType.Link => "more_website",
            _ => "icon_scroll",
        };
        ShowWhetherRead(0);
    }

    public void OnClick() => GameManager.Instance.uiScripts.uiMessageOverlay.ShowMessage(activeMessage);

    // The inbox stays open under the overlay in which the message is read.
    protected override void OnEnabled() => WhileEnabled(GameManager.UpdateUnreadMessages.Subscribe(ShowWhetherRead));

    protected override Node Build() =>
        Row(adviser = Theme.Icon(size: 124), null, _enclosure = Theme.Icon()).OnClick(OnClick);

    /// <summary>
    /// The parameter only fits the event, whose count tells nothing about this row. IsRead must
    /// therefore be changed before the event is raised, or the row keeps its old look.
    /// </summary>
    private void ShowWhetherRead(int _)
    {
        if (activeMessage.IsRead)
            SetReadState();
        else
            SetUnreadState();
    }
}
