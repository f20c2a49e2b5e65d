using System.Text.Json;

namespace Zund.Protocol;

/// <summary>Lists the published bundles by name. A variant is named "base.variant".</summary>
public sealed record BundleManifest(Dictionary<string, BundleManifest.Entry> Bundles)
{
    private static readonly JsonSerializerOptions Format = new(JsonSerializerDefaults.Web)
    {
        RespectNullableAnnotations = true,
        RespectRequiredConstructorParameters = true,
    };

    public sealed record Entry(string Hash, string[] Dependencies);

    /// <summary>Null when the bytes are not a manifest.</summary>
    public static BundleManifest? Parse(byte[] bytes)
    {
        try
        {
            return JsonSerializer.Deserialize<BundleManifest>(bytes, Format);
        }
        catch (JsonException)
        {
            return null;
        }
    }

    /// <summary>Writes bundles without dependencies, and their manifest, into a folder.</summary>
    public static void Publish(string folder, string manifestName, IReadOnlyDictionary<string, AssetBundle> bundles)
    {
        Directory.CreateDirectory(folder);
        var manifest = new BundleManifest([]);
        foreach (var (name, bundle) in bundles)
        {
            var bytes = bundle.ToBytes();
            Write(name, bytes);
            manifest.Bundles[name] = new Entry(AssetBundle.HashOf(bytes), []);
        }
        Write(manifestName, manifest.ToBytes());

        // A game may be reading the folder, so what has not changed is left alone.
        void Write(string name, byte[] bytes)
        {
            var path = Path.Combine(folder, name);
            if (!File.Exists(path) || !File.ReadAllBytes(path).SequenceEqual(bytes))
                File.WriteAllBytes(path, bytes);
        }
    }

    public byte[] ToBytes() => JsonSerializer.SerializeToUtf8Bytes(this, Format);

    public string GetHash(string bundleName) => Bundles.GetValueOrDefault(bundleName)?.Hash ?? "";

    public IEnumerable<string> GetBundlesWithVariant() => Bundles.Keys.Where(name => name.Contains('.'));

    /// <summary>Direct and indirect dependencies, each once, the deepest first.</summary>
    public IReadOnlyList<string> GetAllDependencies(string bundleName)
    {
        List<string> ordered = [];
        HashSet<string> seen = [bundleName];
        Visit(bundleName);
        return ordered;

        void Visit(string name)
        {
            foreach (var dependency in (Bundles.GetValueOrDefault(name)?.Dependencies ?? []).Where(seen.Add))
            {
                Visit(dependency);
                ordered.Add(dependency);
            }
        }
    }
}
