/*
 * Turns the JSON of one march into a queue timer. The constructor reads id, kind and goal once,
 * and the kind then decides the wording, the icon and whether speed-ups are the usual command.
 */
namespace tovo.Marches;

/// <summary>The queue timer of one of the player's marches.</summary>
public class MarchTimer : QueueTimer
{
    public MarchTimer(JsonNode? json)
        : base(json)
    {
        MarchID = json.ULong("id");
        MarchType = (March.Type)json.Int("type");
        // MarchType must be set by now, as the branch and the lookup read it. A rally's text names
        // no destination.
        Description =
            MarchType == March.Type.Rally
                ? Localization.Get("RallyAdvancing")
                : Localization.Phrase(
                    MarchKind.Of(MarchType).TimerWay,
                    KingdomsHandler.GetDisplayCoordinatesString(json.Tile("xFinish", "yFinish"))
                );
    }

    public ulong MarchID { get; }
    public March.Type MarchType { get; }

    public override string Icon => MarchKind.Of(MarchType).TimerIcon;
    public override bool IsOnMap => true;
    public override Command UsualCommand => MarchType == March.Type.Rally ? Command.None : Command.SpeedUp;

    public override IEnumerable<Item> ListSpeedUps(ItemsHandler items) =>
        items.GetMyAndStoreItemsMarchSpeedUp().OrderBy(item => item.Quantity);

    public override void OnRowEnded() => Game.Instance.MarchTimers.Remove(this);
}
