/*
 * Builds the card of one player, with a name, four facts, an invitation strip and three buttons.
 * One tree serves applicants and invited players alike: Set hides the strip for applicants and
 * gives the reject and invite buttons their captions and handlers, so both are built without them.
 */
namespace tovo.Alliances;

public sealed partial class UIAllianceInvitesListItem
{
    protected override Node Build() =>
        Theme.Card(
            playerName = Theme.Heading().FontSize(38).Plain().OneLine(),
            Ui.Grid(
                2,
                8,
                Fact("icon_power", out powerLabel),
                Fact("icon_castle", out frontLabel),
                Fact("icon_skull", out troopsDestroyedLabel),
                Fact("icon_pin", out coordinatesLabel)
            ),
            invitationDetails = Ui.Row(
                    Theme.SmallGap,
                    Theme.Icon("mail_icon", 56),
                    invitedByLabel = Theme.Body().FontSize(30).Plain().Grow(),
                    expiresAtLabel = Theme.Strong().FontSize(28).TextAlign(Align.Right).MinHeight(78)
                )
                .Pad(20, 10)
                .Background("frame_well"),
            Theme.Buttons(
                Theme.Button("AllianceSeeOnMap", SeeOnMap, Tone.Blue).Small(),
                rejectButton = Theme.Button(out _, tone: Tone.Red).Small(),
                inviteButton = Theme.Button(out inviteButtonLabel).Small()
            )
        );

    /// <summary>
    /// Hands the label back through the out parameter for Set and ShowPlace to fill.
    /// </summary>
    private static Node Fact(string icon, out Label text) =>
        Ui.Row(8, Theme.Icon(icon, 44), text = Theme.Body().FontSize(30).OneLine().Grow());
}
