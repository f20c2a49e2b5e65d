namespace tovo.Core;

public partial class Game
{
    /// <summary>Changes whenever something begins or ends by the clock alone.</summary>
    internal int CountInForce()
    {
        var now = CurrentUtcTime;
        var count = (int)(now - DateTime.UnixEpoch).TotalDays;
        foreach (var boost in ActiveBoosts)
            count += boost.Expired ? 0 : 1;
        foreach (var gameEvent in GameEvents)
            count +=
                gameEvent.StartDate > now ? 0
                : gameEvent.FinishDate > now ? 1
                : 2;
        return count;
    }
}
