/*
 * Sums whole days since the Unix epoch, unexpired boosts and packs, and a stage per event.
 */
namespace tovo.Core;

public partial class Game
{
    internal partial int CountInForce()
    {
        var now = CurrentUtcTime;
        var count = (int)(now - DateTime.UnixEpoch).TotalDays;
        foreach (var boost in ActiveBoosts)
            count += boost.Expired ? 0 : 1;
        // An event adds 0 before its start, 1 while running and 2 once finished.
        foreach (var gameEvent in GameEvents)
            count +=
                gameEvent.StartDate > now ? 0
                : gameEvent.FinishDate > now ? 1
                : 2;
        foreach (var pack in InAppPurchaseStoreItems)
            count += pack.HasTimer && pack.TimerHasExpired() ? 0 : 1;
        return count;
    }
}
