/*
 * Maps each alliance action to a server route with named arguments and returns an IEnumerator for
 * the caller to run. Lookups go through Fetch and changes through Send, and both receive the
 * caller's Response. Numeric arguments pass through Digits and the one boolean through Flag. Most
 * routes belong to allianceHandler, but help requests, alliance lookups without a search key and
 * the member list belong to cityHandler.
 */
namespace tovo.Net;

public partial class RequestManager
{
    public IEnumerator CheckAllianceName(string name, Response response) =>
        Fetch("city.allianceHandler.checkName", response, new() { ["name"] = name });

    /// <summary>
    /// The argument is called "acronym" here and in CreateAlliance, but "allianceAcronym" when
    /// joining; the keys are not interchangeable.
    /// </summary>
    public IEnumerator CheckAllianceAcronym(string allianceAcronym, Response response) =>
        Fetch("city.allianceHandler.checkAcronym", response, new() { ["acronym"] = allianceAcronym });

    public IEnumerator CreateAlliance(string allianceName, string allianceAcronym, Response response) =>
        Send(
            "city.allianceHandler.createAlliance",
            response,
            new() { ["name"] = allianceName, ["acronym"] = allianceAcronym }
        );

    /// <summary>
    /// The search text travels under "name", whatever the parameter is called.
    /// </summary>
    public IEnumerator RequestGetJoinAlliancesByName(string key, Response response) =>
        Fetch("city.allianceHandler.getByName", response, new() { ["name"] = key });

    /// <summary>
    /// Shares its route with the overload below; the key that is present, "id" or
    /// "allianceAcronym", tells how the alliance was picked.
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

    /// <summary>
    /// The recruitment page passes its toggle's node name, which is one of Alliance.Open,
    /// Alliance.ByApplication and Alliance.Closed.
    /// </summary>
    public IEnumerator SetAllianceStatus(string status, Response response) =>
        Send("city.allianceHandler.setStatus", response, new() { ["status"] = status });

    public IEnumerator GetAllianceInvites(Response response) => Fetch("city.allianceHandler.invites", response);

    public IEnumerator GetAllianceApplications(Response response) =>
        Fetch("city.allianceHandler.applications", response);

    /// <summary>
    /// Here the action is aimed at an alliance, whereas AllianceMemberManagement below aims it at a
    /// user. The two differ in route and in id key, so an id passed to the wrong one would name
    /// something else.
    /// </summary>
    public IEnumerator AlliancePlayerManagement(string action, int allianceId, Response response) =>
        Send(
            "city.allianceHandler.playerManagement",
            response,
            new() { ["action"] = action, ["allianceId"] = Digits(allianceId) }
        );

    /// <summary>
    /// The action is a plain word in the request; the cards for applicants and invited players use
    /// "accept", "reject", "invite" and "cancel".
    /// </summary>
    public IEnumerator AllianceMemberManagement(string action, int userId, Response response) =>
        Send(
            "city.allianceHandler.allianceManagement",
            response,
            new() { ["action"] = action, ["userId"] = Digits(userId) }
        );

    /// <summary>
    /// The level is the one to be reached, counted from 1, as AllianceResearch.TargetLevel gives
    /// it: at level 3 of 10 that is 4, and at 10 of 10 it stays 10.
    /// </summary>
    public IEnumerator AllianceResearchStartResearch(int researchType, int researchLevel, Response response) =>
        Send(
            "city.allianceHandler.startResearch",
            response,
            new() { ["type"] = Digits(researchType), ["level"] = Digits(researchLevel) }
        );

    public IEnumerator AllianceResearchDonate(
        int researchId,
        int researchLevel,
        Response response,
        uint allianceResearchPoints,
        bool spendGold
    ) =>
        Send(
            "city.allianceHandler.donateToResearch",
            response,
            new()
            {
                ["type"] = Digits(researchId),
                ["level"] = Digits(researchLevel),
                ["spendGold"] = Flag(spendGold),
            }
        );

    /// <summary>
    /// Sends the enum's number, so renumbering AllianceResearchType would change which research the
    /// server is told about.
    /// </summary>
    public IEnumerator AllianceResearchSetRecommended(AllianceResearchType researchType, Response response) =>
        Send("city.allianceHandler.setAsRecommended", response, new() { ["type"] = Digits((int)researchType) });

    public IEnumerator CollectAllianceGift(uint id, Response response) =>
        Send("city.allianceHandler.collectGift", response, new() { ["id"] = Digits(id) });

    /// <summary>
    /// Carries no ids, so which gifts are collected is not chosen here, unlike in
    /// CollectAllianceGift.
    /// </summary>
    public IEnumerator CollectAllAllianceGifts(Response response) =>
        Send("city.allianceHandler.collectAllGifts", response);

    public IEnumerator ClearAllianceGift(uint id, Response response) =>
        Send("city.allianceHandler.clearGift", response, new() { ["id"] = Digits(id) });

    public IEnumerator ClearOpenAndExpiredGifts(Response response) =>
        Send("city.allianceHandler.clearExpiredGifts", response);

    public IEnumerator RequestHelp(string type, Response response) =>
        Send("city.cityHandler.requestHelp", response, new() { ["type"] = type });

    /// <summary>
    /// A JsonNode can have only one parent, so putting an array that already sits in another
    /// document into the request would throw. The clone avoids that and leaves the caller's array
    /// where it was.
    /// </summary>
    public IEnumerator HelpUsers(JsonArray users, Response response) =>
        Send("city.cityHandler.helpAll", response, new() { ["helpRequests"] = users.DeepClone() });

    /// <summary>
    /// Takes no alliance id: the request itself does not say whose alliance is meant. The member
    /// list below works the same way.
    /// </summary>
    public IEnumerator RequestGetAlliance(Response response) => Fetch("city.cityHandler.getAlliance", response);

    public IEnumerator RequestGetJoinAlliances(Response response) => Fetch("city.cityHandler.getAlliances", response);

    public IEnumerator RequestAllianceMembers(Response response) =>
        Fetch("city.cityHandler.getAllianceMembers", response);
}
