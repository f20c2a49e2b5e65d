/*
 * Keeps the manifest and the loaded bundles in memory, and hands out assets and decoded sprites
 * from them. OnCreated starts the manifest download; until a manifest is held, a request for a
 * bundle ends without loading it, so callers wait for isReady first. LoadBundle starts a routine
 * that checks the name against the manifest, loads the dependencies and then tries the download up
 * to Attempts times. Success shows in IsBundleLoaded; failure ends in GiveUp, which subclasses may
 * override.
 */
using Zund.Protocol;

namespace tovo.UI;

/// <summary>Fetches the manifest of published art, and then each bundle that is asked for, its dependencies first.</summary>
public abstract partial class BundleLoader : Component
{
    private const string platform = "Android";
    private const string VersionKey = "VersionBundle";

    private readonly Dictionary<string, string> bundleVariants = [];
    private readonly HashSet<string> loadingBundles = [];
    /// <summary>
    /// Arrays compare by reference, so a picture is found again only through the same array
    /// instance, not through equal bytes.
    /// </summary>
    private readonly Dictionary<byte[], Sprite?> sprites = [];
    private BundleManifest? manifest;

    public bool isReady => manifest != null;

    protected Dictionary<string, AssetBundle> bundles { get; } = [];

    /// <summary>The bundles' folder under the storage address.</summary>
    protected abstract string StoragePath { get; }
    protected virtual int Attempts => 1;

    private static IBundleStore Store => PhoneServices.Current.Bundles;
    private static string DataFolder => PhoneServices.Current.Device.DataFolder;
    private static string LocalManifest => Path.Combine(DataFolder, platform);

    // With no storage address set, bundles are published into the data folder.
    private string pathToBundles =>
        $"{(ZundEnvironment.Instance.StorageUrl is { Length: > 0 } url ? url : DataFolder + "/")}{StoragePath}{platform}/";

    /// <summary>True when the bundle is held already; otherwise its loading starts.</summary>
    public bool LoadBundle(string bundleName)
    {
        if (IsBundleLoaded(bundleName))
            return true;
        StartRoutine(LoadBundleCoroutine(bundleName));
        return false;
    }

    public bool IsBundleLoaded(string bundleName) => bundles.ContainsKey(bundleName);

    public bool IsBundleLoading(string bundleName) => loadingBundles.Contains(bundleName);

    public byte[]? GetAssetFromBundle(string bundleName, string assetName) =>
        bundles.GetValueOrDefault(bundleName)?.Find(assetName);

    /// <summary>Each picture is decoded once, so that all who show it share its rasters.</summary>
    public Sprite? GetSpriteFromBundle(string bundleName, string assetName)
    {
        if (GetAssetFromBundle(bundleName, assetName) is not { } bytes)
            return null;
        // A null from decoding is stored too, so a picture that cannot be decoded is not tried
        // again.
        return sprites.TryGetValue(bytes, out var sprite) ? sprite : sprites[bytes] = Sprite.Decode(assetName, bytes);
    }

    public void ReloadManifest() => StartRoutine(LoadManifest());

    protected override void OnCreated()
    {
        var version = ZundEnvironment.Instance.ZundVersionName;
        // A new version name empties the store's cache once; the name is saved, so later starts of
        // the same version keep the cache.
        if (Preferences.GetString(VersionKey) != version)
        {
            Preferences.SetString(VersionKey, version);
            Store.ClearCache();
        }
        ReloadManifest();
    }

    /// <summary>
    /// A mark left by an unfinished load would make later requests for that bundle end at once.
    /// </summary>
    protected override void OnDisabled() => loadingBundles.Clear();

    /// <summary>Every attempt has failed.</summary>
    protected virtual void GiveUp(string bundleName) { }

    private static BundleManifest? LoadManifestFromFile() =>
        File.Exists(LocalManifest) ? BundleManifest.Parse(File.ReadAllBytes(LocalManifest)) : null;

    private IEnumerator LoadManifest()
    {
        var download = Store.Fetch(pathToBundles + platform);
        yield return Wait.Until(() => download.IsCompleted);
        if (!download.IsCompletedSuccessfully)
        {
            Log.Debug("No bundle manifest: {Reason}", download.Exception?.InnerException?.Message);
            // The saved copy comes first, then whatever manifest is already held; with neither,
            // isReady stays false.
            manifest = LoadManifestFromFile() ?? manifest;
        }
        else if (BundleManifest.Parse(download.Result) is { } downloaded)
        {
            manifest = downloaded;
            // Saved only after parsing, so a damaged download cannot replace the last good copy.
            File.WriteAllBytes(LocalManifest, download.Result);
        }
        else
            Log.Warning("There was an error loading manifest");
    }

    private IEnumerator LoadBundleCoroutine(string bundleName)
    {
        // Names come from the server and go into an address, so only those of the manifest count.
        var published = RemapVariantName(bundleName);
        // The mark is added by the last test, so a request refused by an earlier one leaves none
        // behind. It is set before the dependencies load, which also stops a circle of
        // dependencies from recursing forever.
        if (
            manifest is not { } listed
            || !listed.Bundles.ContainsKey(published)
            || IsBundleLoaded(bundleName)
            || !loadingBundles.Add(bundleName)
        )
            yield break;
        foreach (var dependency in listed.GetAllDependencies(published))
            yield return LoadBundleCoroutine(dependency);
        for (var attempt = 0; attempt < Attempts && !IsBundleLoaded(bundleName); attempt++)
            yield return Download(bundleName, published, listed.GetHash(published));
        // The mark goes before GiveUp, so an override can ask for the bundle again.
        loadingBundles.Remove(bundleName);
        if (!IsBundleLoaded(bundleName))
            GiveUp(bundleName);
    }

    private IEnumerator Download(string bundleName, string published, string hash)
    {
        var address = pathToBundles + published;
        var request = Store.Load(address, hash);
        yield return Wait.Until(() => request.IsCompleted);
        if (request.IsCompletedSuccessfully)
        {
            // Kept under the requested name, not the published variant's, since that is what
            // callers look up.
            bundles[bundleName] = request.Result;
            yield break;
        }
        Store.ClearCachedVersions(published);
        Log.Warning("{Reason:l} while loading: {Address:l}", request.Exception?.InnerException?.Message, address);
        MetricsManager.LogEvent("ERROR_LOADING_ASSET_BUNDLE", new() { ["Product"] = published, ["URL"] = address });
    }

    private string RemapVariantName(string bundleName)
    {
        // With the variant hd held for shop, both shop and shop.sd become shop.hd if the manifest
        // lists it; otherwise the name stays as asked.
        var baseName = bundleName.Split('.')[0];
        var variant = bundleVariants.TryGetValue(baseName, out var name) ? $"{baseName}.{name}" : "";
        return manifest?.GetBundlesWithVariant().Contains(variant) == true ? variant : bundleName;
    }
}
