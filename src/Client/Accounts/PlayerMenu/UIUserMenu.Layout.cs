/*
 * Lays out the player menu: a dialog with the portrait beside a column of actions, over a scrim
 * that goes back when tapped, just as the dialog's close button does. Build creates all the
 * choices, opposites such as block and unblock included, and does not decide which of them apply.
 * All but the mail choice are kept in fields, through which the class can reach them later.
 */
namespace tovo.Accounts;

public sealed partial class UIUserMenu
{
    /// <summary>
    /// The scrim comes first in the stack so that it lies behind the dialog, and the whole stack
    /// sorts one step above the screens.
    /// </summary>
    protected override Node Build() =>
        Ui.Stack(
                Theme.Scrim().OnTap(UIWindow.GoBack),
                Theme.DialogBox(
                    userNameLabel = Theme.Title().Plain(),
                    UIWindow.GoBack,
                    Ui.Row(
                        32,
                        Theme.Portrait(out userAvatar, size: 290),
                        Ui.Column(
                                Theme.SmallGap,
                                Choice("mail_icon", "UserMenuMail", ComposeMessage, Tone.Blue),
                                joinAllianceButton = Choice("icon_alliance", "UserMenuJoin", JoinAlliance, Tone.Green),
                                applyToAllianceButton = Choice(
                                    "icon_scroll",
                                    "UserMenuApply",
                                    ApplyToAlliance,
                                    Tone.Green
                                ),
                                inviteInAllianceButton = Choice(
                                    "icon_members",
                                    "UserMenuInvite",
                                    InviteInAlliance,
                                    Tone.Green
                                ),
                                _copyButton = Choice("icon_copy", "UserMenuCopy", CopyMessage, Tone.Blue),
                                blockUserButton = Choice("more_blocked_users", "UserMenuBlock", BlockUser, Tone.Red),
                                unblockUserButton = Choice("icon_chat", "UserMenuUnblock", UnblockUser, Tone.Gold)
                            )
                            .Grow()
                    )
                )
            )
            .SortAt(SortingOrder.Screens + 1);

    /// <summary>
    /// The fixed width lines the buttons up whatever the length of their texts. Returning the
    /// button lets Build assign it to a field in the middle of the layout.
    /// </summary>
    private static Button Choice(string icon, string term, Action onClick, Tone tone) =>
        AccountWidgets.IconButton(icon, term, onClick, tone).Width(520);
}
