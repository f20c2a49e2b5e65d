/*
 * Finds a section's packs that are unavailable and whose NextPack is -1.
 */
namespace tovo.Store;

// What nothing calls now.
public sealed partial class UIStorePacks
{
    public static List<IAPStoreProduct> GetNotAvailableTopPacks(StoreSection section) =>
        [.. Of(section).Where(pack => pack is { IsAvailable: false, NextPack: -1 })];
}
