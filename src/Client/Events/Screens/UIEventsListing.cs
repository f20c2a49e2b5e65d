/*
 * Keeps the cards of the event kinds up to date while the listing is enabled. Each second
 * UpdateTimers looks up the event of each kind and writes its title and countdown, or the reason
 * why there is none. The labels come from KindButton, so Build must have run before the first
 * tick.
 */
using static tovo.Events.GameEvent;

namespace tovo.Events;

/// <summary>The way to each kind of event, with its countdown, and to the token shops.</summary>
public sealed partial class UIEventsListing : View
{
    private readonly Dictionary<EventType, (Label Name, Label TimeLeft)> _labels = [];

    protected override void OnEnabled() => Repeat(UpdateTimers, 0.001, 1);

    protected override void OnDisabled() => CancelInvoke(UpdateTimers);

    /// <summary>
    /// Only the alliance event is closed to players without an alliance; wars and arena events open
    /// for them too.
    /// </summary>
    private static bool NeedsAlliance(EventType kind) =>
        kind == EventType.AllianceEvent && !Game.Instance.User.IsInAlliance;

    private static Node WindowOf(EventType kind) =>
        NeedsAlliance(kind) ? GameManager.Instance.uiWindows.joinAlliance : GameManager.Instance.uiWindows.eventWindow;

    /// <summary>
    /// The first reason that fits wins: no alliance, then an event of this kind still in the list
    /// but over, then none announced.
    /// </summary>
    private static string ExplainAbsence(EventType kind) =>
        Localization.Get(
            NeedsAlliance(kind) ? "EventsJoinAnAlliance"
            : Game.Instance.GameEvents.Exists(over => over.GameEventType == kind) ? "EventsEnded"
            : "EventsNoneAnnounced"
        );

    private void UpdateTimers()
    {
        var currentTime = Game.Instance.CurrentUtcTime;
        foreach (var (kind, (name, timeLeft)) in _labels)
        {
            // Takes the last match in the list, and an event finishing at this very moment still
            // counts.
            var shown = Game.Instance.GameEvents.FindLast(e => e.GameEventType == kind && e.FinishDate >= currentTime);
            name.Text = shown?.Title ?? ExplainAbsence(kind);
            // Hidden when it would only repeat the card's heading.
            name.Hidden(name.Text == Localization.Get(EventTexts.TitleTermOf(kind)!));
            timeLeft.Text = shown == null ? "" : EventTexts.Countdown(shown.CountdownAt(currentTime));
            // Blue marks an event that has not begun. Without an event the comparison with null is
            // false.
            timeLeft.Hidden(shown == null).Tint(shown?.StartDate > currentTime ? Palette.Blue : Palette.Good);
            // Without an event this is true, since null differs from any time, so shown is not
            // null below.
            if (shown?.FinishDate != currentTime)
                continue;
            shown.ResetPoints();
            UIWindow.ShowClean(null);
        }
    }
}
