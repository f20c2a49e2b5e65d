/*
 * Checks that a tap on the map selects whatever is drawn in front at that point. WhatShows works
 * out what is drawn by rendering the live map again and again with different objects hidden and
 * comparing pixels. Selects then puts the same point to the map's collision check and compares the
 * two answers. Both read the current camera, so a set of points is valid until the view moves, and
 * WhatShows shows again what it hid before it returns.
 */
using SkiaSharp;
using tovo.UserInput;
using Zund.LocalServer;
using Zund.LocalServer.Bonuses;
using Zund.LocalServer.Map;

namespace Zund.Client.Tests.Map;

public sealed class MapPickingScenarios
{
    /// <summary>
    /// Distance between sample points. A 1080 by 1920 screen gives 23 columns and 42 rows, 966
    /// points before any are dropped.
    /// </summary>
    private const int Step = 45;

    /// <summary>Nearer than this to an outline, either side will do.</summary>
    private const int Rim = 9;

    /// <summary>
    /// Stands for fog as a whole, so that its graphics form a single subject. It is recognised by
    /// reference.
    /// </summary>
    private static readonly object Clouds = "clouds";

    private static MapController Map => MapController.Instance;

    [Scenarios]
    [InlineData(1080, 1920)]
    [InlineData(1600, 900)]
    public void AClickSelectsWhatShowsInFront(int width, int height)
    {
        using var game = Play.From(Saves.Midgame).Resize(width, height);
        // Puts a march on the map, without which the check for a seen MarchCacheResource below
        // could not pass.
        game.Order(March.Type.Gather, game.Nearest(SiteKind.Field), infantry: 2000);
        List<(Vector2 Point, object What)> seen = [];
        foreach (var zoom in (float[])[62, 85, 114])
        {
            game.LookAtTile(game.Home, zoom).Wait(1);
            var here = WhatShows();
            // Must run before the next zoom, since the points belong to the present camera
            // position.
            Assert.DoesNotContain(here, place => !Selects(place.Point, place.What));
            seen.AddRange(here);
        }
        Assert.Contains(seen, place => place.What is MarchCacheResource);
        // Guards against an empty pass: with no points sampled, the loop above would find no
        // mismatch.
        Assert.InRange(seen.Count, 100, 1000);
        Assert.Equal(Screen.IsWide, seen.Exists(place => place.What == Clouds));
    }

    [Scenario]
    public void TheGlassOfAPeaceShieldSelectsItsCastle()
    {
        using var game = Play.From(Saves.Midgame).OpenMap();
        game.Lord("Aldric").With(lord => lord.StartBoost(BoostKind.PeaceShield, TimeSpan.FromHours(1)));
        var castle = game.CastleOf("Aldric");
        // Aims beside the castle's ground point, so the tap has to meet the shield's glass and
        // still lead to the castle.
        var glass = game.LookAtTile(castle).MapTile(castle).Ground + new Vector3(0.5f, 0, 2.1f);
        game.TapAt(Map.MapCamera.WorldToScreen(glass).AsVector2()).ShouldShow("TileMessage");
    }

    /// <summary>
    /// A point that hits nothing counts as a failure, for fog too. Fog has no record to compare, so
    /// there the hit must lead to a tile that is not visible.
    /// </summary>
    private static bool Selects(Vector2 point, object what) =>
        Map.CheckForKingdomCollision(point) is { } hit
        && (what == Clouds ? hit.Get<WorldTile>() is { IsVisible: false } : what.Equals(Subject(hit)));

    /// <summary>
    /// What is seen at points all over the map. Half of everything is hidden at a time, which changes the picture only
    /// where something of that half is in front; and a black ground shows where nothing stands.
    /// </summary>
    private static List<(Vector2 Point, object What)> WhatShows()
    {
        var graphics = Map.Node.Parent!.GetAllInChildren<WorldGraphic>().ToList();
        var ground = graphics.FindAll(graphic => graphic.SortingLayer is MapLayers.Trees or <= MapLayers.Decals);
        // A subject's place in this list is its identity: index i becomes number i + 1, and 0 is
        // left free for "nothing". Masks, ribbons, particles and graphics without a subject are
        // never hidden, so they look the same in all pictures.
        var subjects = graphics
            .Except(ground)
            .Where(graphic => graphic is not (FogMask or Ribbon or Particles))
            .GroupBy(graphic => graphic is Fog ? Clouds : Subject(graphic.Node))
            .Where(subject => subject.Key != null)
            .ToList();
        var whole = Picture();
        ground.ForEach(graphic => graphic.Color = Color.Black);
        var dark = Picture();
        // The ground must be white again before the next pictures, or they would differ from the
        // first one wherever ground shows.
        ground.ForEach(graphic => graphic.Color = Color.White);
        List<(SKBitmap Unset, SKBitmap Set)> halves = [];
        // Takes two pictures for each binary digit of the subject numbers, so their count grows
        // with the logarithm of the subjects: five subjects need bits 1, 2 and 4, which makes six
        // pictures.
        for (var bit = 1; bit <= subjects.Count; bit *= 2)
            halves.Add((Without(bit, 0), Without(bit, bit)));

        List<(Vector2, object)> seen = [];
        for (var x = Step; x < Screen.Width; x += Step)
        for (var y = Step; y < Screen.Height; y += Step)
            if (HitTest.At(new(x, y))?.Get<UserInputManager>() != null && InsideOf(new(x, y)) is > 0 and var number)
                seen.Add((new(x, y), subjects[number - 1].Key!));
        return seen;

        // Hides the subjects whose number has the bit set (value equals bit) or clear (value is
        // 0), then shows them again for the next picture. With bit 2 and value 2, numbers 2, 3, 6
        // and 7 vanish.
        SKBitmap Without(int bit, int value)
        {
            var hidden = subjects.Where((_, i) => ((i + 1) & bit) == value).SelectMany(subject => subject).ToList();
            hidden.ForEach(graphic => graphic.Enabled = false);
            var picture = Picture();
            hidden.ForEach(graphic => graphic.Enabled = true);
            return picture;
        }

        // Gives the number at the point if the four corners around it agree, otherwise 0, which
        // drops points near an outline from the sample.
        int InsideOf(Vector2 point)
        {
            var number = At(point);
            Vector2[] corners = [new(-Rim), new(-Rim, Rim), new(Rim, -Rim), new(Rim)];
            return Array.TrueForAll(corners, corner => At(point + corner) == number) ? number : 0;
        }

        // 0 on open ground.
        int At(Vector2 point)
        {
            if (Differ(whole, dark, point, 90))
                return 0;
            var number = 0;
            for (var i = 0; i < halves.Count; i++)
            {
                // Hiding the half that holds the front subject changes the pixel, hiding the other
                // half does not. Subject 5 (binary 101) therefore differs in the Set pictures of
                // bits 1 and 4 and the Unset picture of bit 2, giving 1 + 4. If both or neither
                // differ, the point is undecided.
                var isSet = Differ(whole, halves[i].Set, point, 12);
                if (isSet == Differ(whole, halves[i].Unset, point, 12))
                    return 0;
                number |= isSet ? 1 << i : 0;
            }
            // Three digits can spell up to 7 even with five subjects, so a misread number is
            // discarded before it is used as an index.
            return number <= subjects.Count ? number : 0;
        }
    }

    /// <summary>
    /// Finds the record a node belongs to, trying march, monster and tile in that order, or null if
    /// there is none. Drawn graphics and hit nodes both go through here, which makes them
    /// comparable.
    /// </summary>
    private static object? Subject(Node node) =>
        node.GetInParents<March>()?.CacheResource
        ?? (object?)node.GetInParents<MapMonster>()?.CacheResource
        ?? node.GetInParents<WorldTile>()?.CacheResource;

    private static SKBitmap Picture()
    {
        using var image = Renderer.Snapshot(360);
        return SKBitmap.FromImage(image);
    }

    private static bool Differ(SKBitmap one, SKBitmap other, Vector2 point, int least)
    {
        // Screen heights count from the bottom and bitmap rows from the top, so Y is flipped
        // before scaling: a point a quarter of the way up is read three quarters of the way down.
        var at = point with { Y = Screen.Height - point.Y } / Screen.Size * new Vector2(one.Width, one.Height);
        var (a, b) = (one.GetPixel((int)at.X, (int)at.Y), other.GetPixel((int)at.X, (int)at.Y));
        // The three channel differences are summed, from 0 to 765, and compared with the caller's
        // threshold; alpha is ignored.
        return Math.Abs(a.Red - b.Red) + Math.Abs(a.Green - b.Green) + Math.Abs(a.Blue - b.Blue) >= least;
    }
}
