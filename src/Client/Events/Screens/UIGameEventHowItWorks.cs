/*
 * Shows a war's rules and its ways to score. PickEvent must come before the view is enabled,
 * because OnEnabled fills the table from the stored event and OnDisabled empties it again.
 */
namespace tovo.Events;

/// <summary>The rules of a war between kingdoms, and how its points are earned.</summary>
public sealed class UIGameEventHowItWorks : View
{
    private readonly Node table = Node.With<UIGridHeight>();
    private ScrollView scrollView = null!;
    private GameEvent? activeEvent;

    /// <summary>
    /// Null keeps the event picked before.
    /// </summary>
    public void PickEvent(GameEvent? gameEvent) => activeEvent = gameEvent ?? activeEvent;

    protected override Node Build() =>
        Theme.Window(
            "EventHowItWorks",
            Theme.Banner("event_banner_killTroops", height: 340),
            scrollView = Theme.List(Theme.Advice(Theme.Body("KvkRules")), EventWidgets.WaysToScore(table))
        );

    protected override void OnEnabled()
    {
        if (activeEvent != null)
            UIGameEventPointListing.Fill(table, activeEvent);
        scrollView.ScrollToStart();
    }

    protected override void OnDisabled() => table.DestroyChildren();
}
