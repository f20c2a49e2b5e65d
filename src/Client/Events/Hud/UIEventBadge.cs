namespace tovo.Events;

/// <summary>Marks a kind of event while its event is dressed for Halloween.</summary>
public sealed class UIEventBadge(GameEvent.EventType eventType) : View
{
    private Image eventBadge = null!;

    public void updateBadge() =>
        eventBadge.SetActive(
            Game.Instance.FindUnfinishedEvent(eventType)?.SpecialEventType == SpecialEventType.Halloween
        );

    protected override Node Build() => eventBadge = Theme.Icon("special_event_badge_halloween", 88).Hidden();

    protected override void OnEnabled() => KeepUpToDate(updateBadge);
}
