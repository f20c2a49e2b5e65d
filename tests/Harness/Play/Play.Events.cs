namespace Zund.Harness;

// Scenarios begin on a Monday, whose solo event is for training. The other kinds start later in the week.
public sealed partial class Play
{
    /// <param name="entry">A kind's term, such as "PlayerEventButton", or "Shop Event".</param>
    public Play OpenEvent(string entry) => Tap("EventsButton").Tap(entry).Frames(5);

    /// <summary>Stays away for so many days and logs in again, which is when a client learns of new events.</summary>
    public Play ComeBackAfter(double days)
    {
        Jump(TimeSpan.FromDays(days));
        GameManager.Instance.InitGame();
        return Wait(1).LogIn().Wait(4);
    }

    public Play DoubleTap(string target)
    {
        var point = Reach(target, () => Sight.Matching(target), 0);
        return TapAt(point).TapAt(point);
    }

    public Play TapAvatarOnBoard(int row) => Tap(Find($"Cell {row}").FindDeep("Avatar")!).Wait(1);
}
