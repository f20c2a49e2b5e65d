/*
 * Holds the message a view shows and answers questions about it. The window's pool picks a view by
 * CanShowMessage, then the list calls SetData, possibly many times on the same view.
 */
namespace tovo.UI;

/// <summary>The view of one message in the full chat.</summary>
public abstract class UIBaseChatMessage : View
{
    protected const int maxCharacterLimit = 5000;

    protected ChatMessage? message { get; private set; }

    public virtual bool CanShowMessage(ChatMessage msg) => false;

    /// <summary>
    /// Views are reused, so an override must overwrite whatever the message before left behind.
    /// </summary>
    public virtual void SetData(ChatMessage chatmessage) => message = chatmessage;

    /// <summary>The sender has been blocked or unblocked.</summary>
    public virtual void OnOwnerBanStatusChanged() { }

    public ulong GetChatMessageId() => message?.Id ?? 0;

    public bool IsMessageOwner(int ownerId) => message?.PlayerId == ownerId;

    public void OnUserClickAvatar()
    {
        // No menu opens for a message without a sender, or for the player's own.
        if (message is not { PlayerId: > 0 } || message.PlayerId == Game.Instance.User.Id)
            return;
        GameManager.Instance.uiScripts.uiUserMenu.ShowUserMenu(
            message.AvatarId,
            message.SenderAcronym,
            message.SenderName,
            message.PlayerId,
            message.AllianceStatus,
            message.AllianceId,
            textToCopy: message.Body
        );
    }
}
