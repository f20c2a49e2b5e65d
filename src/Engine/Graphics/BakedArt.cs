using System.Security.Cryptography;
using System.Text;
using SkiaSharp;
using Svg.Skia;

namespace Zund.Engine;

/// <summary>
/// SVG documents that were parsed when the game was published, as parsing takes longer than painting. Each is filed
/// under the hash of its text, so none can be out of date; one that is not there is parsed as usual.
/// </summary>
internal sealed class BakedArt(string folder)
{
    public Action<SKCanvas> PainterOf(string document)
    {
        var path = PathOf(document);
        if (File.Exists(path))
            return canvas => Replay(path, canvas);
        var picture = Parse(document);
        return canvas => canvas.DrawPicture(picture);
    }

    /// <summary>Leaves the folder with these documents, and no others.</summary>
    public void Bake(IEnumerable<string> documents)
    {
        var wanted = documents.Distinct().ToDictionary(PathOf);
        foreach (var file in Directory.CreateDirectory(folder).GetFiles())
            if (!wanted.Remove(file.FullName))
                file.Delete();
        Parallel.ForEach(wanted, entry => Write(entry.Key, entry.Value));
    }

    // Only the picture is kept: the parsed document is many times its size.
    private static SKPicture? Parse(string document) => new SKSvg().FromSvg(document);

    private static void Replay(string path, SKCanvas canvas)
    {
        using var picture = SKPicture.Deserialize(File.ReadAllBytes(path));
        canvas.DrawPicture(picture);
    }

    private static void Write(string path, string document)
    {
        using var bytes = Parse(document)?.Serialize();
        if (bytes == null)
            return;
        File.WriteAllBytes($"{path}.new", bytes.AsSpan());
        File.Move($"{path}.new", path);
    }

    private string PathOf(string document) =>
        Path.Combine(
            folder,
            $"{Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(document)), 0, 16)}.skp"
        );
}
