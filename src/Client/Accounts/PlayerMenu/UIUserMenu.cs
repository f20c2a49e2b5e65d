/*
 * Drives the popup for acting on another player: mail, block, copy a text, or one alliance step.
 * ShowUserMenu stores the player's details in fields before it shows the overlay, because
 * OnEnabled and the button handlers read them from there. Two refreshers registered in OnEnabled
 * choose the visible buttons, one from the manager's block check and one from the alliances of
 * both players.
 */
using System.Text.RegularExpressions;

namespace tovo.Accounts;

/// <summary>What can be done about another player, over the window in which he was tapped.</summary>
public sealed partial class UIUserMenu : View, IFloatsOverScreens
{
    private Image userAvatar = null!;
    private Label userNameLabel = null!;
    private Button blockUserButton = null!;
    private Button unblockUserButton = null!;
    private Button joinAllianceButton = null!;
    private Button applyToAllianceButton = null!;
    private Button inviteInAllianceButton = null!;
    private Button _copyButton = null!;
    private string m_AllianceAcronym = "";
    private string m_UserName = "";
    private string m_AllianceStatus = "";
    private int m_AllianceId;
    private int m_UserId;
    private string m_textToCopy = "";
    private bool m_IsMembersStatsWindow;

    private static GameManager Manager => GameManager.Instance;

    /// <summary>
    /// The tag may arrive as "&lt;ABC&gt;" or "ABC"; both give "ABC" here for display and for
    /// joining.
    /// </summary>
    private string BareAcronym => m_AllianceAcronym.Replace("<", "").Replace(">", "");
    private bool IsBlocked => Manager.CheckIfUserIsBlocked(m_UserId);

    /// <summary>The text between a name's angle brackets, if it has any.</summary>
    public static string GetAcronym(string userName) => Tag().Match(userName).Groups[1].Value;

    /// <param name="allianceAcronym">With or without its angle brackets; empty to take it from the name.</param>
    /// <param name="userName">With or without the alliance's tag before it.</param>
    public void ShowUserMenu(
        int avatarId,
        string allianceAcronym,
        string userName,
        int userId,
        string allianceStatus = "",
        int allianceId = 0,
        bool isMembersStatsWindow = false,
        string textToCopy = ""
    )
    {
        // A tag taken from the name has no brackets: "<ABC> Tom" gives "ABC", and a name without a
        // tag gives an empty string.
        m_AllianceAcronym = allianceAcronym == "" ? GetAcronym(userName) : allianceAcronym;
        (m_UserName, m_UserId) = (DisplayName.Split(userName).Name, userId);
        (m_AllianceStatus, m_AllianceId) = (allianceStatus, allianceId);
        (m_IsMembersStatsWindow, m_textToCopy) = (isMembersStatsWindow, textToCopy);
        userAvatar.SpriteName = PlayerText.Avatar(avatarId);
        userNameLabel.Text = DisplayName.Join(BareAcronym, m_UserName);
        UIWindow.Show(Manager.uiWindows.userMenuOverlay, hideLauncherWindow: false);
    }

    public void ComposeMessage()
    {
        // Going back comes first, so that it closes this menu and not a window the next call may
        // open.
        UIWindow.GoBack();
        Manager.ComposeMessage(new DestinationUser(m_UserId, m_UserName));
    }

    public void JoinAlliance()
    {
        UIWindow.GoBack();
        Manager.JoinAlliance(BareAcronym);
    }

    public void ApplyToAlliance()
    {
        UIWindow.GoBack();
        Manager.PlayerAllianceActions("apply", m_AllianceId);
    }

    public void InviteInAlliance()
    {
        UIWindow.GoBack();
        Manager.AllianceMemberActions("invite", m_UserId);
    }

    public void BlockUser() => Manager.BlockUser(m_AllianceAcronym, m_UserName, m_UserId);

    public void UnblockUser() => Manager.UnblockUser(m_UserId);

    /// <summary>
    /// For a blocked player the localized notice is copied in place of the text given to
    /// ShowUserMenu.
    /// </summary>
    public void CopyMessage() => PlayerText.Copy(IsBlocked ? Localization.Get("BlockedUserMessage") : m_textToCopy);

    protected override void OnEnabled()
    {
        KeepUpToDate(CheckBlockButtonState);
        KeepUpToDate(HandleJoinButton);
        _copyButton.SetActive(m_textToCopy != "");
        WhileEnabled(GameManager.UnblockUserEvent.Subscribe(OnUnblockUser));
    }

    [GeneratedRegex(@"\<([^)]*)\>")]
    private static partial Regex Tag();

    /// <summary>
    /// The id can be ignored, since the check reads the block state of the shown player afresh.
    /// </summary>
    private void OnUnblockUser(int userId) => CheckBlockButtonState();

    private void CheckBlockButtonState()
    {
        blockUserButton.SetActive(!IsBlocked);
        unblockUserButton.SetActive(IsBlocked);
    }

    private void HandleJoinButton()
    {
        var (shown, isEnabled) = AllianceAction(Game.Instance.User);
        // At most one of the three stays visible; a null choice matches none and hides them all.
        foreach (var button in (Button[])[joinAllianceButton, applyToAllianceButton, inviteInAllianceButton])
            button.SetActive(button == shown);
        shown?.Interactable = isEnabled;
    }

    /// <summary>
    /// For an own player in "ABC" of officer rank or higher, a target without a tag gives an
    /// enabled invite button, a target in "XYZ" a disabled one, and a target in "ABC" the fallback.
    /// The members window is tested first and overrides all of this.
    /// </summary>
    private (Button? Shown, bool IsEnabled) AllianceAction(User own)
    {
        // The fallback is not blank: it shows the join button, greyed out.
        var nothing = (joinAllianceButton, false);
        if (m_IsMembersStatsWindow)
            return nothing;
        if (own.IsInAlliance)
            return m_AllianceAcronym != own.AllianceAcronym && own.AllianceRank >= AllianceRanks.Officer
                ? (inviteInAllianceButton, m_AllianceAcronym == "")
                : nothing;
        // Reached only when the own player has no alliance. The first arm must stay on top, so
        // that a missing tag wins over an "open" status; a status not listed here hides all three
        // buttons.
        return (m_AllianceAcronym, m_AllianceStatus) switch
        {
            ("", _) or (_, "" or "closed") => nothing,
            (_, "open") => (joinAllianceButton, true),
            (_, "join") => (applyToAllianceButton, true),
            _ => (null, false),
        };
    }
}
