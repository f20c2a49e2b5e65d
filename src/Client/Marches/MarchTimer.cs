namespace tovo.Marches;

/// <summary>The queue timer of one of the player's marches.</summary>
public class MarchTimer : QueueTimer
{
    public MarchTimer(JsonNode? json)
        : base(json)
    {
        MarchID = json.ULong("id");
        MarchType = (March.Type)json.Int("type");
        Description =
            MarchType == March.Type.Rally
                ? Localization.Get("RallyAdvancing")
                : Localization.Phrase(
                    TermOf(MarchType),
                    KingdomsHandler.GetDisplayCoordinatesString(json.Tile("xFinish", "yFinish"))
                );
    }

    public ulong MarchID { get; }
    public March.Type MarchType { get; }

    private static string TermOf(March.Type type) =>
        type switch
        {
            _ when type.IsReturning() => "ReturningTo",
            March.Type.Trade => "SendingResourceTo",
            March.Type.Reinforce => "Reinforcing",
            _ => "MarchingTo",
        };
}
