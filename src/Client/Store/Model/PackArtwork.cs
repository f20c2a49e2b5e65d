namespace tovo.Store;

/// <summary>The two assets of a pack's bundle, either of which may be missing.</summary>
public sealed record PackArtwork(PromoPackConfig? Config, Sprite? Image)
{
    /// <summary>Empty unless the bundle is loaded.</summary>
    public static PackArtwork Of(string bundleName) =>
        new(
            PromoPackConfig.Parse(BundleManager.Instance?.GetAssetFromBundle(bundleName, "config")),
            BundleManager.Instance?.GetSpriteFromBundle(bundleName, "image")
        );

    /// <summary>Reports once the bundle has loaded, unless it is disposed first.</summary>
    public static IDisposable Load(string bundleName, Action<PackArtwork> loaded) =>
        AssetBundleHelper.GetAssetFromBundleManager(bundleName).SubscribeGuarded(_ => loaded(Of(bundleName)));
}
