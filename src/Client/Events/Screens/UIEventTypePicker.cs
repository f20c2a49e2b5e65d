namespace tovo.Events;

/// <summary>Prepares the event window for a kind, as its button opens it.</summary>
public sealed class UIEventTypePicker : ButtonBehaviour
{
    public GameEvent.EventType GameEventType { get; init; } = GameEvent.EventType.UserEvent;

    public override void OnClick() => GameManager.Instance.uiScripts.uiGameEvent.PickEventType(GameEventType);
}
