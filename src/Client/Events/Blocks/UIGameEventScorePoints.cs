/*
 * Lists an event's ways to score: Show fills the same grid that Build places in the card.
 */
namespace tovo.Events;

/// <summary>The ways to score.</summary>
public sealed class UIGameEventScorePoints : UIGameEventBlock
{
    private readonly Node grid = Node.With<UIGridHeight>();

    public void Show(GameEvent gameEvent) => UIGameEventPointListing.Fill(grid, gameEvent);

    protected override Node Build() => EventWidgets.WaysToScore(grid);
}
