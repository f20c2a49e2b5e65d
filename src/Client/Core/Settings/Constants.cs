/*
 * Gathers the durations, tags, screen names, layers and map placements that separate areas of the
 * client must agree on. The durations are in seconds, and the time formats in Utils choose their
 * units by them. The legal and store addresses are properties instead of constants, because they
 * come from ZundEnvironment, whose settings are read at run time. The store address can also draw
 * on IAPSettings.
 */
namespace tovo.Core;

/// <summary>Names and numbers shared across areas.</summary>
public static partial class Constants
{
    /// <summary>
    /// FormatTime adds days from exactly this value on: 86399 seconds show as "23:59:59" and 86400
    /// as "01d 00:00:00".
    /// </summary>
    public const int DAY_DURATION = 86400;
    /// <summary>
    /// The rounded-up forms in Utils change to hours only above this value: 3600 seconds give 60
    /// minutes, and 3601 give 2 hours.
    /// </summary>
    public const int HOUR_DURATION = 3600;
    /// <summary>
    /// Here the rounded-up forms include the limit itself: 60 seconds already give 1 minute.
    /// </summary>
    public const int MINUTE_DURATION = 60;

    /// <summary>The load units that one unit of gold counts for on a gold tile.</summary>
    public const uint GOLD_TILE_RESOURCE_MODIFIER = 1000;
    public const string TAG_KINGDOM_TILE = "KingdomTile";
    public const string TAG_KINGDOM_MARCH = "KingdomMarch";
    public const string TAG_KINGDOM_MONSTER = "KingdomMonster";

    // The names of the named screens.
    public const string MODAL_MAP_INFO = "Map Modal Info";
    public const string MODAL_MAP_EXPLORE = "Map Modal Explore";
    public const string MODAL_MAP_RESOURCES = "Map Modal Resources";
    public const string MODAL_MAP_TELEPORT = "Map Modal Teleport";
    public const string MODAL_MAP_BANDIT_ATTACK = "Map Modal Bandit Attack";
    public const string MODAL_MAP_WONDER = "Map Modal Wonder Details";
    public const string MODAL_MAP_RUNES = "Map Modal Runes";
    public const string MODAL_FAQ = "FAQ - Modal";
    public const string MODAL_PICK_LEADERBOARD_TYPE = "Modal Pick Leaderboard Type";
    public const string MODAL_RATE_APP = "Rate My App";
    public const string WINDOW_HOSPITAL = "Hospital";
    public const string WINDOW_TRAINING = "Training";
    public const string WINDOW_TAVERN = "Tavern";
    public const string WINDOW_COMMANDER_UPGRADE = "Commander Upgrade";
    public const string WINDOW_COMMANDER_TALENT_UPGRADE = "Commander Talent Upgrade";
    public const string WINDOW_COMMANDERS_FULLSCREEN = "Commanders Fullscreen";
    public const string WINDOW_COMMANDER_DESCRIPTION = "Commander Description";
    public const string WINDOW_COMMANDER_PROMOTE_RESULT = "Commander Promote Result";
    public const string WINDOW_COMMANDER_TALENT_HOW_TO_GET = "Commander Talent How To";
    public const string WINDOW_COMMANDER_TALENT_CONVERT = "Commander Talent Convert";
    public const string WINDOW_SUPPORT = "Support";
    public const string WINDOW_SELECT_TROOPS = "Select Troops";
    public const string WINDOW_LEADERBOARDS = "Leaderboards";
    public const string SELECT_AVATAR = "Select Avatar";
    public const string OPTIONS = "Options";
    public const string CONNECTIVITY = "Connectivity";
    public const string CONNECT_TO_FACEBOOK = "Connect to Facebook";
    public const string CONNECT_TO_GOOGLE_PLAY = "Connect to Google";
    public const string CHANGE_FLAG = "Change Country Flag";
    public const string PUSH_NOTIFICATIONS = "Push Notifications";
    public const string CHANGE_NAME = "Change Name";
    public const string ACCOUNT = "Account";
    public const string CHANGE_LANGUAGE = "Change Language";

    /// <summary>Where pooled map objects wait.</summary>
    public static readonly Vector3 OFFSCREEN_POSITION = new(0, -10000, 0);

    /// <summary>The Euler angles that lay a map object's picture on the ground.</summary>
    public static readonly Vector3 TILE_ROTATION = new(90, -45, 0);

    public static string TERMS_OF_USE_URL => ZundEnvironment.Instance.TermsOfUseUrl;
    public static string PRIVACY_POLICY_URL => ZundEnvironment.Instance.PrivacyPolicyUrl;
    /// <summary>
    /// A page named in the settings wins. The pattern fails on null as well as on an empty text,
    /// and then the link is built from the package identifier of the deployed store, so with
    /// DeployStore at NAVER it ends in NaverBundleId. That link uses the market scheme, which needs
    /// a store app on the device to open it.
    /// </summary>
    public static string ANDROID_STORE_URL =>
        ZundEnvironment.Instance.StorePageUrl is { Length: > 0 } page
            ? page
            : "market://details?id=" + IAPSettings.Instance.ActiveBundleID;

    public const string MainUiLayer = "Main UI";
    public const string ZoomLevel1MapLayer = "Map Zoom Level 1";
    public const string ZoomLevel4MapLayer = "Map Zoom Level 4";
}
