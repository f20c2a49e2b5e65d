namespace tovo.Chat;

/// <summary>Who signs what the game itself writes.</summary>
public static class MailAdviser
{
    /// <summary>The game's own account, which can be neither blocked nor answered.</summary>
    public const int UserId = 2;

    /// <summary>The conversation that is always listed under his name.</summary>
    public const int ConversationId = 250;

    public static PlayerSide Side => Game.Instance.User?.PlayerSide ?? PlayerSide.None;
    public static string Portrait => $"{(int)Side}_advisor_circle";
}
