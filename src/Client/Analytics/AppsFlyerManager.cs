/*
 * Sends named events to the attribution service and keeps a first-day score in Preferences.
 * InitAppsFlyer starts the service once a user id is known. LoadRules supplies the rules and
 * threshold, and CheckDay the IsDay0 flag; TrackEvent needs both to score. It counts an action and
 * passes the earned points to Score, which reports the total when it reaches the threshold. Events
 * leave through Send, which turns their values into text.
 */
namespace tovo.Metrics;

/// <summary>Reports the player's funnel to the attribution service, and scores their first day.</summary>
public sealed partial class AppsFlyerManager : global::Singleton<AppsFlyerManager>, IConversionListener
{
    private const string TotalKey = "ValuePlayer";
    private static readonly int[] RetentionDays = [14, 7, 3, 1];

    /// <summary>The points that make a player worth reporting; with 0 nothing is scored.</summary>
    public static int ThresholdValue { get; set; }

    private static IAttribution Service => PhoneServices.Current.Attribution;
    private static bool IsDebugBuild => !ZundEnvironment.Instance.IsProductionBuild;

    /// <summary>Takes the configuration's "appsflyerEvents"; an action of an unknown name is skipped.</summary>
    public static void LoadRules(JsonNode? json)
    {
        var rules = Game.Instance.AppsFlyerEvents;
        // Cleared first, so that loading again replaces the rules instead of doubling them.
        rules.Clear();
        foreach (var (key, rule) in json.GetValue("actions").Members())
        {
            if (key.ToEnum(AppsFlyerEvent.EventName.None) is not AppsFlyerEvent.EventName.None and var name)
                rules.Add(new(name, rule.Int("count"), rule.Int("points")));
        }
        // The current threshold is passed as the fallback for a configuration that has none.
        ThresholdValue = json.Int("threshold", ThresholdValue);
    }

    public static void TrackEvent(AppsFlyerEvent.EventName name)
    {
        // Scoring ends once the stored total reaches the threshold, so the score is reported once,
        // unless a later configuration raises the threshold.
        if (Preferences.GetInt(TotalKey) >= ThresholdValue || !Game.Instance.IsDay0)
            return;
        if (Game.Instance.AppsFlyerEvents.Find(candidate => candidate.Name == name) is not { } rule)
            return;
        var key = name.ToString();
        // A rule pays once. With a Count of 3, the first two calls only store the count, the third
        // scores, and later ones stop here. The check for the key lets a rule with a Count of 0
        // still score on its first call.
        if (Preferences.Has(key) && Preferences.GetInt(key) >= rule.Count)
            return;
        var count = Preferences.GetInt(key) + 1;
        Preferences.SetInt(key, count);
        if (count >= rule.Count)
            Score(rule.Points);
    }

    /// <summary>Notes whether this is the player's first day, and reports a return on day 1, 3, 7 or 14 once.</summary>
    public static void CheckDay()
    {
        var age = UnixSeconds(Utils.ServerNow) - UnixSeconds(Game.Instance.User.CreatedAt);
        Game.Instance.IsDay0 = age < Constants.DAY_DURATION;
        foreach (var day in RetentionDays)
        {
            var name = "Day" + day;
            // Each day has a window one day long: an age of 3.5 days reports Day3, while 5 days
            // reports nothing. A missed window is not made up for later. The stored name keeps a
            // day from being sent twice.
            if (age < day * Constants.DAY_DURATION || age > (day + 1) * Constants.DAY_DURATION || Preferences.Has(name))
                continue;
            Preferences.SetInt(name, day);
            Send(name);
        }
        Preferences.Save();
    }

    public static void TrackOnboardingCompleted(string onboardingType) => Send(onboardingType);

    public static void TrackCurrencyCode(string currency) => Service.SetCurrencyCode(currency);

    public static void TrackPurchaseCompleted(string amount, string productID, string packName, string currency) =>
        Send(
            "purchaseCompleted",
            ("af_revenue", amount),
            ("af_content_id", productID),
            ("af_content_type", packName),
            ("af_currency", currency)
        );

    public static void TrackJoinAlliance(string detail) => Send("joinAlliance", ("Alliance ID/Acronym", detail));

    public static void TrackTrainTroops(uint tier, uint type, uint amount) =>
        Send("trainTroops", ("Tier", tier), ("Type", type), ("Amount", amount));

    public static void TrackAppOpens() => Send("opens");

    public static void TrackConsumeCoupon() => Send("trainConsumeCoupon");

    public void InitAppsFlyer() => StartRoutine(StartService());

    /// <summary>
    /// StartService hands this object to the service as its listener. The four callbacks only pass
    /// what they hear to Note, each under its own name.
    /// </summary>
    public void onConversionDataSuccess(string data) => Service.Note("didReceiveConversionData", data);

    public void onConversionDataFail(string error) => Service.Note("didReceiveConversionDataWithError", error);

    public void onAppOpenAttribution(string data) => Service.Note("onAppOpenAttribution", data);

    public void onAppOpenAttributionFailure(string error) => Service.Note("onAppOpenAttributionFailure", error);

    private static void Score(int points)
    {
        var total = Preferences.GetInt(TotalKey) + points;
        Preferences.SetInt(TotalKey, total);
        Preferences.Save();
        if (total < ThresholdValue)
            return;
        // Each action's count is sent under the enum's number, so collectQuest becomes "1".
        // Reordering AppsFlyerEvent.EventName or inserting a member would change the meaning of
        // the reported keys, whereas the stored counts go by name.
        List<(string, object)> values =
        [
            .. Enum.GetValues<AppsFlyerEvent.EventName>()
                .Where(action => Preferences.Has(action.ToString()))
                .Select(action => (action.ToString("D"), Preferences.GetInt(action.ToString()))),
        ];
        if (IsDebugBuild)
            values.AddRange(
                ("CreatedAt", UnixSeconds(Game.Instance.User.CreatedAt)),
                ("EventTime", UnixSeconds(Utils.ServerNow))
            );
        Send(TotalKey, [.. values, ("Points", total)]);
    }

    /// <summary>
    /// The keys must differ within one event, since ToDictionary throws on a duplicate.
    /// </summary>
    private static void Send(string name, params (string Key, object Value)[] values) =>
        Service.SendEvent(name, values.ToDictionary(pair => pair.Key, pair => ConvertJson.ToString(pair.Value)));

    /// <summary>
    /// The subtraction ignores DateTime.Kind, so the time has to be in UTC already. Fractions of a
    /// second are dropped.
    /// </summary>
    private static long UnixSeconds(DateTime time) => (long)(time - DateTime.UnixEpoch).TotalSeconds;

    private IEnumerator StartService()
    {
        // Waits until login has provided the user id, which is set before the service starts and
        // the first "opens" event goes out.
        while (PomeloManager.Instance.UserId.emptyOrNull())
            yield return null;
        Service.SetCustomerUserId(PomeloManager.Instance.UserId);
        Service.Start(
            AnalyticsSettings.Instance.AttributionDeveloperKey,
            PhoneServices.Current.Device.BundleId,
            IsDebugBuild,
            this
        );
        TrackAppOpens();
    }
}
