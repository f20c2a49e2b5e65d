using tovo.City.Art;
using tovo.Map.Art;

namespace tovo.Map;

/// <summary>What stands on the map's tiles, drawn with the city's kit. Each picture's anchor is the middle of its ground.</summary>
public sealed class MapArt : ISpriteSource
{
    private const float DesignSide = 256;

    /// <summary>Pictures rise from their ground, so that lies a little below the middle of the tile.</summary>
    private const float Sink = 0.25f;

    private static readonly Dictionary<string, Picture> Pictures = All().ToDictionary(picture => picture.Name);

    /// <param name="Footprint">The side of its ground in the kit's cells, from the origin; 0 when it is drawn round the origin.</param>
    /// <param name="Scale">World units to a unit of the kit.</param>
    internal sealed record Picture(string Name, float Footprint, float Scale, Action<Iso> Draw)
    {
        public Drawing Drawing { get; } = new(Draw, Scale);
    }

    /// <summary>Shows a picture at its true size on a quad that faces the camera; an unknown name shows nothing.</summary>
    public static void Show(Quad quad, string name, float nodeScale = 1)
    {
        quad.Sprite = Sprites.Get(name);
        if (!Pictures.TryGetValue(name, out var picture))
            return;
        var (centre, side) = picture.Drawing.Frame(Layer.Whole);
        centre.Y -= picture.Footprint / 2 * picture.Scale + Sink;
        (quad.Size, quad.Pivot) = (new Vector2(side / nodeScale), new Vector2(0.5f) - centre / side);
    }

    /// <summary>Makes a small raster of every picture ahead, to stand in when a drag first brings it into view.</summary>
    public static void WarmUp()
    {
        foreach (var name in Pictures.Keys)
            Sprites.Get(name)!.WarmUp(0.5f);
        // Without a window, hardly anything is ever drawn.
        if (SpriteSheets.Graphics != null)
            ThreadPool.QueueUserWorkItem(_ => ChartPainter.WarmUp());
    }

    public void Register()
    {
        foreach (var (name, picture) in Pictures)
            Sprites.Paint(name, DesignSide, canvas => picture.Drawing.Paint(canvas, Layer.Whole, DesignSide));
    }

    private static IEnumerable<Picture> All() =>
        [
            .. Style.Stages.Select(style => Castle($"wm_hq{style.Stage}", style)),
            .. Style.Skins.Select(skin => Castle(skin.Key.Replace("skin", "wm_hq"), skin.Value)),
            new("wm_farm", 3, 0.62f, FieldArt.Farmland),
            new("wm_oil", 3, 0.62f, FieldArt.Timber),
            new("wm_cement", 3, 0.62f, FieldArt.Quarry),
            new("wm_steel", 3, 0.62f, FieldArt.IronMine),
            new("wm_house", 3, 0.62f, FieldArt.SilverMine),
            new("Gold Mine", 3, 0.62f, FieldArt.GoldMine),
            new("wm_loot", 3, 0.62f, ArenaArt.Loot),
            new("wm_ruins", 3, 0.62f, ArenaArt.Ruins),
            new("Village", 4, 0.5f, SiteArt.Village),
            new("Forest_3", 0, 0.55f, SiteArt.Lair),
            new("map_rune", 0, 0.75f, SiteArt.Rune),
            .. Enum.GetValues<SpecialEventType>().Select(Fort),
            new("MiniWonder_SmugglersCamp", 6, 0.62f, WonderArt.SmugglersCamp),
            new("MiniWonder_Monastery", 6, 0.62f, WonderArt.Abbey),
            new("MiniWonder_Temple", 6, 0.68f, WonderArt.Temple),
            new("map_landmark_1", 0, 0.62f, LandmarkArt.Sherwood),
            new("map_landmark_2", 0, 0.62f, LandmarkArt.Camelot),
            new("map_landmark_3", 0, 0.62f, LandmarkArt.Excalibur),
            new("map_landmark_4", 0, 0.62f, LandmarkArt.Stonehenge),
            .. ForestArt.Kinds.Select((draw, i) => new Picture($"map_forest_{i + 1}", 0, 0.62f, draw)),
        ];

    private static Picture Castle(string name, Style style) =>
        new(name, 6, style.Grow(0.37f, 0.43f), iso => CastleArt.Castle(iso, style));

    private static Picture Fort(SpecialEventType season) =>
        new(SpecialEventHandler.GetMapFortSprite(season), 5, 0.47f, iso => SiteArt.Fort(iso, season));
}
