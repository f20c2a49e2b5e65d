using System.Runtime.InteropServices;
using SkiaSharp;

namespace Zund.Engine;

/// <summary>
/// Draws what one camera sees. Each patch goes to Skia with its own projective matrix, which gives perspective-correct
/// textures. A sprawling one is cut down to the view first: neither the GL nor the CPU canvas can be trusted with
/// corners that lie far off the screen or behind the eye.
/// </summary>
internal sealed class WorldPainter
{
    /// <summary>The ground is a few large pictures, which the driver can be painting while the many small ones are listed.</summary>
    private const int GraphicsOfGround = 3;
    private const int GraphicsPerSubmission = 300;

    private static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear);
    private static readonly SKRect UnitSquare = new(0, 0, 1, 1);

    private readonly List<SortKey> _sorted = [];
    private readonly SKPaint _paint = new();
    private readonly SKPathBuilder _outline = new();
    private readonly FogHoles _holes = new();
    private bool _hasHoles;
    private SKCanvas _canvas = null!;
    private SKMatrix _screenToPixels;
    private Matrix4x4 _worldToScreen;
    private float _near;
    private bool _isGl;

    /// <summary>The camera's axes, for pictures that face it.</summary>
    public Vector3 Right { get; private set; }
    public Vector3 Up { get; private set; }

    /// <summary>The canvas must take screen units, origin bottom left.</summary>
    public void Paint(Camera camera, SKCanvas canvas)
    {
        (_canvas, _screenToPixels) = (canvas, canvas.TotalMatrix);
        (_worldToScreen, _near, Right, Up) = (
            camera.WorldToScreenMatrix,
            camera.Near,
            camera.Node.Right,
            camera.Node.Up
        );
        _isGl = canvas.Context != null;
        if (camera.Background is { } background)
            canvas.DrawColor((SKColor)background, SKBlendMode.SrcOver);

        Sort(camera);
        for (var i = 0; i < _sorted.Count; i++)
        {
            _hasHoles = false;
            _sorted[i].Graphic.Draw(this);
            if (_isGl && (i % GraphicsPerSubmission == GraphicsOfGround || i == _sorted.Count - 1))
                Renderer.Submit?.Invoke();
        }
        _sorted.Clear();
        canvas.SetMatrix(_screenToPixels);
    }

    /// <summary>Lets <see cref="CutHole"/> cut into the present graphic. False where nothing would be seen of that.</summary>
    public bool BeginHoles()
    {
        _holes.Clear();
        return _hasHoles = _canvas is not SKNoDrawCanvas;
    }

    public void CutHole(in Patch patch, AlphaMap shape)
    {
        if (ProjectedPatch.Of(patch, _worldToScreen) is var seen && !seen.IsOutOfSight(_near))
            _holes.Cut(seen, shape);
    }

    /// <summary>False if the picture has yet to be painted.</summary>
    /// <param name="canWait">Whether to leave that to a later frame.</param>
    public bool Draw(in Patch patch, Sprite? sprite, Rect uv, Color color, bool canWait = false)
    {
        if (color.A <= 0 || !Place(patch, uv, out var placed))
            return true;
        if (sprite == null)
        {
            (_paint.Shader, _paint.Color, _paint.ColorFilter) = (null, color, null);
            Fill(placed, UnitSquare, _paint);
            return true;
        }
        var scale = placed.Pixels / (sprite.Size * Vector2.Abs(uv.Size));
        if (sprite.NearestRaster(Math.Max(scale.X, scale.Y), canWait) is not { } raster)
            return false;
        if (uv.X < -0.001f || uv.Y < -0.001f || uv.Right > 1.001f || uv.Top > 1.001f)
            DrawRepeating(placed, raster, color);
        else
            DrawOnce(placed, raster.Region, color);
        return true;
    }

    public void Draw(Widget root) => Renderer.Draw(_canvas, root);

    private static SKRect Part(SKRect whole, Rect uv) =>
        SKRect.Create(
            whole.Left + uv.X * whole.Width,
            whole.Bottom - uv.Top * whole.Height,
            uv.Width * whole.Width,
            uv.Height * whole.Height
        );

    private SKPaint PaintFor(Color color, SKShader? pattern)
    {
        var tinted = SpritePaints.For(color, grey: false);
        if (pattern == null)
            return tinted;
        (_paint.Shader, _paint.Color, _paint.ColorFilter) = (pattern, tinted.Color, tinted.ColorFilter);
        return _paint;
    }

    private void DrawOnce(in Placed placed, SpriteRegion region, Color color)
    {
        var source = Part(region.Source, placed.Uv);
        if (placed.Outline == null && !_hasHoles)
        {
            Sprite.Stamp(_canvas, region.Image, source, UnitSquare, PaintFor(color, null));
            return;
        }
        using var picture = region.Image.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, Smooth);
        Fill(placed, source, PaintFor(color, picture));
    }

    private void DrawRepeating(in Placed placed, SpriteRaster raster, Color color)
    {
        // Whole copies make no difference to the picture, and cost precision.
        var uv = placed.Uv with
        {
            X = placed.Uv.X % 1,
            Y = placed.Uv.Y % 1,
        };
        Fill(placed, Part(SKRect.Create(raster.Region.Source.Size), uv), PaintFor(color, raster.Pattern));
    }

    /// <summary>Covers the patch with an area of the paint's shader.</summary>
    private void Fill(in Placed placed, SKRect area, SKPaint paint)
    {
        _canvas.Scale(1 / area.Width, 1 / area.Height);
        _canvas.Translate(-area.Left, -area.Top);
        if (_hasHoles)
            FillRoundHoles(placed, area, paint);
        else
        {
            if (paint.Shader != null)
                DrawTrace.Note(_canvas, area);
            Cover(placed, area, paint);
        }
        paint.Shader = null;
    }

    private void Cover(in Placed placed, SKRect area, SKPaint paint)
    {
        if (placed.Outline is { } corners)
            FillOutline(corners, area, paint);
        else
            _canvas.DrawRect(area, paint);
    }

    // Fog is dear to paint, and most of the screen has none.
    private void FillRoundHoles(in Placed placed, SKRect area, SKPaint paint)
    {
        var (matrix, parts) = (_canvas.TotalMatrix, _holes.PartsLeft());
        if (parts.Count == 0)
            return;
        using var plain = paint.Shader == null ? SKShader.CreateColor(paint.Color.WithAlpha(255)) : null;
        var picture = plain ?? paint.Shader!;
        using var cut = _holes.CutFrom(picture, matrix.Invert().PreConcat(_screenToPixels));
        foreach (var (part, isWhole) in parts)
        {
            paint.Shader = isWhole ? picture : cut;
            _canvas.Save();
            _canvas.SetMatrix(_screenToPixels);
            _canvas.ClipRect(part);
            DrawTrace.Note(_canvas, part);
            _canvas.SetMatrix(matrix);
            Cover(placed, area, paint);
            _canvas.Restore();
        }
    }

    // Kept apart, so that only a cut patch pays for the lambda's allocation.
    private void FillOutline(Vector2[] corners, SKRect area, SKPaint paint)
    {
        _outline.AddPoly([
            .. corners.Select(at => new SKPoint(area.Left + at.X * area.Width, area.Top + at.Y * area.Height)),
        ]);
        using var outline = _outline.Detach();
        _canvas.DrawPath(outline, paint);
    }

    /// <summary>Maps the canvas's unit square, y down, onto what is to be drawn of the patch. False when nothing is.</summary>
    private bool Place(in Patch patch, Rect uv, out Placed placed)
    {
        var seen = ProjectedPatch.Of(patch, _worldToScreen);
        placed = default;
        if (seen.IsOutOfSight(_near))
            return false;
        if (!seen.Sprawls(_near))
            placed = new Placed(uv, PixelsOf(seen, seen.At(new Vector2(0.5f)).W), Outline: null);
        else if (!TryCut(ref seen, uv, out placed))
            return false;
        _canvas.SetMatrix((_isGl ? seen.SafeToClip(_near) : seen).Then(_screenToPixels));
        return true;
    }

    private bool TryCut(ref ProjectedPatch seen, Rect uv, out Placed placed)
    {
        var corners = seen.Cut(_near, stackalloc Vector2[ProjectedPatch.MostCorners]);
        var (low, high, nearest, farthest) = (Vector2.One, Vector2.Zero, float.MaxValue, 0f);
        foreach (var corner in corners)
        {
            (low, high) = (Vector2.Min(low, corner), Vector2.Max(high, corner));
            (nearest, farthest) = (Math.Min(nearest, seen.At(corner).W), Math.Max(farthest, seen.At(corner).W));
        }
        var part = new Rect(low.X, low.Y, high.X - low.X, high.Y - low.Y);
        placed = default;
        if (part.IsEmpty)
            return false;

        // The harmonic mean is the distance of what lies halfway between the two on the screen.
        var pixels = PixelsOf(seen, 2 / (1 / nearest + 1 / farthest));
        seen = seen.Part(part);
        foreach (ref var corner in corners)
            corner = (corner - low) / part.Size;
        var shown = new Rect(
            uv.X + part.X * uv.Width,
            uv.Top - part.Top * uv.Height,
            part.Width * uv.Width,
            part.Height * uv.Height
        );
        placed = new Placed(shown, pixels, seen.IsInPerspective ? corners.ToArray() : null);
        return true;
    }

    private Vector2 PixelsOf(in ProjectedPatch seen, float distance) =>
        seen.SidesAt(Math.Max(distance, _near)) * Math.Abs(_screenToPixels.ScaleY);

    private void Sort(Camera camera)
    {
        var forward = camera.Node.Forward;
        _sorted.Clear(); // a picture that failed has left some behind
        foreach (var graphic in WorldGraphic.Active)
            if (graphic.IsSeen && camera.Sees(graphic.Node))
                _sorted.Add(new SortKey(graphic, forward));
        CollectionsMarshal.AsSpan(_sorted).Sort();
    }

    /// <param name="Uv">The part of the picture that the unit square shows.</param>
    /// <param name="Pixels">The lengths of the whole patch's sides.</param>
    /// <param name="Outline">The corners to draw within, where the unit square would be too much.</param>
    private readonly record struct Placed(Rect Uv, Vector2 Pixels, Vector2[]? Outline);
}
