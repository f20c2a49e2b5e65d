namespace tovo.Core;

public partial class Game
{
    private JsonArray _helpRequests = [];

    /// <summary>The player's own open requests for help, at most one for each kind of timer.</summary>
    public JsonArray UserHelpRequests { get; set; } = [];

    /// <summary>How many requests of alliance members wait for the player's help.</summary>
    public ReactiveProperty<int> HelpRequestsCountProperty { get; } = new();

    public void AddUserHelpRequest(JsonNode json) => UserHelpRequests.Add(Detached(json));

    public void RemoveUserHelpRequest(JsonNode? json) => UserHelpRequests.Remove(json);

    public JsonArray getHelpRequests() => _helpRequests;

    public void setHelpsRequested(JsonArray helpsRequested)
    {
        _helpRequests = helpsRequested;
        CountHelpRequests();
    }

    public void addHelpRequest(JsonNode json)
    {
        _helpRequests.Add(Detached(json));
        CountHelpRequests();
    }

    public void removeHelpRequest(JsonNode? json)
    {
        _helpRequests.Remove(json);
        CountHelpRequests();
    }

    public bool showHelpAll() => _helpRequests.Count > 0;

    // A node can have one parent only.
    private static JsonNode Detached(JsonNode json) => json.Parent == null ? json : json.DeepClone();

    private void CountHelpRequests() => HelpRequestsCountProperty.Value = _helpRequests.Count;
}
