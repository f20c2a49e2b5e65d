/*
 * Takes pieces one at a time through Add, spreads them over the pale, dark and joint paths, and
 * paints all three in Draw. Each Detach hands its path over and leaves the builder empty, so
 * pieces added after a Draw start a new batch. Dispose frees the builders and comes last.
 */
using SkiaSharp;

namespace tovo.City.Art;

/// <summary>Gathers a surface's stones, boards or tiles into three paths, which are far quicker to draw than each alone.</summary>
internal sealed class Courses(Material material, Random dice) : IDisposable
{
    private readonly SKPathBuilder _pale = new();
    private readonly SKPathBuilder _dark = new();
    private readonly SKPathBuilder _joints = new();

    /// <summary>Adds one piece by its corners, anticlockwise from the bottom left.</summary>
    public void Add(Vector2 a, Vector2 b, Vector2 c, Vector2 d)
    {
        if (material.Pattern == Pattern.Thatch)
        {
            // Moves the lower edge up or down by at most 14% of the piece's height, the same at
            // both corners.
            var ragged = (a - d) * dice.Range(-0.14f, 0.14f);
            (a, b) = (a + ragged, b + ragged);
        }
        (
            dice.Next(5) switch
            {
                0 => _pale,
                1 => _dark,
                _ => null,
            }
        )?.AddPolygon(a, b, c, d);
        switch (material.Pattern)
        {
            case Pattern.Tiles:
                // The sides stop 30% up, and the flat middle half of the foot gives a rounded end.
                var lift = (d - a) * 0.3f;
                _joints.AddLine(a + lift, Vector2.Lerp(a, b, 0.25f), Vector2.Lerp(a, b, 0.75f), b + lift);
                break;
            case Pattern.Thatch:
                _joints.AddLine(Vector2.Lerp(a, d, dice.Range(0, 0.5f)), a, b);
                break;
            default:
                // Left and lower edges only, since the neighbours' edges close the other two
                // sides.
                _joints.AddLine(d, a, b);
                break;
        }
    }

    public void Draw(Pen pen)
    {
        var depth = material.Pattern is Pattern.Logs or Pattern.Planks ? 0.55f : 0.36f;
        pen.Draw(_pale.Detach(), Hues.Cream.WithAlpha(0.2f), 0);
        pen.Draw(_dark.Detach(), material.Color.Lit(-0.6f).WithAlpha(0.17f), 0);
        pen.Hatch(_joints.Detach(), material.Color.Darker(0.62f).WithAlpha(depth));
    }

    public void Dispose()
    {
        _pale.Dispose();
        _dark.Dispose();
        _joints.Dispose();
    }
}
