using System.Diagnostics.CodeAnalysis;
using System.Reflection;
using System.Runtime.Loader;
using System.Text.RegularExpressions;
using SkiaSharp;

namespace Zund.Engine;

/// <summary>
/// Every sprite, by name: SVG files under content/*/art and what each <see cref="ISpriteSource"/> registers. Names
/// are global; one registered as "Atlas/name" wins when that atlas is asked for.
/// </summary>
public static class Sprites
{
    private static readonly Lock Gate = new();
    private static readonly SvgLibrary Files = new();
    private static readonly Dictionary<string, (string Group, Func<Sprite?> Make)> Registered = [];
    private static readonly List<(Regex Pattern, string Group, Func<Match, Sprite?> Make)> Families = [];
    private static readonly List<string> FamilySamples = [];
    private static readonly Dictionary<(string? Atlas, string Name), Sprite?> Resolved = [];
    private static readonly HashSet<Assembly> Searched = [];
    private static readonly HashSet<string> MissingNames = [];
    private static string _group = "";

    /// <summary>The names that <see cref="Get(string)"/> was asked for and did not find.</summary>
    public static IReadOnlyCollection<string> Missing => MissingNames;

    /// <summary>Null for no name; null and logged once for an unknown one.</summary>
    public static Sprite? Get(string? name) => Get(null, name);

    public static Sprite? Get(string? atlas, string? name)
    {
        if (TryGet(atlas, name, out var sprite) || string.IsNullOrEmpty(name))
            return sprite;
        lock (Gate)
            if (MissingNames.Add(name))
                Log.Warning("Missing sprite {Name}", name);
        return null;
    }

    public static bool TryGet(string? name, [NotNullWhen(true)] out Sprite? sprite) => TryGet(null, name, out sprite);

    public static bool TryGet(string? atlas, string? name, [NotNullWhen(true)] out Sprite? sprite)
    {
        sprite = string.IsNullOrEmpty(name) ? null : Find(atlas, name);
        return sprite != null;
    }

    /// <summary>Every named sprite and each family's samples.</summary>
    public static IReadOnlyList<Sprite> All()
    {
        lock (Gate)
        {
            FindSources();
            return
            [
                .. Files
                    .Names.Concat(Registered.Keys)
                    .Concat(FamilySamples)
                    .Distinct()
                    .ToList()
                    .Select(name => Get(name))
                    .OfType<Sprite>()
                    .Distinct(),
            ];
        }
    }

    /// <summary>Registers a sprite that code draws over (0, 0) to <paramref name="size"/>, y down.</summary>
    public static void Paint(string name, Vector2 size, Action<SKCanvas> painter, SpriteBorder border = default) =>
        Register(name, () => new Sprite(name, size, painter, border));

    public static void Paint(string name, float side, Action<SKCanvas> painter) =>
        Paint(name, new Vector2(side), painter);

    public static void Add(Sprite sprite) => Register(sprite.Name, () => sprite);

    /// <summary>Registers a second name for a sprite.</summary>
    public static void Alias(string name, string original) => Register(name, () => Get(original));

    /// <summary>Registers a sprite that is another with a badge in its lower right corner.</summary>
    public static void Compose(string name, string basis, string badge, float badgeSize = 0.5f) =>
        Register(name, () => Badged(name, basis, badge, badgeSize));

    /// <summary>
    /// Registers all the names that a regular expression matches whole. <paramref name="make"/> may decline with null;
    /// <paramref name="samples"/> are the members shown on contact sheets.
    /// </summary>
    public static void Family(
        [StringSyntax(StringSyntaxAttribute.Regex)] string pattern,
        Func<Match, Sprite?> make,
        params IEnumerable<string> samples
    )
    {
        lock (Gate)
        {
            Families.Add((new Regex($"^(?:{pattern})$"), _group, make));
            FamilySamples.AddRange(samples);
            ForgetMisses();
        }
    }

    /// <summary>A new, unregistered sprite: one with a badge in its lower right corner. For families.</summary>
    public static Sprite? Badged(string name, string basis, string badge, float badgeSize = 0.5f)
    {
        if (Get(basis) is not { } under || Get(badge) is not { } over)
            return null;
        var (size, corner) = (under.Size, under.Size * (1 - badgeSize));
        return new Sprite(
            name,
            size,
            canvas =>
            {
                under.Paint(canvas);
                over.Paint(canvas, new SKRect(corner.X, corner.Y, size.X, size.Y));
            }
        );
    }

    /// <summary>Registers the sources in an assembly. Loaded assemblies are searched without being named.</summary>
    public static void Include(Assembly assembly)
    {
        lock (Gate)
        {
            if (!Searched.Add(assembly) || !assembly.GetReferencedAssemblies().Any(IsEngine))
                return;
            var outerGroup = _group;
            foreach (
                var type in assembly
                    .GetTypes()
                    .Where(type => !type.IsAbstract && type.IsAssignableTo(typeof(ISpriteSource)))
            )
            {
                _group = type.Name;
                ((ISpriteSource)Activator.CreateInstance(type, nonPublic: true)!).Register();
            }
            _group = outerGroup;
        }
    }

    /// <summary>Parses every SVG file into the program's folder, for its later runs.</summary>
    public static void Bake() => Files.Bake();

    internal static Sprite? FromSvg(string name, byte[] bytes) => Files.Parse(name, bytes);

    private static bool IsEngine(AssemblyName name) => name.Name == typeof(Sprites).Assembly.GetName().Name;

    private static void FindSources()
    {
        foreach (var assembly in AssemblyLoadContext.GetLoadContext(typeof(Sprites).Assembly)!.Assemblies)
            Include(assembly);
    }

    private static void Register(string name, Func<Sprite?> make)
    {
        lock (Gate)
        {
            Registered[name] = (_group, make);
            ForgetMisses();
        }
    }

    private static void ForgetMisses()
    {
        foreach (var (key, sprite) in Resolved)
            if (sprite == null)
                Resolved.Remove(key);
    }

    private static Sprite? Find(string? atlas, string name)
    {
        lock (Gate)
        {
            if (Resolved.TryGetValue((atlas, name), out var sprite))
                return sprite;
            if (Resolved.Count == 0 || (sprite = Make(atlas, name)) == null)
            {
                FindSources();
                sprite = Make(atlas, name);
            }
            return Resolved[(atlas, name)] = sprite;
        }
    }

    private static Sprite? Make(string? atlas, string name)
    {
        if (atlas != null)
            return Find(null, $"{atlas}/{name}") ?? Find(null, name);
        if (Files.Load(name) is { } file)
            return file;
        if (Registered.TryGetValue(name, out var entry))
            return Grouped(entry.Make(), entry.Group);
        foreach (var (pattern, group, make) in Families.ToArray())
            if (pattern.Match(name) is { Success: true } match && make(match) is { } member)
                return Grouped(member, group);
        return null;
    }

    private static Sprite? Grouped(Sprite? sprite, string group)
    {
        if (sprite is { Group: "" })
            sprite.Group = group;
        return sprite;
    }
}
