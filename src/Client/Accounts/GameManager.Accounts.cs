namespace tovo.Core;

public partial class GameManager
{
    // The notifications that the player can switch, by category, in the order in which the settings list them.
    private static readonly uint[][] PushItemsByCategory =
    [
        [8, 9, 14, 15, 17, 20],
        [2, 5, 6, 7, 18, 19],
        [1, 4, 10],
        [42, 43],
    ];

    /// <summary>Raised with the player's country code.</summary>
    public static event Action<string>? UpdateUserCountry;

#pragma warning disable CS0067 // TODO(accounts): raise this, and drop the pragma
    public static event Action<string>? UpdateAllianceCountry;
#pragma warning restore CS0067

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

    private static void LoadDevice(JsonNode data)
    {
        if (data.GetValue("device").GetValue("pushNotificationSettings") is { } settings)
            CreatePushSettingsObject(settings);
    }

    private static void CreatePushSettingsObject(JsonNode settings) =>
        Game.Instance.PushSettings = [
            .. PushItemsByCategory.SelectMany(
                (items, index) =>
                    items.Select(id => new PushSettingsItem((uint)index + 1, settings.Text($"{id}", "on"), id))
            ),
        ];

    private void LoadAccount(JsonNode player)
    {
        var game = Game.Instance;
        if (player.GetValue("countryCode")?.AsText() is { } country)
        {
            game.User.CountryCode = country;
            UpdateUserCountry?.Invoke(country);
        }
        // TODO(accounts): without a "countryCode", start GetUserCountry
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
