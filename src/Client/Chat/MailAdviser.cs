namespace tovo.Chat;

/// <summary>Who signs what the game itself writes.</summary>
public static class MailAdviser
{
    /// <summary>The game's own account, which can be neither blocked nor answered.</summary>
    public const int UserId = 2;

    /// <summary>The conversation that is always listed under his name.</summary>
    public const int ConversationId = 250;

    /// <summary>Shows the sender of a mail. The adviser's picture has a ring of its own, which goes under the frame's.</summary>
    public static void ShowSender(Image portrait, int senderId, int avatarId)
    {
        var isAdviser = senderId == UserId;
        portrait.SpriteName = isAdviser ? AdviserPortrait.Sprite : PlayerText.Avatar(avatarId);
        portrait.Scale(isAdviser ? 1.25f : 1);
    }
}
