/*
 * Builds the footer's alliance button with its gift badge as a child node, and hands out that
 * badge, found once and then kept.
 */
namespace tovo.UI;

public sealed partial class GameFooter
{
    public FooterButton allianceButton { get; } =
        Entry("icon_alliance", "Alliance", () => Manager.LaunchJoinAllianceOrAllianceWindow())
            .Do(button => button.Node.Add<AllianceButtonNotification>())
            .With(Node.With<UIAllianceGiftsNotify>("Gifts").Anchor(Align.TopLeft, 0, 16));

    /// <summary>
    /// The search covers inactive children too, so a hidden badge is found; First throws when there
    /// is none.
    /// </summary>
    public UIAllianceGiftsNotify GiftsNotify =>
        field ??= allianceButton.Node.GetAllInChildren<UIAllianceGiftsNotify>(includeInactive: true).First();
}
