namespace tovo.Core;

public partial class GameManager
{
    private void LoadAccountConfig(JsonNode config)
    {
        var game = Game.Instance;
        game.RateAppBehaviour = (Game.RateMyAppBehaviour)
            config.Int("rateMyAppVersion", (int)Game.RateMyAppBehaviour.Intrusive);
        game.ConnectivityBehaviour = (Game.ConnectivityPriority)
            config.Int("connectivityPriority", (int)Game.ConnectivityPriority.GooglePlay);
        game.ForceGooglePlaySignIn = config.Bool("forceGooglePlaySignIn");
        if (game.ForceGooglePlaySignIn)
            ForceGamesSignIn();
        if (config.GetValue("referralRewards") is { } rewards)
            game.ReferralRewards = rewards.ToUnsignedMap(reward => reward);
        if (game.ReferralRewards.TryGetValue(1, out var invitation))
            game.GoldRewardInvite = invitation.UInt("gold");
    }

    private void LoadAccount(JsonNode player)
    {
        var game = Game.Instance;
        LoadCountry(player);
        shouldShowRateMyApp = player.Bool("shouldShowRateMyApp", shouldShowRateMyApp);
        game.ReferralCode = player.Text("referralCode", game.ReferralCode);
        game.ReferrerDetails = player.GetValue("referrer") ?? game.ReferrerDetails;
        LoadFacebookFriends(player);
        if (player.GetValue("counters") is { } counters)
            RefreshCounters(counters);
        AccountManager.IsFbAuthentificated = player.Has("fbUserId");
        LoadGamesIdentity(player);
        AccountManager.accountEmail = player.Text("accountEmail");
    }
}
