using Zund.Protocol;

namespace tovo.AssetBundles;

/// <summary>The shop's loader: it tries four times, and then stands a placeholder in for the bundle.</summary>
public sealed class BundleManager(AssetBundle placeholder) : BundleLoader
{
    protected override string StoragePath => "AssetBundles/NewShop/Production/";
    protected override int Attempts => 4;

    protected override void GiveUp(string bundleName) => bundles[bundleName] = placeholder;

    protected override void OnDisabled()
    {
        base.OnDisabled();
        bundles.Clear();
    }
}
