namespace tovo.UI;

public sealed partial class GameFooter
{
    public FooterButton allianceButton { get; } = Entry("icon_alliance", "Alliance", OpenAlliance);

    // TODO(alliance): start GameManager.LaunchJoinAllianceOrAllianceWindow
    private static void OpenAlliance() => Manager.ShowComingSoonNotification();
}
