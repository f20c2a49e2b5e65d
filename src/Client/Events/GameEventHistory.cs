namespace tovo.Events;

/// <summary>A finished event and its winners.</summary>
public sealed class GameEventHistory(JsonNode? json)
{
    /// <param name="k">The kingdom's real id.</param>
    public readonly record struct ParticipantKingdom(int k, long points);

    /// <summary>A text to show, in local time.</summary>
    public string StartDate { get; } = Utils.FormatTimeToLocalFromString(json.Text("startAt"));
    public string FinishDate { get; } = Utils.FormatTimeToLocalFromString(json.Text("finishAt"));
    public string Type { get; } = json.Text("type");
    public string Title { get; } = TitleOf(json.Text("type"));
    public int Id { get; } = json.Int("id");
    public JsonArray? Winners { get; } = (json.GetValue("winners") ?? json.GetValue("players")) as JsonArray;

    /// <summary>The alliances of an event that ranks players and alliances apart.</summary>
    public JsonArray? AdditionalAllianceWinners { get; } =
        json.Has("winners") ? null : json.GetValue("alliances") as JsonArray;

    /// <summary>The two sides of a war between kingdoms, the winner first.</summary>
    public ParticipantKingdom[]? Kingdoms { get; } =
        json.GetValue("kingdoms") is { } kingdoms ? [KingdomAt(kingdoms, 0), KingdomAt(kingdoms, 1)] : null;

    public bool isBattleRoyaleEvent { get; } = json.Text("scope") == "royale";
    public bool isKvKEvent => AdditionalAllianceWinners != null;

    private static ParticipantKingdom KingdomAt(JsonNode kingdoms, int index)
    {
        var kingdom = kingdoms.Elements().ElementAtOrDefault(index);
        return new(kingdom.Int("k"), kingdom.Long("points"));
    }

    private static string TitleOf(string type) =>
        type switch
        {
            "challenge"
            or "royale"
            or "gatherResources"
            or "killTroops"
            or "research"
            or "train"
            or "build"
            or "defeatMonsters"
            or "rallyMonsters" => GameEvent.TitleOf(type),
            _ => "",
        };
}
