/*
 * Builds the widgets of a gift row and assigns them to the fields that the rest of the class fills
 * and switches. The row starts out as a gift that can be opened, with the clear button, status
 * icon, info and reward lines hidden.
 */
namespace tovo.Alliances;

public sealed partial class UIAllianceGift
{
    /// <summary>
    /// The timer label must stay the direct child of its pill, because SetSpent hides the label's
    /// parent; with another container between them, the empty pill would remain visible.
    /// </summary>
    protected override Node Build() =>
        Ui.Row(
                Theme.Gap,
                background = Ui.Image("frame_card").Cover(),
                Ui.Stack(
                    giftIcon = Theme.Icon("alliance_gift", 140),
                    statusIcon = Theme.Icon("icon_hourglass", 64).Anchor(Align.BottomRight).Hidden()
                ),
                Ui.Column(
                        2,
                        giftName = Theme.Heading().FontSize(36).OneLine(),
                        giftInfo = Theme.Caption().Plain().Hidden(),
                        giftRewards = Theme.Strong().FontSize(32).Tint(Palette.Good).Hidden(),
                        giftPoints = Theme.Body().FontSize(30),
                        Theme.Pill(timer = Theme.Strong().FontSize(28).OneLine()).MinHeight(48).Align(Align.Left)
                    )
                    .Grow(),
                openGiftButton = Theme
                    .Button("OpenAllianceGift", CollectAllianceGift)
                    .Small()
                    .Sound(ButtonSound.Type.Reward),
                clearGiftButton = Theme.Button("ClearAllianceGift", ClearAllianceGift, Tone.Plain).Small().Hidden()
            )
            .Pad(24, 18, 24, 24);
}
