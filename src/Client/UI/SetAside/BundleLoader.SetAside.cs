/*
 * Registers one variant for each bundle name and drops bundle entries by name.
 */
namespace tovo.UI;

// What nothing calls now.
public abstract partial class BundleLoader
{
    /// <summary>
    /// The first variant stays: a second call for the same bundle, even with an equal variant, only
    /// logs a warning.
    /// </summary>
    public void RegisterVariant(string bundleName, string variantName)
    {
        if (!bundleVariants.TryAdd(bundleName, variantName))
            Log.Warning(
                "Variant for {0} cannot be added. {1} already registered. Two vartiants of same bundle cannot be loaded (this is a safety check)",
                bundleName,
                variantName
            );
    }

    public void DeleteKey(string bundleName) => bundles.Remove(bundleName);
}
