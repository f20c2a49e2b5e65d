/*
 * Changes the player's avatar, side, name and notification settings, and asks for alliances, mail,
 * reports and histories. The changes put one value in the body, while the queries name everything
 * by their route. Both go through Send, so a caller runs the sequence to its end before it reads
 * the Response.
 */
namespace tovo.Net;

// The profile, settings and plain queries.
public partial class RequestManager
{
    public IEnumerator ChangePlayerAvatar(int avatarID, Response response) =>
        Send("city.cityHandler.changePlayerAvatar", response, new() { ["avatarId"] = avatarID });

    public IEnumerator SetPlayerSide(int side, Response response) =>
        Send("city.cityHandler.setSide", response, new() { ["side"] = side });

    public IEnumerator SetUserName(string name, Response response) =>
        Send("city.cityHandler.changePlayerName", response, new() { ["name"] = name });

    /// <summary>
    /// The clone lets the settings stay in the caller's tree, as a node that already has a parent
    /// can't be added to another, and fixes their state at the call.
    /// </summary>
    public IEnumerator ChangePushNotificationSettings(Response response, JsonNode pushSettings) =>
        Send(
            "city.cityHandler.changePushNotificationSettings",
            response,
            new() { ["pushNotificationSettings"] = pushSettings.DeepClone() }
        );

    /// <summary>
    /// With no body given, Send makes a new empty one, so the reply depends on the route and the
    /// logged-in player alone.
    /// </summary>
    public IEnumerator RequestGetAlliance(Response response) => Send("city.cityHandler.getAlliance", response);

    public IEnumerator RequestGetJoinAlliances(Response response) => Send("city.cityHandler.getAlliances", response);

    public IEnumerator RequestAllianceMembers(Response response) =>
        Send("city.cityHandler.getAllianceMembers", response);

    public IEnumerator GetInbox(Response response) => Send("city.cityHandler.getInbox", response);

    public IEnumerator GetReports(Response response) => Send("city.cityHandler.getReports", response);

    public IEnumerator GetFrequentlyAskedQuestions(Response response) => Send("city.cityHandler.getFaq", response);

    public IEnumerator GetUserEventHistory(Response response) => Send("city.cityHandler.getEventsHistory", response);

    public IEnumerator GetKvKEventHistory(Response response) =>
        Send("city.cityHandler.getKingdomEventsHistory", response);

    public IEnumerator GetBattleRoyaleEventHistory(Response response) =>
        Send("city.cityHandler.getRoyaleEventHistory", response);
}
