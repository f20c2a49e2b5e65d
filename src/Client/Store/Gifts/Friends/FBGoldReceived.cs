namespace tovo.Store;

/// <summary>Gold from a friend, which must be collected within a day of its sending.</summary>
public class FBGoldReceived
{
    private static readonly TimeSpan CollectionPeriod = TimeSpan.FromHours(24);

    public FBGoldReceived(JsonNode? json)
    {
        SenderId = json.Text("senderId");
        TimeLeft = json.Int("timeLeft");
        ExpireTime = json.Date("sentOn") + CollectionPeriod ?? default;
        IsCollected = json.Text("collected") == "yes";
    }

    /// <summary>A gift that has just been sent.</summary>
    /// <param name="sentOn">Earlier than now if the news has waited, as while the machine slept.</param>
    public FBGoldReceived(string senderId, DateTime? sentOn = null)
    {
        SenderId = senderId;
        ExpireTime = (sentOn ?? Game.Instance.CurrentUtcTime) + CollectionPeriod;
    }

    public string SenderId { get; }
    public int TimeLeft { get; }
    public DateTime ExpireTime { get; }
    public bool IsCollected { get; }
    public bool IsExpired => ExpireTime <= Game.Instance.CurrentUtcTime;

    public bool IsSameAs(FBGoldReceived other) => (SenderId, ExpireTime) == (other.SenderId, other.ExpireTime);
}
