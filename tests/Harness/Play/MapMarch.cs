namespace Zund.Harness;

/// <summary>A march's record as the server sends it, for showing one that the server does not run.</summary>
public sealed record MapMarch(ulong Id, March.Type Type, Vector2 From, Vector2 To, float Seconds = 30)
{
    public int UserId { get; init; } = 9000;
    public string Name { get; init; } = "Osric";
    public float? SecondsLeft { get; init; }
    public int Version { get; init; }
    public string Reason { get; init; } = "";

    /// <summary>Counts by tier, then by kind.</summary>
    public string Troops { get; init; } = """{"1": {"1": 6000, "2": 3000}}""";

    public object Record =>
        new
        {
            id = Id,
            type = (int)Type,
            userId = UserId,
            userName = Name,
            userCountryCode = "XX",
            xStart = (int)From.X,
            yStart = (int)From.Y,
            xFinish = (int)To.X,
            yFinish = (int)To.Y,
            real_time = Seconds,
            time_left = SecondsLeft ?? Seconds,
            updatedAt = $"{Version}",
            reason = Reason,
            troops = JsonNode.Parse(Troops),
        };

    /// <summary>The march as a side of a fight.</summary>
    public object Side(int lost = 0, int left = 9000) =>
        new
        {
            type = Type == March.Type.Rally ? "rally" : "army",
            fromMarchId = Id,
            from = (int)From.X + (int)From.Y * MapHelper.MapWidth,
            userId = UserId,
            userName = Name,
            countryCode = "XX",
            troops = JsonNode.Parse(Troops),
            initialTroopsCount = 9000,
            troopsLostCount = lost,
            troopsRemainingCount = left,
        };
}
