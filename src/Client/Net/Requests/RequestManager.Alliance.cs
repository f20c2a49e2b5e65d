/*
 * Turns calls about alliance membership into requests: a method picks the route, puts its
 * arguments into a JSON body and hands both to Send. The body is built at the call, but nothing
 * goes out until the returned sequence is run. The outcome lands in the caller's Response, whose
 * Code stays 0 when no reply comes. Send keeps the request if the link breaks, so a join or a kick
 * may still be settled by the next log-in.
 */
namespace tovo.Net;

// Alliance membership.
public partial class RequestManager
{
    public IEnumerator CheckAllianceName(string name, Response response) =>
        Send("city.allianceHandler.checkName", response, new() { ["name"] = name });

    public IEnumerator CheckAllianceAcronym(string allianceAcronym, Response response) =>
        Send("city.allianceHandler.checkAcronym", response, new() { ["acronym"] = allianceAcronym });

    public IEnumerator CreateAlliance(string allianceName, string allianceAcronym, Response response) =>
        Send(
            "city.allianceHandler.createAlliance",
            response,
            new() { ["name"] = allianceName, ["acronym"] = allianceAcronym }
        );

    public IEnumerator RequestGetJoinAlliancesByName(string key, Response response) =>
        Send("city.allianceHandler.getByName", response, new() { ["name"] = key });

    /// <summary>
    /// The overload picks the body key: an int 42 travels as "id": "42", while a string, even one
    /// made of digits, goes out as an acronym.
    /// </summary>
    public IEnumerator RequestJoinAlliance(int id, Response response) =>
        Send("city.allianceHandler.join", response, new() { ["id"] = Digits(id) });

    public IEnumerator RequestJoinAlliance(string allianceAcronym, Response response) =>
        Send("city.allianceHandler.join", response, new() { ["allianceAcronym"] = allianceAcronym });

    public IEnumerator LeaveAlliance(Response response) => Send("city.allianceHandler.leave", response);

    public IEnumerator KickAllianceMember(int memberId, Response response) =>
        Send("city.allianceHandler.kick", response, new() { ["memberId"] = Digits(memberId) });

    public IEnumerator SetAllianceUserRank(int memberId, int newRank, Response response) =>
        Send(
            "city.allianceHandler.setUserRank",
            response,
            new() { ["memberId"] = Digits(memberId), ["newRank"] = Digits(newRank) }
        );

    public IEnumerator SetAllianceStatus(string status, Response response) =>
        Send("city.allianceHandler.setStatus", response, new() { ["status"] = status });

    public IEnumerator GetAllianceInvites(Response response) => Send("city.allianceHandler.invites", response);

    public IEnumerator GetAllianceApplications(Response response) =>
        Send("city.allianceHandler.applications", response);

    /// <summary>
    /// Names the alliance to act on, whereas AllianceMemberManagement names a user. Both take a
    /// string and an int, so the compiler won't notice if one is called for the other.
    /// </summary>
    public IEnumerator AlliancePlayerManagement(string action, int allianceId, Response response) =>
        Send(
            "city.allianceHandler.playerManagement",
            response,
            new() { ["action"] = action, ["allianceId"] = Digits(allianceId) }
        );

    public IEnumerator AllianceMemberManagement(string action, int userId, Response response) =>
        Send(
            "city.allianceHandler.allianceManagement",
            response,
            new() { ["action"] = action, ["userId"] = Digits(userId) }
        );
}
