namespace tovo.Core;

public partial class Game
{
    private const uint DefaultReferralGold = 200;

    public enum RateMyAppBehaviour
    {
        Default = 1,
        Intrusive,
    }

    public enum ConnectivityPriority
    {
        Facebook = 1,
        GooglePlay,
    }

    public PushSettingsItem[] PushSettings { get; set; } = [];
    public RateMyAppBehaviour RateAppBehaviour { get; set; }

    /// <summary>The sign-in that the client offers first.</summary>
    public ConnectivityPriority ConnectivityBehaviour { get; set; }
    public bool ForceGooglePlaySignIn { get; set; }

    /// <summary>Kept across log-ins, until the player logs out of Facebook.</summary>
    public string? FBUserName { get; set; }
    public List<string> FacebookInvites { get; } = [];
    public List<string> FacebookInvitedTokens { get; } = [];

    public string ReferralCode { get; set; } = "";
    public JsonNode? ReferrerDetails { get; set; }

    /// <summary>By the castle level that the invited player has reached.</summary>
    public Dictionary<uint, JsonNode> ReferralRewards { get; set; } = [];
    public uint GoldRewardInvite { get; set; }

    public uint GetReferalGoldForLevel(uint level) =>
        ReferralRewards.TryGetValue(level, out var reward) ? reward.UInt("gold") : DefaultReferralGold;

    internal void ResetAccounts()
    {
        FacebookInvites.Clear();
        FacebookInvitedTokens.Clear();
        ReferralCode = "";
        ReferrerDetails = null;
        ReferralRewards = [];
    }
}
