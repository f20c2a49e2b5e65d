/*
 * Indexes the SVG files once, at construction, and turns them into sprites whose drawings are put
 * together on first use. Load, Parse and Bake all lead to Document, which wraps a file's content
 * in a group, follows its references through the shared pieces and the other files, and returns
 * one self-contained text. BakedArt receives that text, in bulk from Bake or singly from a
 * sprite's painter. Both dictionaries are filled in the constructor and only read afterwards.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using System.Xml.Linq;
using SkiaSharp;

namespace Zund.Engine;

/// <summary>
/// The SVG files under content/*/art. A file in a folder named "@Atlas" belongs to that atlas. A file may refer to
/// ids it does not define: those in the defs of a file whose name starts with "_", and the names of other files.
/// On its root, data-border gives the nine-slice border and data-style names a shared group whose paint it inherits.
/// </summary>
internal sealed partial class SvgLibrary
{
    private static readonly XNamespace Svg = "http://www.w3.org/2000/svg";

    private readonly Dictionary<string, string> _paths = [];
    /// <summary>
    /// These elements still have a parent in the file they came from, so LINQ to XML copies them
    /// when they are added to a document, and one piece can serve many drawings.
    /// </summary>
    private readonly Dictionary<string, XElement> _shared = [];
    private readonly BakedArt _baked = new(Path.Combine(AppContext.BaseDirectory, "art"));

    public SvgLibrary()
    {
        foreach (var path in ContentFolder.Files("art", "*.svg"))
        {
            var name = Path.GetFileNameWithoutExtension(path);
            var folder = Path.GetFileName(Path.GetDirectoryName(path))!;
            if (name.StartsWith('_'))
                AddShared(path);
            else if (!_paths.TryAdd(folder.StartsWith('@') ? $"{folder[1..]}/{name}" : name, path))
                Log.Warning("Sprite {Name} is drawn twice; ignoring {Path}", name, path);
        }
    }

    public IEnumerable<string> Names => _paths.Keys;

    /// <summary>A bad file is left out, and reported when it is drawn.</summary>
    public void Bake()
    {
        List<string> documents = [];
        foreach (var path in _paths.Values.Concat(ContentFolder.Files("bundles", "*.svg")))
        {
            try
            {
                documents.Add(Document(XElement.Load(path)));
            }
            catch (Exception error)
            {
                Log.Debug(error, "{Path} could not be read", path);
            }
        }
        _baked.Bake(documents);
    }

    public Sprite? Load(string name)
    {
        if (!_paths.TryGetValue(name, out var path))
            return null;
        // Size, relief and border are needed before anything is drawn, so the file is read here;
        // the painter reads it again on first use.
        var root = XElement.Load(path);
        var size = SizeOf(root);
        var flat = Painter(() => XElement.Load(path));
        var folder = Path.GetRelativePath(ContentFolder.Root, Path.GetDirectoryName(path)!).Replace('\\', '/');
        return new Sprite(
            name[(name.IndexOf('/') + 1)..],
            size,
            StyleOf(root)?.Attribute("data-relief") != null ? canvas => Relief.Draw(canvas, size, flat) : flat,
            BorderOf(root)
        )
        {
            Group = folder.Replace("/art", ""),
        };
    }

    /// <summary>A drawing from elsewhere, which may use the library's pieces but refer to nothing outside it.</summary>
    public Sprite? Parse(string name, byte[] bytes)
    {
        // Malformed XML, numbers or viewBox give null. An id that cannot be found throws only at
        // the first draw, because the painter puts off Document until then.
        try
        {
            var root = XElement.Load(new MemoryStream(bytes));
            return new Sprite(name, SizeOf(root), Painter(() => root), BorderOf(root));
        }
        catch (Exception error) when (error is System.Xml.XmlException or ArgumentException or FormatException)
        {
            return null;
        }
    }

    /// <summary>
    /// Skips the origin: "0 0 64 32" gives 64 by 32. Fewer than four numbers throw an
    /// ArgumentOutOfRangeException.
    /// </summary>
    private static Vector2 SizeOf(XElement root) => new(Numbers(root, "viewBox").AsSpan(2));

    private static SpriteBorder BorderOf(XElement root) =>
        Numbers(root, "data-border") switch
        {
            [var all] => new SpriteBorder(all),
            [var left, var top, var right, var bottom] => new SpriteBorder(left, top, right, bottom),
            _ => default,
        };

    private static float[] Numbers(XElement element, string attribute) =>
        [
            .. ((string?)element.Attribute(attribute) ?? "")
                .Split([' ', ','], StringSplitOptions.RemoveEmptyEntries)
                .Select(number => float.Parse(number, CultureInfo.InvariantCulture)),
        ];

    private static IEnumerable<string> Ids(XElement element) =>
        element.DescendantsAndSelf().Attributes("id").Select(id => id.Value);

    /// <summary>
    /// Comparing the local name also catches xlink:href. An attribute without a url(#id) gives an
    /// empty group, which the last filter drops.
    /// </summary>
    private static IEnumerable<string> References(XElement element) =>
        element
            .DescendantsAndSelf()
            .Attributes()
            .Select(attribute =>
                attribute.Name.LocalName == "href"
                    ? attribute.Value.TrimStart('#')
                    : UrlReference().Match(attribute.Value).Groups[1].Value
            )
            .Where(id => id.Length > 0);

    [GeneratedRegex(@"url\(#([^)]+)\)")]
    private static partial Regex UrlReference();

    private void AddShared(string path)
    {
        foreach (var element in XElement.Load(path).Elements(Svg + "defs").Elements())
            if ((string?)element.Attribute("id") is { } id)
                _shared[id] = element;
    }

    private Action<SKCanvas> Painter(Func<XElement> read)
    {
        // Lazy keeps the painter for later draws, but it keeps an exception as well and throws it
        // again at each one.
        var painter = new Lazy<Action<SKCanvas>>(() => _baked.PainterOf(Document(read())));
        return canvas => painter.Value(canvas);
    }

    /// <summary>The drawing with all that it borrows.</summary>
    private string Document(XElement root)
    {
        var size = SizeOf(root);
        var document = new XElement(root.Name, root.Attribute("viewBox"), Body(root));
        var borrowed = new XElement(Svg + "defs");
        // Ids that the drawing defines itself count as known from the start, so they win over
        // library pieces of the same name.
        var known = Ids(document).ToHashSet();
        var wanted = new Queue<string>(References(document));
        while (wanted.TryDequeue(out var id))
        {
            // Marking an id before borrowing it ends circular references. If a drawing uses #glow
            // and that fills with url(#gold), glow is borrowed first, gold is queued by it, and
            // each is added once.
            if (!known.Add(id))
                continue;
            var element = Borrow(id);
            borrowed.Add(element);
            known.UnionWith(Ids(element));
            foreach (var reference in References(element))
                wanted.Enqueue(reference);
        }
        document.AddFirst(borrowed);
        document.SetAttributeValue("width", size.X);
        document.SetAttributeValue("height", size.Y);
        return document.ToString(SaveOptions.DisableFormatting);
    }

    private XElement Borrow(string id)
    {
        if (_shared.TryGetValue(id, out var element))
            return element;
        if (!_paths.TryGetValue(id, out var path))
            throw new InvalidDataException($"Nothing in the art has the id #{id}");
        var body = Body(XElement.Load(path));
        body.SetAttributeValue("id", id);
        return body;
    }

    /// <summary>A file's drawing as one group, with the paint of its root and of the style that the root names.</summary>
    private XElement Body(XElement root)
    {
        var style = StyleOf(root)?.Attributes() ?? [];
        var body = new XElement(Svg + "g", root.Elements());
        // The style comes first so that the root overwrites it: a style with a red fill and black
        // stroke under a root with a blue fill gives blue with a black stroke.
        foreach (var attribute in style.Concat(root.Attributes()).Where(IsPaint))
            body.SetAttributeValue(attribute.Name, attribute.Value);
        return body;
    }

    private XElement? StyleOf(XElement root) =>
        (string?)root.Attribute("data-style") is { } name ? _shared[name] : null;

    /// <summary>
    /// The prefix takes in stroke-width and its like, while fill must match whole.
    /// </summary>
    private static bool IsPaint(XAttribute attribute) =>
        attribute.Name.LocalName == "fill" || attribute.Name.LocalName.StartsWith("stroke", StringComparison.Ordinal);
}
