/*
 * Groups the embedded resources under bundles/ by folder, once, in a static initializer, and
 * Publish hands that same set to BundleManifest for each of the two storage paths.
 */
using Zund.Protocol;

namespace Zund.LocalServer;

/// <summary>Stands in for the storage of downloadable art: each folder content/&lt;area&gt;/bundles/&lt;name&gt; is a bundle.</summary>
public static class BundlePublisher
{
    public const string Platform = "Android";
    public const string StoragePath = "AssetBundles/Production/";

    private const string ShopStoragePath = "AssetBundles/NewShop/Production/";

    /// <summary>
    /// The key is the folder that directly holds the file, so bundles/hero/a.bin becomes file a.bin
    /// of bundle hero. A file name that occurs twice within one key throws.
    /// </summary>
    private static readonly Dictionary<string, AssetBundle> Bundles = typeof(BundlePublisher)
        .Assembly.GetManifestResourceNames()
        .Where(resource => resource.StartsWith("bundles/", StringComparison.Ordinal))
        .Order(StringComparer.Ordinal)
        .GroupBy(resource => Path.GetFileName(Path.GetDirectoryName(resource))!)
        .ToDictionary(files => files.Key, files => new AssetBundle(files.ToDictionary(FileName, Read)));

    public static void Publish(string dataFolder)
    {
        foreach (var path in (string[])[StoragePath, ShopStoragePath])
            BundleManifest.Publish(Path.Combine(dataFolder, path, Platform), Platform, Bundles);
    }

    private static string FileName(string resource) => Path.GetFileName(resource);

    private static byte[] Read(string resource)
    {
        using var stream = typeof(BundlePublisher).Assembly.GetManifestResourceStream(resource)!;
        // A single Read may return fewer bytes than asked for; ReadExactly fills the array or
        // throws.
        var bytes = new byte[stream.Length];
        stream.ReadExactly(bytes);
        return bytes;
    }
}
