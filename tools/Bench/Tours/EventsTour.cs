namespace Zund.Bench;

internal sealed class EventsTour : Tour
{
    protected override Stop[][] Own =>
        [
            [Tap("EventsButton"), Tap("PlayerEventButton"), Tap("EventTabHistory"), Tap("View Prize")],
            [Tap("EventsButton"), Tap("ArenaEventTitle"), Tap("EventHowItWorks")],
            [Tap("EventsButton"), Tap("ArenaEventTitle"), Tap("Enter Arena"), Tap("AutoSelect"), Tap("Continue")],
            [Tap("EventsButton"), Tap("Shop Event"), Tap("EventHowItWorks")],
            [Tap("MoreButton"), Tap("MoreMenuLeaderboards"), Tap("playersByPower")],
        ];
}
