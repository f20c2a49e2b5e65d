/*
 * Sends the decisions of both sides on invitations and applications, and tells the player how they
 * went. The alliance's actions end in Report, which also reloads the list concerned. The player's
 * actions return from the window that asked once they are accepted. Refusals that have a table of
 * failures go through Explain, which picks the terms to show.
 */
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

    /// <summary>
    /// Borrows an entry of AnswerFailures. Static fields are initialised in the order they are
    /// written, so that table has to stay above this one, or it would still be null here.
    /// </summary>
    private static readonly (string Refusal, string Terms)[] ApplyFailures =
    [
        ("cannot apply due to alliance applications list full", "AllianceApplicationListFullError"),
        AnswerFailures[0],
        ("", "AllianceApplicationGenericError"),
    ];

    /// <param name="action">"invite" or "cancel" an invitation, "accept" or "reject" an application.</param>
    public void AllianceMemberActions(string action, int userId) =>
        Server.Ask(
            this,
            response => m_RequestManager.AllianceMemberManagement(action, userId, response),
            accepted: _ => Report(action, refusal: null),
            refused: refusal => Report(action, refusal),
            loader: true
        );

    /// <param name="action">"apply", or "accept" or "reject" an invitation.</param>
    public void PlayerAllianceActions(string action, int allianceId)
    {
        // Both are taken before the request: when the answer comes, the membership may have
        // changed and another window may be on top.
        var (isFirst, asker) = (Game.Instance.User.NeverBeenInAlliance, UIWindow.current);
        Server.Ask(
            this,
            response => m_RequestManager.AlliancePlayerManagement(action, allianceId, response),
            accepted: _ =>
            {
                // An accepted "reject" matches no branch: it gives no notice and only goes back.
                if (action == "accept" && isFirst)
                    ShowFirstMembershipNotice("Alliance");
                else if (action == "accept")
                    Advise("Alliance", "JoinAllianceSuccess");
                else if (action == "apply")
                    Advise("AllianceApplicationSuccessful");
                GoBackFrom(asker);
            },
            refused: refusal => Explain(refusal, action == "apply" ? ApplyFailures : AnswerFailures),
            loader: true
        );
    }

    /// <summary>A push may have closed the window while its request was on the way.</summary>
    private static void GoBackFrom(Node? asker)
    {
        if (UIWindow.current == asker)
            UIWindow.GoBack();
    }

    /// <summary>
    /// Builds both terms from the stem: AllianceInviteSuccessful gives
    /// AllianceInviteSuccessfulTitle and AllianceInviteSuccessfulText.
    /// </summary>
    private static void Advise(string terms) => Advise($"{terms}Title", $"{terms}Text");

    /// <summary>
    /// The title comes from the stem, but a reason in the refusal takes the place of the stem's
    /// text.
    /// </summary>
    private static void Advise(string terms, Response refusal) =>
        Advise($"{terms}Title", refusal.ReasonOr($"{terms}Text"));

    /// <summary>
    /// Searches the whole message as JSON text, so it does not matter which field holds the
    /// refusal. The first match wins, so a general entry belongs at the end of its table. First
    /// throws if nothing matches, so each table needs an entry that catches the rest.
    /// </summary>
    private static void Explain(Response response, (string Refusal, string Terms)[] failures) =>
        Advise(failures.First(failure => response.Message.ToJsonString().Contains(failure.Refusal)).Terms, response);

    private void Report(string action, Response? refusal)
    {
        if (action == "invite")
            ReportInvitation(refusal);
        else if (action is "accept" or "reject" or "cancel")
        {
            if (refusal != null)
                Advise("AllianceAcceptApplicationGenericError", refusal);
            // Runs after a refusal as well, as the list may be out of date. Only "cancel" concerns
            // an invitation; "accept" and "reject" here answer applications, so they load that
            // list.
            uiScripts.uiAllianceInvites.Set(isInvites: action == "cancel");
        }
    }

    private void ReportInvitation(Response? refusal)
    {
        // Reloads the invitations only if their window exists and is showing, whether or not the
        // invitation went through.
        if (
            uiLayers.Windows.Existing<UIAllianceManagementWindows>()?.allianceInvitesWindow is
            { IsActiveAndEnabled: true } list
        )
            list.Set(isInvites: true);
        if (refusal == null)
            Advise("AllianceInviteSuccessful");
        else
            Explain(refusal, InviteFailures);
    }
}
