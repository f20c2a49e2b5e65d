using System.Text;
using Zund.Protocol;

namespace Zund.Services;

/// <summary>Local files are read before the call returns; only http addresses complete later.</summary>
public sealed class BundleStore(string cacheFolder) : IBundleStore
{
    private static readonly Lazy<HttpClient> Http = new();

    public async Task<byte[]> Fetch(string address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var uri) && uri.Scheme is "http" or "https"
            ? await Http.Value.GetByteArrayAsync(uri).ConfigureAwait(false)
            : File.ReadAllBytes(address);

    public async Task<AssetBundle> Load(string address, string hash)
    {
        var path = CachePath(Path.GetFileName(address));
        if (File.Exists(path) && File.ReadAllBytes(path) is var cached && AssetBundle.HashOf(cached) == hash)
            return AssetBundle.Parse(cached);

        var bytes = await Fetch(address).ConfigureAwait(false);
        if (AssetBundle.HashOf(bytes) != hash)
            throw new InvalidDataException("The bundle does not match its hash");
        Keep(path, bytes);
        return AssetBundle.Parse(bytes);
    }

    public void ClearCachedVersions(string bundleName)
    {
        if (File.Exists(CachePath(bundleName)))
            File.Delete(CachePath(bundleName));
    }

    public void ClearCache()
    {
        if (Directory.Exists(cacheFolder))
            Directory.Delete(cacheFolder, recursive: true);
    }

    // The bundle is at hand all the same when the disk is full.
    private void Keep(string path, byte[] bytes)
    {
        try
        {
            Directory.CreateDirectory(cacheFolder);
            File.WriteAllBytes(path, bytes);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning("A bundle could not be cached: {Reason}", error.Message);
        }
    }

    // Names come from a server, so they never become part of a path.
    private string CachePath(string bundleName) =>
        Path.Combine(cacheFolder, AssetBundle.HashOf(Encoding.UTF8.GetBytes(bundleName)));
}
