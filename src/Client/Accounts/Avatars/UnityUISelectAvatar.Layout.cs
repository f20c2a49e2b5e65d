/*
 * Lays out the portrait screen: the current portrait large, its name and description, then the
 * grid of choices. Build assigns the controls that the screen's other methods fill, so it must run
 * before them.
 */
namespace tovo.Accounts;

public sealed partial class UnityUISelectAvatar
{
    protected override Node Build() =>
        Theme.Screen(
            "SelectAvatarTitle",
            Close,
            Theme
                .Banner("lord_hall", height: null)
                .Grow()
                .With(Theme.Rays(560), Theme.Portrait(out playerAvatar, size: 420).Anchor(Align.Center)),
            Theme.Card(
                playerAvatarName = Theme.Heading().OneLine().Centered(),
                playerAvatarDescription = Theme.Body().Centered().Balanced().Height(100)
            ),
            Theme.Well(avatarsParentHolder = Ui.Grid(4, Theme.SmallGap))
        );
}
