/*
 * Turns alliance events into mails for human players. An invitation first withdraws the earlier
 * one from the same alliance, then is delivered and given a timer. That timer and the event for an
 * ended invitation both lead to the same withdrawal, while an answered application just adds a
 * notice.
 */
using Zund.LocalServer.Alliances;
using Zund.LocalServer.Reports;

namespace Zund.LocalServer.Chat;

/// <summary>The mails that carry an invitation, or the answer to an application. The client writes their texts.</summary>
public sealed class AllianceNotices : Area
{
    private const string Invite = "invite";
    private const string InvitationExpires = "invitationExpires";

    public override void Register(Registry on)
    {
        on.Event<InvitationReceived>(Invited);
        on.Timer(InvitationExpires, (player, timer) => Withdraw(player, (int)timer.Id));
        on.Event<InvitationEnded>((player, ended) => Withdraw(player, ended.AllianceId));
        on.Event<ApplicationAnswered>(
            (player, answer) =>
                Notify(player, answer.IsAccepted ? "accept" : "reject", answer.Alliance, answer.OfficerId)
        );
    }

    private static void Invited(Player player, InvitationReceived invitation)
    {
        // Checked before the withdrawal, so an invitation refused for blocking leaves the inbox
        // and the timer as they were.
        Require(!BlockingArea.HasBlocked(player.World, player.Id, invitation.InviterId), InvitationReceived.Blocked);
        Withdraw(player, invitation.Alliance.Id);
        Notify(player, Invite, invitation.Alliance, invitation.InviterId);
        // The timer's id is the alliance's, from which the handler knows whose invitation to
        // withdraw when it runs out.
        if (!player.IsLord)
            player.Timers.Restart(
                InvitationExpires,
                TimeSpan.FromHours(AllianceTable.Instance.InvitationHours),
                id: invitation.Alliance.Id
            );
    }

    private static void Withdraw(Player player, int allianceId)
    {
        var letters = player
            .PeekAll<Conversation>()
            .FindAll(mail => mail.Details is { Type: Invite } notice && notice.AllianceId == allianceId);
        player.Discard(letters);
        // He may be reading it.
        if (letters.Exists(letter => !letter.IsUnread))
            player.PushUnreadCounts();
    }

    private static void Notify(Player player, string type, Alliance alliance, int officerId)
    {
        if (player.IsLord)
            return;
        var notice = new Conversation.Notice(type, alliance.Id, alliance.Name, alliance.Acronym);
        // Received directly and not through Write, so the officer gets no copy although he is
        // named as the first party.
        player.Receive(
            new Conversation(Post.NextId(player.World), "", [officerId, player.Id], Details: notice),
            officerId,
            ""
        );
    }
}
