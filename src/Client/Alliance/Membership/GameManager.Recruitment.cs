namespace tovo.Core;

// Invitations and applications, from the alliance's side and from the player's.
public partial class GameManager
{
    /// <summary>Parts of the server's refusals, and the stem of the two terms that explain each.</summary>
    private static readonly (string Refusal, string Terms)[] InviteFailures =
    [
        ("invite fail due to user has blocked you", "AllianceInviteErrorBlocked"),
        ("invite fail due to alliance invitation list is already full", "AllianceInviteErrorListFull"),
        ("invite fail due to alliance list is already full", "AllianceMaximumMembersReached"),
        ("", "AllianceInviteGenericError"),
    ];

    private static readonly (string Refusal, string Terms)[] AnswerFailures =
    [
        ("Player is already in an alliance", "AllianceInvitationAlreayInAllianceError"),
        ("", "AllianceInvitationGenericError"),
    ];

    private static readonly (string Refusal, string Terms)[] ApplyFailures =
    [
        ("cannot apply due to alliance applications list full", "AllianceApplicationListFullError"),
        AnswerFailures[0],
        ("", "AllianceApplicationGenericError"),
    ];

    /// <param name="action">"invite" or "cancel" an invitation, "accept" or "reject" an application.</param>
    public void AllianceMemberActions(string action, int userId) =>
        SendBlocking(
            response => m_RequestManager.AllianceMemberManagement(action, userId, response),
            response =>
            {
                if (action == "invite")
                    ReportInvitation(response);
                else if (action is "accept" or "reject" or "cancel")
                    ReportDecision(response, isInvitation: action == "cancel");
            }
        );

    /// <param name="action">"apply", or "accept" or "reject" an invitation.</param>
    public void PlayerAllianceActions(string action, int allianceId)
    {
        var (isFirst, asker) = (Game.Instance.User.NeverBeenInAlliance, UIWindow.current);
        SendBlocking(response => m_RequestManager.AlliancePlayerManagement(action, allianceId, response), Report);

        void Report(Response response)
        {
            if (!response.Succeeded)
            {
                Explain(response, action == "apply" ? ApplyFailures : AnswerFailures);
                return;
            }
            if (action == "accept" && isFirst)
                ShowFirstMembershipNotice("Alliance");
            else if (action == "apply")
                Advise("AllianceApplicationSuccessful");
            GoBackFrom(asker);
        }
    }

    /// <summary>A push may have closed the window while its request was on the way.</summary>
    private static void GoBackFrom(Node? asker)
    {
        if (UIWindow.current == asker)
            UIWindow.GoBack();
    }

    private static void Advise(string terms) => Advise($"{terms}Title", $"{terms}Text");

    private static void Explain(Response response, (string Refusal, string Terms)[] failures) =>
        Advise(failures.First(failure => response.Message.ToJsonString().Contains(failure.Refusal)).Terms);

    private void ReportInvitation(Response response)
    {
        if (
            uiLayers.Windows.Existing<UIAllianceManagementWindows>()?.allianceInvitesWindow is
            { IsActiveAndEnabled: true } list
        )
            list.Set(isInvites: true);
        if (response.Succeeded)
            Advise("AllianceInviteSuccessful");
        else
            Explain(response, InviteFailures);
    }

    private void ReportDecision(Response response, bool isInvitation)
    {
        if (!response.Succeeded)
            Advise("AllianceAcceptApplicationGenericError");
        uiScripts.uiAllianceInvites.Set(isInvitation);
    }
}
