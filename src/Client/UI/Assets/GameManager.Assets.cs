/*
 * Adds bundle loading to GameManager as a routine that calls back once the bundle is held; there
 * is no time limit, so a bundle that never loads keeps it waiting.
 */
namespace tovo.Core;

public partial class GameManager
{
    public UIFonts uiFont { get; } = new();

    /// <summary>Waits for the manifest and then for the bundle.</summary>
    public IEnumerator LoadAssetBundle(string assetBundleName, Action? callback)
    {
        yield return Wait.Until(() => BundleManager.Instance is { isReady: true });
        var manager = BundleManager.Instance!;
        manager.LoadBundle(assetBundleName);
        yield return Wait.Until(() => manager.IsBundleLoaded(assetBundleName));
        callback?.Invoke();
    }
}
