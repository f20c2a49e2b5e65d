/*
 * Fills the bubble from a message. SetData writes the heading and calls SetChatBody, which runs
 * again by itself when the sender is blocked or unblocked. The text is cut, searched for
 * coordinates, escaped and only then given colour tags, so that the tags added here are not
 * escaped with it.
 */
namespace tovo.UI;

/// <summary>A line of chat under its sender's name, with its mention and its link to a place marked.</summary>
public partial class UITextChatMessage : UIBaseChatMessage
{
    private const string atAllMessage = "@All";
    private const string atAllMessageFormat = "<b><color=#{0}FF>{1}</color></b>";

    private static readonly Color senderDefaultColor = Palette.Oak;
    private static readonly Color senderKvKColor = Palette.Danger;
    private static readonly Color titleGoodColor = Palette.Good;
    private static readonly Color titleBadColor = Palette.Danger;
    private static readonly Color coordinateColor = Color.Hex(0x14707C);
    private static readonly Color atAllMessageColor = new(0, 0, 1);

    /// <summary>
    /// Asked anew at each read, so the view follows a change. It needs a message, so SetData must
    /// have run.
    /// </summary>
    protected bool IsSenderBlocked => GameManager.Instance.CheckIfUserIsBlocked(message!.PlayerId);

    public override bool CanShowMessage(ChatMessage msg) => msg.MessageType == ChatMessage.ChatMessageType.Text;

    public override void SetData(ChatMessage chatmessage)
    {
        base.SetData(chatmessage);
        // Escaped, so that markup in a name is shown as text and not applied.
        var (acronym, name) = (Markup.Escape(chatmessage.SenderAcronym), Markup.Escape(chatmessage.SenderName));
        sender.Text = acronym == "" ? name : $"<b>{acronym}</b> {name}";
        sender.Color = KvKGameEvent.IsOutlander(chatmessage.OriginalKingdomId) ? senderKvKColor : senderDefaultColor;
        date.Text = Utils.FormatTimeToLocalFromString(chatmessage.Timestamp);
        avatar.SpriteName = PlayerText.Avatar(chatmessage.AvatarId);
        ShowTitle((WonderTitleKind)chatmessage.WonderTitleId, chatmessage.OriginalKingdomId);
        _vip.SetActive(chatmessage.VipLevel != 0);
        VipLabel.Text = $"{Localization.Get("VipDialogTitle")} {chatmessage.VipLevel}";
        background.Background(chatmessage.PlayerId == Game.Instance.User.Id ? "frame_card_green" : "frame_card");
        SetChatBody();
    }

    public override void OnOwnerBanStatusChanged() => SetChatBody();

    /// <summary>
    /// Text of up to 5000 characters passes whole. A plain Substring could split a surrogate pair
    /// at the cut.
    /// </summary>
    protected static string Cut(string text) =>
        text.Length > maxCharacterLimit ? text.UnicodeSafeSubstring(0, maxCharacterLimit) : text;

    protected static void Write(Label label, string text) =>
        (label.Text, label.TextAlignment) = (text, Utils.HasArabicGlyphs(text) ? Align.Right : Align.Left);

    /// <summary>
    /// The link is cleared first: a blocked sender's line never reaches MarkCoordinates, and a
    /// reused view would keep the place of its former message.
    /// </summary>
    protected virtual void SetChatBody()
    {
        _link.Reset();
        var text = IsSenderBlocked ? Localization.Get("BlockedUserMessage") : MarkCoordinates(Cut(message!.Body));
        if (ChatManager.Instance.MessageHasAtAllEnabled(message!))
        {
            var mention = string.Format(atAllMessageFormat, atAllMessageColor.ToHex(), atAllMessage);
            text = text.Replace(atAllMessage, mention, StringComparison.OrdinalIgnoreCase);
        }
        body.Color = IsSenderBlocked ? Palette.Faded : Palette.Ink;
        Write(body, text);
    }

    protected override void OnDisabled() => _link.Reset();

    private string MarkCoordinates(string text)
    {
        // The place is looked for in the raw text but replaced in the escaped one. Set must
        // precede the reading of IsValidFront.
        var place = PlayerText.FindCoordinates(text);
        _link.Set(place);
        var shown = Markup.Escape(text);
        return _link.IsValidFront
            ? shown.Replace(place, $"<color=#{coordinateColor.ToHex()}><i>{place}</i></color>")
            : shown;
    }

    /// <summary>
    /// Kind 0 means no title and hides the label. Otherwise the kind's name makes the key, as in
    /// "TheArchitect", and kinds numbered above Architect take the bad colour.
    /// </summary>
    private void ShowTitle(WonderTitleKind kind, int kingdomId)
    {
        titleLabel.SetActive(kind != 0);
        if (kind == 0)
            return;
        titleLabel.Text = $"{Localization.GetOrEmpty($"The{kind}")}, F{KingdomsHandler.GetDisplayKingdomId(kingdomId)}";
        titleLabel.Color = kind > WonderTitleKind.Architect ? titleBadColor : titleGoodColor;
    }
}
