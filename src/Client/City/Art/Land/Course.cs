using SkiaSharp;

namespace tovo.City.Art;

/// <summary>A winding band on the ground, such as a river or a road.</summary>
internal sealed class Course
{
    private const float Step = 1.2f;

    private readonly List<Vector2> _middle = [];
    private readonly List<float> _halves = [];

    /// <param name="bends">Where it passes, with half its width there.</param>
    /// <param name="unrest">How much its edges sway, as a share of its width.</param>
    public Course(IReadOnlyList<(Vector2 At, float Half)> bends, float unrest)
    {
        for (var i = 0; i < bends.Count - 1; i++)
        {
            var (from, to) = (bends[i], bends[i + 1]);
            var (before, after) = (bends[Math.Max(i - 1, 0)].At, bends[Math.Min(i + 2, bends.Count - 1)].At);
            var steps = Math.Max(1, (int)(Vector2.Distance(from.At, to.At) / Step));
            for (var step = i == 0 ? 0 : 1; step <= steps; step++)
            {
                var share = (float)step / steps;
                _middle.Add(Between(before, from.At, to.At, after, share));
                _halves.Add(float.Lerp(from.Half, to.Half, share * share * (3 - 2 * share)));
            }
        }
        for (var i = 0; i < _halves.Count; i++)
            _halves[i] *= 1 + unrest * (MathF.Sin(i * 0.83f) * 0.6f + MathF.Sin(i * 0.37f + 2) * 0.7f);
    }

    public IReadOnlyList<Vector2> Middle => _middle;

    public float HalfAt(int index) => _halves[index];

    /// <summary>Across the way, at a point of the middle.</summary>
    public Vector2 Across(int index)
    {
        var way = Vector2.Normalize(_middle[Math.Min(index + 1, _middle.Count - 1)] - _middle[Math.Max(index - 1, 0)]);
        return new(-way.Y, way.X);
    }

    /// <summary>From the nearest edge to a point: negative inside.</summary>
    public float DistanceTo(Vector2 point)
    {
        var least = float.MaxValue;
        for (var i = 0; i < _middle.Count; i++)
            least = Math.Min(least, Vector2.Distance(point, _middle[i]) - _halves[i]);
        return least;
    }

    /// <param name="share">Of the width, which is then narrower or wider all along.</param>
    /// <param name="more">Added to either side.</param>
    public SKPath Outline(float share = 1, float more = 0)
    {
        var edge = new Vector2[_middle.Count * 2];
        for (var i = 0; i < _middle.Count; i++)
        {
            var side = Across(i) * (_halves[i] * share + more);
            (edge[i], edge[^(i + 1)]) = (_middle[i] + side, _middle[i] - side);
        }
        return Shapes.Polygon(edge);
    }

    /// <summary>A line that runs along it.</summary>
    /// <param name="share">From -1 to 1 across it.</param>
    public SKPath Line(float share)
    {
        using var path = new SKPathBuilder();
        path.AddLine([.. _middle.Select((at, i) => at + Across(i) * _halves[i] * share)]);
        return path.Detach();
    }

    private static Vector2 Between(Vector2 before, Vector2 from, Vector2 to, Vector2 after, float share) =>
        0.5f
        * (
            2 * from
            + (to - before) * share
            + (2 * before - 5 * from + 4 * to - after) * share * share
            + (3 * from - before - 3 * to + after) * share * share * share
        );
}
