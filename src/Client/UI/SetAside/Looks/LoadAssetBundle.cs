/*
 * Fetches one sprite from a named bundle and stretches it over the given parent node. The routine
 * adds its own BundleManager, waits until that is ready, requests the bundle, and looks for the
 * sprite only when loading has ended.
 */
using Zund.Protocol;

namespace tovo.UI;

/// <summary>Shows one picture of a shop bundle over the whole of a widget.</summary>
public sealed class LoadAssetBundle(string assetBundleName, string assetName, Node parentObject) : Component
{
    protected override void OnStarted() => StartRoutine(Load());

    private IEnumerator Load()
    {
        var loader = Node.Add(new tovo.AssetBundles.BundleManager(new AssetBundle(new Dictionary<string, byte[]>())));
        yield return Wait.Until(() => loader.isReady);
        // Taken after the loader is ready, so the logged time leaves out that wait.
        var started = Clock.RealTime;
        loader.LoadBundle(assetBundleName);
        yield return Wait.While(() => loader.IsBundleLoading(assetBundleName));

        var sprite = loader.GetSpriteFromBundle(assetBundleName, assetName);
        // Without a sprite no image is added, and the log line alone tells of it.
        if (sprite != null)
            Ui.Image().Stretched().Cover().Named("[ASSET BUNDLE] " + assetName).In(parentObject).Sprite = sprite;
        Log.Debug("{Asset} loaded: {Loaded}, in {Seconds} s", assetName, sprite != null, Clock.RealTime - started);
    }
}
