namespace Zund.Harness;

public sealed partial class Play
{
    /// <summary>Sits through the placard that a tap has just brought up.</summary>
    public Play WatchVideo() => ShouldShow("VideoPlacardTitle").Wait(6);

    /// <summary>Connects the account, and has that many friends send gold.</summary>
    public Play ReceiveFriendGold(int gifts)
    {
        Connect("Facebook").ShouldRecover();
        for (var i = 0; i < gifts; i++)
            Lord("Brenna").Does("friendGold");
        return Wait(8);
    }
}
