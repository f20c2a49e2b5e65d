/*
 * Adds further screen names, sorting layers and underscore-prefixed names to the shared constants,
 * with two asset bundle addresses. The constants are fixed when a caller is compiled, while the
 * addresses are put together from the environment's settings at each read.
 */
namespace tovo.Core;

// What nothing calls now.
public static partial class Constants
{
    public const string COLOR = "_Color";

    public const string WINDOW_ALLIANCE_RESEARCH = "Alliance Research Modal";

    public const string MODAL_JOIN_ALLIANCE = "Join Alliance Modal";

    public const string WINDOW_TAVERN_GIFTS = "Tavern Gifts";

    public const string TREES_SORTING_LAYER = "Trees";

    public const string UV_ROTATION = "_UvRotation";

    public const string GRID_COLOR = "_GridColor";

    public const string WINDOW_UPGRADE_BUILDING = "Upgrade Building";

    public const string SLICE_AMOUNT = "_SliceAmount";

    public const string WINDOW_GENERIC_GIFTS_MODAL = "Generic Gifts Modal";

    public const string PLANES_SORTING_LAYER = "TroopPlane";

    public const string STAMINA_REFILL = "Stamina Refill";

    /// <summary>
    /// Counted in minutes, unlike DAY_DURATION and its siblings, which count seconds: 5 here equals
    /// 300 there.
    /// </summary>
    public const int FREE_SPEEDUP_MINUTES = 5;

    public const string IAP_ALREADY_VALIDATED = "Already validated";

    public const string MAIN_TEX = "_MainTex";

    public const string WINDOW_TROOP_INFO = "Troop Info - Window Variant";

    public const string WINDOW_BUILDERS_HUT = "Builders Hut";

    public const string MODAL_ITEM_INFORMATION = "Item Information";

    public const string WINDOW_GOLD_SHOW = "Gold Shop";

    public const string WINDOW_INVENTORY = "Inventory";

    public const string WINDOW_ALLIANCE_WAREHOUSE = "Alliance Warehouse Modal";

    public const string WINDOW_SPEEDUPS = "SpeedUps";

    public const string MODAL_TEXT_DISPLAY = "Text Display Modal";

    public const string POPUP_RESEARCH_DETAILS = "Alliance Research Detail View Modal";

    public const string PLAYER_PROFILE = "PlayerProfile";

    public const string MODAL_GOLD_SHOP_ITEM_INFORMATION = "Gold Shop Item Information";

    /// <summary>
    /// Joined without adding a separator, so StorageUrl must bring its own closing slash: "files/"
    /// gives "files/AssetBundles/NewShop/Staging/".
    /// </summary>
    public static string AssetBundlesStagingUrl =>
        ZundEnvironment.Instance.StorageUrl + "AssetBundles/NewShop/Staging/";
    /// <summary>
    /// Differs from the staging address in the last folder alone, so a change to the layout of the
    /// folders must be made in both.
    /// </summary>
    public static string AssetBundlesProductionUrl =>
        ZundEnvironment.Instance.StorageUrl + "AssetBundles/NewShop/Production/";
}
