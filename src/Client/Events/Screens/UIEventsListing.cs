using static tovo.Events.GameEvent;

namespace tovo.Events;

/// <summary>The way to each kind of event, with its countdown, and to the token shops.</summary>
public sealed partial class UIEventsListing : View
{
    private readonly Dictionary<EventType, (Label Name, Label TimeLeft)> _labels = [];

    protected override void OnEnabled() => Repeat(UpdateTimers, 0.001, 1);

    protected override void OnDisabled() => CancelInvoke(UpdateTimers);

    private static Node WindowOf(EventType kind)
    {
        var manager = GameManager.Instance;
        var needsAlliance = kind == EventType.AllianceEvent && !Game.Instance.User.IsInAlliance;
        return needsAlliance ? manager.uiWindows.joinAlliance : manager.uiWindows.eventWindow;
    }

    private void UpdateTimers()
    {
        var currentTime = Game.Instance.CurrentUtcTime;
        foreach (var (kind, (name, timeLeft)) in _labels)
        {
            var shown = Game.Instance.GameEvents.FindLast(e => e.GameEventType == kind && e.FinishDate >= currentTime);
            var needsAlliance = kind == EventType.AllianceEvent && !Game.Instance.User.IsInAlliance;
            name.Text = shown?.Title ?? Localization.Get(needsAlliance ? "EventsJoinAnAlliance" : "EventsNoneAnnounced");
            timeLeft.Text = shown == null ? "" : EventTexts.Countdown(shown.CountdownAt(currentTime));
            timeLeft.Hidden(shown == null).Tint(shown?.StartDate > currentTime ? Palette.Blue : Palette.Good);
            if (shown?.FinishDate != currentTime)
                continue;
            shown.ResetPoints();
            UIWindow.ShowClean(null);
        }
    }
}
