/*
 * Holds asset files in memory and turns them into a zip and back. ToBytes sorts the entries by
 * ordinal name and gives them one date, so neither the order of the dictionary nor the time of
 * writing affects HashOf.
 */
using System.IO.Compression;
using System.Security.Cryptography;

namespace Zund.Protocol;

/// <summary>A zip of asset files. An asset's name is its file's name without the extension.</summary>
public sealed class AssetBundle(IReadOnlyDictionary<string, byte[]> files)
{
    // A fixed date keeps the hash of unchanged content the same.
    private static readonly DateTimeOffset EntryDate = new(2020, 1, 1, 0, 0, 0, TimeSpan.Zero);

    public IReadOnlyDictionary<string, byte[]> Files { get; } = files;

    public static string HashOf(byte[] bytes) => Convert.ToHexStringLower(SHA256.HashData(bytes));

    /// <summary>
    /// The full name is tried first, then the name without folder and extension: "icon" finds
    /// "ui/icon.png". Without a match the default pair's value is null.
    /// </summary>
    public byte[]? Find(string assetName) =>
        Files.GetValueOrDefault(assetName)
        ?? Files.FirstOrDefault(file => Path.GetFileNameWithoutExtension(file.Key) == assetName).Value;

    public static AssetBundle Parse(byte[] bytes)
    {
        using var zip = new ZipArchive(new MemoryStream(bytes));
        return new AssetBundle(zip.Entries.ToDictionary(entry => entry.FullName, Read));
    }

    public byte[] ToBytes()
    {
        using var buffer = new MemoryStream();
        // The archive writes its directory when disposed, so this block must end before the buffer
        // is copied.
        using (var zip = new ZipArchive(buffer, ZipArchiveMode.Create))
        {
            foreach (var (name, bytes) in Files.OrderBy(file => file.Key, StringComparer.Ordinal))
            {
                var entry = zip.CreateEntry(name);
                entry.LastWriteTime = EntryDate;
                using var stream = entry.Open();
                stream.Write(bytes);
            }
        }
        return buffer.ToArray();
    }

    private static byte[] Read(ZipArchiveEntry entry)
    {
        using var stream = entry.Open();
        using var buffer = new MemoryStream();
        stream.CopyTo(buffer);
        return buffer.ToArray();
    }
}
