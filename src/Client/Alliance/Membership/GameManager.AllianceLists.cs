namespace tovo.Core;

// Reading about alliances. A failed request gives no alliance, or an empty list.
public partial class GameManager
{
    public static Signal<Alliance?> UpdateAlliance { get; } = new();
    public static Signal<List<Alliance>> UpdateJoinAlliances { get; } = new();
    public static Signal<List<AllianceMember>> UpdateAllianceMembers { get; } = new();

    /// <summary>Invitations or applications: an array, or an empty object after a failure.</summary>
    public static Signal<JsonNode> UpdateAllianceInvites { get; } = new();

    /// <summary>The player has joined or left one or changed his rank, or somebody else has joined or left his.</summary>
    public static Signal AllianceChanged { get; } = new();

    public void GetAlliance() => GetAlliance(loader: true);

    /// <param name="loader">Without it the answer renews a page that shows, which a failure leaves as it is.</param>
    public void GetAlliance(bool loader) =>
        Server.Ask(
            this,
            m_RequestManager.RequestGetAlliance,
            accepted: reply =>
                UpdateAlliance.Fire(reply.GetValue("alliance") is { } alliance ? new Alliance(alliance) : null),
            refused: _ =>
            {
                if (loader)
                    UpdateAlliance.Fire(null);
            },
            loader: loader
        );

    /// <param name="searchKey">Null for the alliances that take in members.</param>
    public void GetJoinAlliances(string? searchKey = null)
    {
        Server.Ask(
            this,
            response =>
                searchKey == null
                    ? m_RequestManager.RequestGetJoinAlliances(response)
                    : m_RequestManager.RequestGetJoinAlliancesByName(searchKey, response),
            accepted: reply => List(reply.GetValue("alliances")),
            refused: _ => List(null)
        );

        static void List(JsonNode? alliances)
        {
            Game.Instance.Alliances = [.. alliances.Elements().Select(json => new Alliance(json))];
            UpdateJoinAlliances.Fire(Game.Instance.Alliances);
        }
    }

    /// <inheritdoc cref="GetAlliance(bool)"/>
    public void GetAllianceMembers(bool loader = true) =>
        GetAllianceMembers(
            members =>
            {
                if (loader || members.Count > 0)
                    UpdateAllianceMembers.Fire(members);
            },
            loader
        );

    /// <summary>Without the loader, and without the event.</summary>
    public void GetAllianceMembers(Action<List<AllianceMember>>? onCompletion) =>
        GetAllianceMembers(onCompletion, loader: false);

    public void GetAllianceInvites() => GetCandidates(m_RequestManager.GetAllianceInvites, "invites");

    public void GetAllianceApplications() => GetCandidates(m_RequestManager.GetAllianceApplications, "applications");

    private static List<AllianceMember> ReadMembers(JsonNode reply) =>
        [
            .. reply
                .GetValue("members")
                .Elements()
                .Select(json => new AllianceMember(json)
                {
                    IsHighlighted = json.Int("user_id") == Game.Instance.User.Id,
                }),
        ];

    private void GetAllianceMembers(Action<List<AllianceMember>>? onCompletion, bool loader) =>
        Server.Ask(
            this,
            m_RequestManager.RequestAllianceMembers,
            accepted: reply => onCompletion?.Invoke(ReadMembers(reply)),
            refused: _ => onCompletion?.Invoke([]),
            loader: loader
        );

    private void GetCandidates(Func<Response, IEnumerator> request, string key) =>
        Server.Ask(
            this,
            request,
            accepted: reply =>
            {
                if (reply.GetValue(key) is { } list)
                    UpdateAllianceInvites.Fire(list);
            },
            refused: _ => UpdateAllianceInvites.Fire(new JsonObject())
        );
}
