/*
 * Sorts packs by kind; IAPStoreProductAssetBundle turns non-subscriptions from JSON into
 * SpecialCustom.
 */
namespace tovo.Store;

public enum PackTypeEnum
{
    None,
    Normal,
    Special,
    SpecialCustom,
    Subscription,
}
