namespace tovo.Core;

// Reading about alliances. A failed request gives no alliance, or an empty list.
public partial class GameManager
{
    public static Signal<Alliance?> UpdateAlliance { get; } = new();
    public static Signal<List<Alliance>> UpdateJoinAlliances { get; } = new();
    public static Signal<List<AllianceMember>> UpdateAllianceMembers { get; } = new();

    /// <summary>Invitations or applications: an array, or an empty object after a failure.</summary>
    public static Signal<JsonNode> UpdateAllianceInvites { get; } = new();

    public void GetAlliance() =>
        SendBlocking(
            m_RequestManager.RequestGetAlliance,
            response =>
                UpdateAlliance.Fire(response.Message.GetValue("alliance") is { } json ? new Alliance(json) : null)
        );

    /// <param name="searchKey">Null for the alliances that take in members.</param>
    public void GetJoinAlliances(string? searchKey = null) =>
        StartRoutine(
            IExchange(
                response =>
                    searchKey == null
                        ? m_RequestManager.RequestGetJoinAlliances(response)
                        : m_RequestManager.RequestGetJoinAlliancesByName(searchKey, response),
                response =>
                {
                    Game.Instance.Alliances =
                    [
                        .. response.Message.GetValue("alliances").Elements().Select(json => new Alliance(json)),
                    ];
                    UpdateJoinAlliances.Fire(Game.Instance.Alliances);
                }
            )
        );

    public void GetAllianceMembers() =>
        SendBlocking(
            m_RequestManager.RequestAllianceMembers,
            response => UpdateAllianceMembers.Fire(ReadMembers(response))
        );

    /// <summary>Without the loader, and without the event.</summary>
    public void GetAllianceMembers(Action<List<AllianceMember>>? onCompletion) =>
        StartRoutine(
            IExchange(m_RequestManager.RequestAllianceMembers, response => onCompletion?.Invoke(ReadMembers(response)))
        );

    public void GetAllianceInvites() => GetCandidates(m_RequestManager.GetAllianceInvites, "invites");

    public void GetAllianceApplications() => GetCandidates(m_RequestManager.GetAllianceApplications, "applications");

    private static List<AllianceMember> ReadMembers(Response response) =>
        [
            .. response
                .Message.GetValue("members")
                .Elements()
                .Select(json => new AllianceMember(json)
                {
                    IsHighlighted = json.Int("user_id") == Game.Instance.User.Id,
                }),
        ];

    private void GetCandidates(Func<Response, IEnumerator> request, string key) =>
        StartRoutine(
            IExchange(
                request,
                response =>
                {
                    if ((response.Succeeded ? response.Message.GetValue(key) : new JsonObject()) is { } list)
                        UpdateAllianceInvites.Fire(list);
                }
            )
        );
}
