/*
 * Ties the kinds of scored event to the scopes that hold their points. User and alliance events
 * read their one scope from the event's own JSON, while a two-scope event reads each from a nested
 * object. ResetPoints sets the points to zero in place, so the prizes stay.
 */
namespace tovo.Events;

public sealed class UserGameEvent(JsonNode? json) : GameEvent(json, EventType.UserEvent)
{
    public GameEventComponent Details { get; } = GameEventComponent.Solo(json);

    public override void ResetPoints() => Details.Points = 0;
}

public sealed class AllianceGameEvent(JsonNode? json) : GameEvent(json, EventType.AllianceEvent)
{
    public GameEventComponent Details { get; } = GameEventComponent.Alliance(json);

    public override void ResetPoints() => Details.Points = 0;
}

/// <summary>An event in which the player scores alone, with the alliance, or both.</summary>
public abstract partial class TwoScopeGameEvent(JsonNode? json, GameEvent.EventType kind) : GameEvent(json, kind)
{
    /// <summary>
    /// Null if the JSON has no "solo" object, so readers must allow for an event without this
    /// scope.
    /// </summary>
    public GameEventComponent? SoloDetails { get; } =
        json.GetValue("solo") is { } solo ? GameEventComponent.Solo(solo) : null;
    public GameEventComponent? AllianceDetails { get; } =
        json.GetValue("alliance") is { } alliance ? GameEventComponent.Alliance(alliance) : null;

    public override void ResetPoints()
    {
        SoloDetails?.Points = 0;
        AllianceDetails?.Points = 0;
    }
}

public sealed class BattleRoyaleGameEvent(JsonNode? json) : TwoScopeGameEvent(json, EventType.BattleRoyaleEvent);
