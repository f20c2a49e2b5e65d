/*
 * Offers officers three entries that all open inside one shared frame,
 * UIAllianceManagementWindows. Each entry goes through OpenWindow, which hides the frame's pages,
 * shows the frame, opens the wanted page and sets the title. Applicants and sent invitations share
 * a single page and differ only in the isInvites flag.
 */
namespace tovo.Alliances;

/// <summary>The officers' way to the alliance's status, its applicants and its invitations.</summary>
public sealed class UIManageAllianceWindow : View
{
    private Node grid = null!;

    /// <summary>
    /// Looked up at each use, so no reference to the frame is kept here.
    /// </summary>
    private static UIAllianceManagementWindows Frame =>
        GameManager.Instance.uiWindows.allianceManagementWindows.Require<UIAllianceManagementWindows>();

    public void OpenAllianceStatusWindow() => OpenWindow(Frame.allianceStatusWindow, "AllianceRecruitment");

    public void OpenApplicantsWindow() => OpenWindow(Frame.allianceInvitesWindow, "AllianceApplicants");

    public void OpenSentInvitesWindow() =>
        OpenWindow(Frame.allianceInvitesWindow, "AllianceSentInvites", isInvites: true);

    protected override Node Build() =>
        Theme.Window(
            "ManageAlliance",
            Theme.Banner("alliance_gatehouse", height: null).Grow(),
            grid = Ui.Column(
                Theme.SmallGap,
                Entry("alliance_gate_open", "AllianceRecruitment", OpenAllianceStatusWindow),
                Entry("icon_members", "AllianceApplicants", OpenApplicantsWindow),
                Entry("mail_icon", "AllianceSentInvites", OpenSentInvitesWindow)
            ),
            Theme.Advice(Theme.Body("ManageAllianceAdvice"))
        );

    /// <summary>
    /// Hides the entries if the player's rank falls below Officer while the window is open.
    /// </summary>
    protected override void OnEnabled() =>
        KeepUpToDate(() => grid.SetActive(AllianceRanks.Own >= AllianceRanks.Officer));

    private static Node Entry(string icon, string term, Action open) =>
        Theme.Pressable(AllianceWidgets.Explained(icon, term, 150, Theme.Icon("arrow_right")), open);

    private static void OpenWindow(View sub, string titleTerm, bool isInvites = false)
    {
        // The pages share one container, so without this the page opened last would stay visible
        // along with the new one.
        foreach (var other in Frame.allianceManagementContent.Children)
            other.SetActive(false);
        UIWindow.Show(Frame);
        // The list page activates itself in Set and requests its rows there, so merely activating
        // it would leave it without a request. Other pages need activation alone.
        if (sub is UIManageAllianceInvitesWindow list)
            list.Set(isInvites);
        else
            sub.SetActive(true);
        Frame.subWindowTitle.Term = titleTerm;
    }
}
