/*
 * Keeps a table of named drawings and turns them into sprites. The static constructor fills the
 * table from building designs, scaffolds, editor items and the scenery classes, so it is complete
 * before any member is used. Register then publishes each whole picture, a name pattern for single
 * layers, and aliases for other names of a building. Show and Paint place a picture in the world
 * by its Frame, which gives the middle of the square relative to the anchor and the length of its
 * side. Both need a name that is in the table, or the lookup throws.
 */
using SkiaSharp;
using tovo.City.Art;

namespace tovo.City;

/// <summary>The city's isometric pictures: square sprites cropped to what they show, each with an anchor on the ground.</summary>
public sealed class CityArt : ISpriteSource
{
    /// <summary>The side of "ground_grass" on the ground, in cells.</summary>
    public const float GroundTile = 16;

    private const float DesignSide = 256;

    private static readonly Dictionary<string, Drawing> Drawings = [];

    static CityArt()
    {
        foreach (var design in BuildingDesign.All)
        {
            // The cast comes before the division so that a design drawn larger or smaller than its
            // real size gets a fractional scale.
            var scale = (float)design.Size / design.DrawnSize;
            foreach (var style in Style.Stages.Take(design.StageCount))
                Add(design.NameAt(style.Stage), iso => design.Draw(iso, style), scale);
            // Skins are stored under their own names, without a stage, which is why IsCastle has
            // to check Style.Skins as well as a prefix.
            if (design.Type == BuildingsTypes.CASTLE)
                foreach (var (name, style) in Style.Skins)
                    Add(name, iso => design.Draw(iso, style), scale);
        }
        // The name carries the size in cells, not the size drawn, and the scale converts one to
        // the other.
        foreach (var drawnSize in (int[])[2, 3, 4, 6])
        {
            var cells = BuildingDesign.CellsFor(drawnSize);
            Add($"scaffold_{cells}", iso => SceneryArt.Scaffold(iso, drawnSize), (float)cells / drawnSize);
        }
        foreach (var item in EditorItems.All.Values)
            Add(item.Picture, item.Draw);
        foreach (
            var (name, draw) in SceneryArt
                .Pictures()
                .Concat(TrenchArt.Pictures())
                .Concat(WallArt.Pictures())
                .Concat(OutskirtArt.Pictures())
                .Concat(CountryArt.Pictures())
                .Concat(RidgeArt.Pictures())
                .Concat(WoodArt.Pictures())
        )
            Add(name, draw);

        // Assigning through the indexer means that a name added twice keeps the later drawing and
        // raises no error.
        static void Add(string name, Action<Iso> draw, float scale = 1) => Drawings[name] = new Drawing(draw, scale);
    }

    /// <summary>Shows a picture at its true size, with its anchor on the quad's node, which must face the camera.</summary>
    public static void Show(Quad quad, string name, float nodeScale = 1)
    {
        var (centre, side) = Frame(name, Layer.Whole);
        quad.Sprite = Sprites.Get(name);
        quad.Size = new Vector2(side / nodeScale);
        // The pivot is a fraction of the quad, so nodeScale does not enter into it. With a centre
        // of (0, 1) and a side of 4 it is (0.5, 0.25), which puts the picture's middle one unit
        // above the node.
        quad.Pivot = new Vector2(0.5f) - centre / side;
    }

    public void Register()
    {
        foreach (var name in Drawings.Keys)
            Sprites.Add(SpriteOf(name, Layer.Whole, isKept: IsCastle(name)));
        // Layers are matched by name when asked for instead of being listed up front. An unknown
        // picture gives null here and does not throw.
        Sprites.Family(
            "(.+)@(Ground|Body)",
            match => LayerSprite(match.Groups[1].Value, Enum.Parse<Layer>(match.Groups[2].Value))
        );
        // Both ids of a building type are covered at each stage, including stages past the
        // design's StageCount. Names with a drawing of their own are skipped, so an alias cannot
        // displace a real picture.
        foreach (var design in BuildingDesign.All)
        foreach (var style in Style.Stages)
        foreach (
            var stem in new[] { BuildingsTypes.stringId[design.Type], BuildingFactory.make(design.Type, -1).StringId }
        )
            if (!Drawings.ContainsKey($"{stem}_{style.Stage}"))
                Sprites.Alias($"{stem}_{style.Stage}", design.NameAt(style.Stage));
        Sprites.Alias("scaffold", "scaffold_4");
    }

    internal static Framing Frame(string name, Layer layer) => Drawings[name].Frame(layer);

    /// <summary>Draws a picture at its true size, on a canvas in world units with y up.</summary>
    internal static void Paint(SKCanvas canvas, string name, Vector2 place)
    {
        var (centre, side) = Frame(name, Layer.Whole);
        canvas.Save();
        // Moves to the square's top left corner and then flips y, since a drawing runs downwards
        // from there. With place (0, 0), centre (0, 1) and side 4, the corner is (-2, 3) and the
        // picture reaches down to y -1.
        canvas.Translate(place.X + centre.X - side / 2, place.Y + centre.Y + side / 2);
        canvas.Scale(1, -1);
        Drawings[name].Paint(canvas, Layer.Whole, side);
        canvas.Restore();
    }

    /// <summary>
    /// The "@" form must agree with the pattern in Register and with the split in PictureName.
    /// </summary>
    internal static string LayerName(string name, Layer layer) => layer == Layer.Whole ? name : $"{name}@{layer}";

    /// <summary>The picture that a layer is a part of.</summary>
    internal static string PictureName(string layerName) => layerName.Split('@')[0];

    private static Sprite? LayerSprite(string name, Layer layer) =>
        Drawings.ContainsKey(name) ? SpriteOf(name, layer) : null;

    private static Sprite SpriteOf(string name, Layer layer, bool isKept = false) =>
        new(LayerName(name, layer), new Vector2(DesignSide), canvas => Drawings[name].Paint(canvas, layer, DesignSide))
        {
            IsKept = isKept,
        };

    // The most detailed pictures of all, on many pages.
    private static bool IsCastle(string name) =>
        name.StartsWith("Headquarters", StringComparison.Ordinal) || Style.Skins.ContainsKey(name);
}
