/*
 * Checks that a BundleManager loads a bundle only if its manifest lists it and its content fits,
 * that a failed load can be repeated, and that a later manager can do without the storage.
 */
using Zund.Protocol;

namespace Zund.Client.Tests.UI;

public class BundleTests
{
    [Scenario]
    public void OnlyListedBundlesLoadAndAFailedOrEarlyLoadCanBeTriedAgain()
    {
        using var game = Play.Blank();
        var folder = Path.Combine(PhoneServices.Current.Device.DataFolder, "AssetBundles/Production/Android");
        var bundles = Stage.Root.AddChild(Node.With<BundleManager>());
        Assert.False(bundles.LoadBundle("rules") || bundles.isReady);

        Publish(folder);
        bundles.ReloadManifest();
        // An intact bundle under an unlisted name: its missing entry is what must keep it out.
        // "rules" is listed, but its bytes no longer fit.
        File.Copy(Path.Combine(folder, "rules"), Path.Combine(folder, "../secret"));
        File.WriteAllText(Path.Combine(folder, "rules"), "tampered with");
        bundles.LoadBundle("../secret");
        bundles.LoadBundle("rules");
        game.Frames(2);
        Assert.False(bundles.IsBundleLoaded("../secret") || bundles.IsBundleLoaded("rules"));

        // Writes the same content again, so the manifest already loaded fits once more and needs
        // no reload.
        Publish(folder);
        bundles.LoadBundle("rules");
        game.Frames(2);
        Assert.Equal([1, 2], bundles.GetAssetFromBundle("rules", "page"));

        // With the storage gone, the kept manifest and the cache still serve.
        Directory.Delete(folder, recursive: true);
        bundles.Node.DestroyNow();
        var restarted = Stage.Root.AddChild(Node.With<BundleManager>());
        restarted.LoadBundle("rules");
        game.WaitUntil(() => restarted.IsBundleLoaded("rules"));
    }

    private static void Publish(string folder) =>
        BundleManifest.Publish(
            folder,
            "Android",
            new Dictionary<string, AssetBundle>
            {
                ["rules"] = new(new Dictionary<string, byte[]> { ["page.png"] = [1, 2] }),
            }
        );
}
