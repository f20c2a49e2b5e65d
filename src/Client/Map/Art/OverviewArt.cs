using SkiaSharp;
using tovo.City.Art;

namespace tovo.Map.Art;

/// <summary>The overview shows the land and what stands on it as the close view does, only from higher up.</summary>
internal sealed class OverviewArt : ISpriteSource
{
    private const float Side = 128;
    private const float LandSide = 512;
    private const float StandSide = 62;

    /// <summary>To a side of the land's picture, which repeats.</summary>
    private const int Stands = 5;

    public void Register()
    {
        Shrink("world-player-base", "wm_hq5");
        Shrink("world-mini-wonder", "MiniWonder_Temple");
        Shrink("misc-world-map-village", "Village");
        Sprites.Compose("misc-world-map-village-visited", "misc-world-map-village", "mark_check");
        Sprites.Add(new Sprite("overview_land", new(LandSide), Land) { IsKept = true });
    }

    private static void Shrink(string name, string picture) =>
        Sprites.Paint(name, Side, canvas => Sprites.Get(picture)!.Paint(canvas, SKRect.Create(Side, Side)));

    private static void Land(SKCanvas canvas)
    {
        var (dice, grass) = (new Random(3), Sprites.Get("map_grass")!);
        const float half = LandSide / 2;
        for (var quarter = 0; quarter < 4; quarter++)
            grass.Paint(canvas, SKRect.Create(quarter % 2 * half, quarter / 2 * half, half, half));
        const float step = LandSide / Stands;
        for (var row = 0; row < Stands; row++)
        for (var column = 0; column < Stands; column++)
        {
            var (x, y) = (dice.Range(0, step - StandSide), dice.Range(0, step - StandSide));
            var wood = Sprites.Get($"map_forest_{dice.Next(ForestArt.Kinds.Length) + 1}")!;
            if (dice.Next(4) > 0)
                wood.Paint(canvas, SKRect.Create(column * step + x, row * step + y, StandSide, StandSide));
        }
    }
}
