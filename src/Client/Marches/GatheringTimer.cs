/*
 * Shows a gathering army as a row in the timer queue, with the resource and the tile as its
 * description. GameManager creates it from the gathering's JSON and finds it again by id, and the
 * row calls back to recall the army or to take the timer off the list.
 */
namespace tovo.Marches;

/// <summary>One of the player's armies gathering on the world map.</summary>
public sealed class GatheringTimer : QueueTimer
{
    public GatheringTimer(JsonNode? json)
        : base(json)
    {
        // Without an id in the JSON the timer gets 0.
        GahteringId = json.Has("id") ? ConvertJson.To_UInt64(json.GetValue("id")) : 0;
        var type = json.Int("resource_type");
        // A type outside the range from STONE to SILVER has no name looked up and is shown under
        // the general word for resources.
        var resource = type is >= ResourcesTypes.STONE and <= ResourcesTypes.SILVER
            ? ResourcesTypes.GetLocalizedResourceName(type)
            : Localization.Get("Resources");
        Description = Localization.Pair(
            resource,
            KingdomsHandler.GetDisplayCoordinatesString(new(json.Int("x"), json.Int("y")))
        );
    }

    public ulong GahteringId { get; }

    public override string Icon => "gather_icon";
    public override bool IsOnMap => true;
    public override Command UsualCommand =>
        GameManager.gameType == GameType.BattleRoyale ? Command.Recall : Command.None;

    public override void Execute() => GameManager.Instance.StartGatheringRecall(GahteringId);

    /// <summary>
    /// Once out of the list, a later message for the same id adds a new timer with a new row, not
    /// times to one whose row has ended.
    /// </summary>
    public override void OnRowEnded() => Game.Instance.GatheringTimers.Remove(this);
}
