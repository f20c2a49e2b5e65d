using Zund.Protocol;

namespace Zund.Services;

/// <summary>Fetches published art. An address is a file path or an http(s) address.</summary>
public interface IBundleStore
{
    /// <summary>The bytes at an address, never cached: for the manifest.</summary>
    Task<byte[]> Fetch(string address);

    /// <summary>The cached bundle with this name and hash, else a download that is checked against the hash.</summary>
    Task<AssetBundle> Load(string address, string hash);
    void ClearCachedVersions(string bundleName);
    void ClearCache();
}
