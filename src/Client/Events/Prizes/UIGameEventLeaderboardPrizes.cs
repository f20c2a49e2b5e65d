/*
 * Lists what the top ranks of an event win, with one block of rewards for each rank. PickEvent
 * must come first, as it stores the event's details and decides between personal and alliance
 * prizes. DisplayPrizes then adds all ranks and DisplaySinglePrize just one, and both open the
 * window. Blocks are only ever added, and disabling the view removes them.
 */
using static tovo.Events.GameEvent;

namespace tovo.Events;

/// <summary>The prizes of an event's top ranks, or of one of them. Pick the event, then display.</summary>
public sealed class UIGameEventLeaderboardPrizes : View
{
    private Label windowTitle = null!;
    private Label windowDescription = null!;
    private ScrollView scrollView = null!;
    private GameEventComponent? activeEventDetails;
    private bool isUserComponent;

    public void PickEvent(EventType gameEventType, GameEventComponent? eventDetails, bool isUserKind)
    {
        activeEventDetails = eventDetails;
        // A user event is always personal and an alliance event never is; for other types the
        // caller's flag decides.
        isUserComponent =
            gameEventType == EventType.UserEvent || (gameEventType != EventType.AllianceEvent && isUserKind);
        (windowTitle.Term, windowDescription.Term) = isUserComponent
            ? ("EventLeaders", "EventLeadersDescription")
            : ("Top10AlliancePrizesTitle", "Top10AlliancePrizesInfo");
    }

    public void DisplayPrizes()
    {
        // Without details no block is added, but the window still opens.
        foreach (var (rank, prizes) in activeEventDetails?.TopPrizes ?? [])
            AddBlock(rank, prizes).Named(rank);
        UIWindow.Show(Node, hideLauncherWindow: false);
    }

    public void DisplaySinglePrize(string position, JsonArray items)
    {
        AddBlock(position, items).Named("Prize");
        UIWindow.Show(Node, hideLauncherWindow: false);
    }

    protected override Node Build() =>
        Theme.Window(
            windowTitle = Theme.Title(),
            Theme.Banner("event_banner_podium", height: 340),
            Theme.Advice(windowDescription = Theme.Body()),
            scrollView = Theme.List().OpensAtStart()
        );

    /// <summary>
    /// Without this the next display would add its blocks below the old ones.
    /// </summary>
    protected override void OnDisabled() => scrollView.Content.DestroyChildren();

    private UIGameEventRewardDisplay AddBlock(string rank, JsonArray prizes)
    {
        var block = Node.With<UIGameEventRewardDisplay>().In(scrollView.Content);
        // Personal prizes are items and alliance prizes are gifts, which decides how each row
        // reads its JSON.
        var prizeType = isUserComponent ? GameEventPrize.EventPrizeType.Item : GameEventPrize.EventPrizeType.Gift;
        block.Set(EventTexts.PlaceRewards(rank), prizes, UIGameEventLeaderboardsPrizeDisplay.Template, prizeType);
        return block;
    }
}
