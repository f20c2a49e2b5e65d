/*
 * Shows one mail as a card with sender, date, copy button and body, beside a portrait. Build
 * creates the nodes and puts a ChatCoordinates on the body's own, so it has to run before Set
 * fills them. Set writes the body through ShowBody, as do the block and unblock events while the
 * view is enabled. A tap on the body follows its link if that is valid, and otherwise counts as a
 * tap on the row.
 */
namespace tovo.Chat;

/// <summary>One mail of a conversation: the player's own on the right, any other on the left.</summary>
public sealed class UIConversationMessage(bool isOwn) : View
{
    /// <summary>Of the card alone, so that the words stay easy to read.</summary>
    private const float ReadOpacity = 0.5f;

    private readonly Label sender = Theme.Strong().Tint(Palette.Oak).Plain().Ellipsis().Grow();
    private readonly Label body = Theme.Body().Ellipsis(0);
    private readonly Label date = Theme.Caption().OneLine();
    private readonly Image _card = Ui.Image(isOwn ? "frame_card_green" : "frame_card").Cover();
    private Image avatar = null!;
    private ChatCoordinates _link = null!;
    private Message _message = null!;
    private bool m_IsAllianceConversation;

    /// <summary>
    /// Both fields are stored first because ShowBody reads them to choose between the mail and the
    /// mask.
    /// </summary>
    public void Set(Message message, bool isAllianceConversation)
    {
        (_message, m_IsAllianceConversation) = (message, isAllianceConversation);
        sender.Text = message.SenderId == MailAdviser.UserId ? GameManager.AdviserName : message.SenderName;
        MailAdviser.ShowSender(avatar, message.SenderId, message.SenderAvatarId);
        ShowBody(message.SenderId);
        date.Text = Utils.FormatTimeToLocalFromString(message.Timestamp);
        _card.Opacity(message.IsRead ? ReadOpacity : 1);
    }

    public void StandOut() => _card.Opacity(1);

    /// <summary>The text as markup that prints it as it stands, but for a link to a place.</summary>
    public string HandleMessageBody(string text)
    {
        var place = PlayerText.FindCoordinates(text);
        // FindCoordinates only finds a candidate; _link decides whether it is a place. It is set
        // for an empty candidate too, so that OnBodyTapped judges the text now shown.
        _link.Set(place);
        var shown = Markup.Escape(text);
        // The text is escaped before the link goes in, or the link's own tags would be escaped
        // with it. In "~#1:20:30~" the place is "#1:20:30", and the tildes are replaced along with
        // it; a typed "#1:20:30" is replaced alone.
        return _link.IsValidFront
            ? shown.Replace(
                text.Contains("~#") ? $"~{place}~" : place,
                $"[40E0D0][b][url=\"{place}]{place}[/url][/b][-]"
            )
            : shown;
    }

    /// <summary>
    /// Brings the card to full strength, read or not. The user menu opens only in an alliance
    /// conversation and not for the player's own mail. Its text to copy comes from the label, so a
    /// masked mail yields the mask.
    /// </summary>
    public void OnClick()
    {
        _card.Node.Fade(1, 0.3f);
        if (m_IsAllianceConversation && _message.SenderId != Game.Instance.User.Id)
            GameManager.Instance.uiScripts.uiUserMenu.ShowUserMenu(
                _message.SenderAvatarId,
                _message.SenderAcronym,
                _message.SenderName,
                _message.SenderId,
                textToCopy: body.PlainText
            );
    }

    public void CopyMessage() => PlayerText.Copy(body.PlainText);

    protected override Node Build()
    {
        _link = body.Node.Add<ChatCoordinates>();
        Node[] lines =
        [
            Ui.Row(
                Theme.SmallGap,
                sender,
                date,
                Theme.Pressable(Theme.Icon("icon_copy", 48), CopyMessage).Named("Copy")
            ),
            body.OnTap(OnBodyTapped),
        ];
        var portrait = Theme.Portrait(out avatar, size: 116).Align(Align.Top);
        var letter = Ui.Column(Theme.SmallGap, [_card, .. lines]).Pad(26, 16, 22, 24).Grow();
        var row = isOwn
            ? Ui.Row(Theme.SmallGap, letter, portrait).Margin(left: 60)
            : Ui.Row(Theme.SmallGap, portrait, letter).Margin(right: 60);
        return row.OnTap(OnClick);
    }

    // The player's menu, in which he is blocked and unblocked, opens over these rows.
    protected override void OnEnabled()
    {
        WhileEnabled(GameManager.BlockUserEvent.Subscribe(ShowBody));
        WhileEnabled(GameManager.UnblockUserEvent.Subscribe(ShowBody));
    }

    /// <summary>
    /// The block events reach each enabled row, so a row ignores ids other than its sender's. Set
    /// passes the sender's own id and always gets through. Only alliance conversations mask a
    /// blocked sender.
    /// </summary>
    private void ShowBody(int ofUserId)
    {
        if (ofUserId != _message.SenderId)
            return;
        var isMasked = m_IsAllianceConversation && GameManager.Instance.CheckIfUserIsBlocked(ofUserId);
        body.Text = HandleMessageBody(isMasked ? Localization.Get("BlockedUserMessage") : _message.Body);
    }

    private void OnBodyTapped()
    {
        if (_link.IsValidFront)
            _link.OnClick();
        else
            OnClick();
    }
}
