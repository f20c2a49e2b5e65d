/*
 * Opens the full chat from the alliance page for members only, checked at each tap; others are
 * sent to GameManager's alliance window.
 */
namespace tovo.UI;

public sealed class ChatPreviewScreenAlliance()
    : ChatPreviewScreen(ChatChannel.Type.Alliance, "icon_alliance", "ChatLoadingAlliance")
{
    public override void OnClick()
    {
        if (AllianceChat.IsMember)
            base.OnClick();
        else
            GameManager.Instance.LaunchJoinAllianceOrAllianceWindow();
    }
}
