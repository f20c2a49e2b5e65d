namespace tovo.UI;

public sealed partial class GameFooter
{
    public FooterButton allianceButton { get; } =
        Entry("icon_alliance", "Alliance", () => Manager.LaunchJoinAllianceOrAllianceWindow())
            .Do(button => button.Node.Add<AllianceButtonNotification>());
}
