using System.Runtime.InteropServices;
using SkiaSharp;

namespace Zund.Engine;

/// <summary>
/// Draws what one camera sees. Each patch goes to Skia with its own projective matrix, which gives perspective-correct
/// textures and clipping at the eye on both the GL and the CPU canvas.
/// </summary>
internal sealed class WorldPainter
{
    private static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear);
    private static readonly SKRect UnitSquare = new(0, 0, 1, 1);

    private readonly List<SortKey> _sorted = [];
    private readonly Dictionary<(Sprite, float), SKShader> _patterns = [];
    private readonly SKPaint _paint = new();
    private SKCanvas _canvas = null!;
    private SKMatrix _screenToPixels;
    private Matrix4x4 _worldToScreen;
    private float _near;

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
        if (camera.Background is { } background)
            canvas.DrawColor((SKColor)background, SKBlendMode.SrcOver);

        Sort(camera);
        foreach (var entry in _sorted)
            entry.Graphic.Draw(this);
        _sorted.Clear();
        canvas.SetMatrix(_screenToPixels);
    }

    public Layer BeginLayer() => new(_canvas, _canvas.SaveLayer());

    public void Draw(in Patch patch, Sprite? sprite, Rect uv, Color color, SKBlendMode blend = SKBlendMode.SrcOver)
    {
        if (color.A <= 0 || !Place(patch, out var pixels))
            return;
        if (sprite == null)
        {
            (_paint.Shader, _paint.Color, _paint.BlendMode, _paint.ColorFilter) = (null, color, blend, null);
            _canvas.DrawRect(UnitSquare, _paint);
            return;
        }
        var scale = pixels / (sprite.Size * Vector2.Abs(uv.Size));
        if (sprite.NearestRegion(Math.Max(scale.X, scale.Y)) is not { } region)
            return;
        if (uv.X < -0.001f || uv.Y < -0.001f || uv.Right > 1.001f || uv.Top > 1.001f)
            DrawRepeating(sprite, region, uv, color, blend);
        else
            Sprite.Stamp(_canvas, region.Image, Part(region.Source, uv), UnitSquare, PaintFor(color, blend, null));
    }

    public void Draw(in Patch patch, PixelTexture texture, Rect uv, Color color)
    {
        if (!Place(patch, out _))
            return;
        var source = Part(SKRect.Create(texture.Width, texture.Height), uv);
        Sprite.Stamp(_canvas, texture.Image, source, UnitSquare, PaintFor(color, SKBlendMode.SrcOver, null));
    }

    private static SKRect Part(SKRect whole, Rect uv) =>
        SKRect.Create(
            whole.Left + uv.X * whole.Width,
            whole.Bottom - uv.Top * whole.Height,
            uv.Width * whole.Width,
            uv.Height * whole.Height
        );

    private SKPaint PaintFor(Color color, SKBlendMode blend, SKShader? pattern)
    {
        var tinted = SpritePaints.For(color, grey: false);
        if (pattern == null && blend == SKBlendMode.SrcOver)
            return tinted;
        (_paint.Shader, _paint.Color, _paint.BlendMode, _paint.ColorFilter) = (
            pattern,
            tinted.Color,
            blend,
            tinted.ColorFilter
        );
        return _paint;
    }

    private void DrawRepeating(Sprite sprite, SpriteRegion region, Rect uv, Color color, SKBlendMode blend)
    {
        var (image, source) = region;
        if (!_patterns.TryGetValue((sprite, source.Width), out var pattern))
        {
            using var tile = image.Subset(SKRectI.Round(source));
            _patterns[(sprite, source.Width)] = pattern = tile.ToShader(
                SKShaderTileMode.Repeat,
                SKShaderTileMode.Repeat,
                Smooth
            );
        }
        var area = Part(SKRect.Create(source.Size), uv);
        _canvas.Scale(1 / area.Width, 1 / area.Height);
        _canvas.Translate(-area.Left, -area.Top);

        // On GL, a rectangle that reaches far beyond the window can come out with its pattern smeared.
        if (_canvas.TotalMatrix is { Persp0: 0, Persp1: 0 })
            area.Intersect(_canvas.LocalClipBounds);
        DrawTrace.Note(_canvas, area);
        _canvas.DrawRect(area, PaintFor(color, blend, pattern));
    }

    /// <summary>Maps the unit square, y down, onto the patch and measures its sides. False when it is out of sight.</summary>
    private bool Place(in Patch patch, out Vector2 pixels)
    {
        var origin = Vector4.Transform(new Vector4(patch.Corner + patch.Up, 1), _worldToScreen);
        var across = Vector4.Transform(new Vector4(patch.Across, 0), _worldToScreen);
        var down = Vector4.Transform(new Vector4(-patch.Up, 0), _worldToScreen);
        pixels = default;
        if (
            (Outside(origin) & Outside(origin + across) & Outside(origin + down) & Outside(origin + across + down)) != 0
        )
            return false;

        var distance = Math.Max((origin + (across + down) / 2).W, _near);
        var pixelsPerUnit = Math.Abs(_screenToPixels.ScaleY) / distance;
        pixels = new Vector2(float.Hypot(across.X, across.Y), float.Hypot(down.X, down.Y)) * pixelsPerUnit;
        _canvas.SetMatrix(_screenToPixels);
        _canvas.Concat(
            new SKMatrix(across.X, down.X, origin.X, across.Y, down.Y, origin.Y, across.W, down.W, origin.W)
        );
        return true;
    }

    // One bit for each side of the view that the point lies beyond.
    private int Outside(Vector4 point) =>
        (point.X < 0 ? 1 : 0)
        | (point.X > Screen.Width * point.W ? 2 : 0)
        | (point.Y < 0 ? 4 : 0)
        | (point.Y > Screen.Height * point.W ? 8 : 0)
        | (point.W < _near ? 16 : 0);

    private void Sort(Camera camera)
    {
        var forward = camera.Node.Forward;
        foreach (var graphic in WorldGraphic.Active)
            if (camera.Sees(graphic.Node))
                _sorted.Add(new SortKey(graphic, Vector3.Dot((graphic.SortBy ?? graphic.Node).Position, forward)));
        CollectionsMarshal.AsSpan(_sorted).Sort();
    }

    /// <summary>An off-screen layer, merged into the picture when disposed.</summary>
    public readonly struct Layer(SKCanvas canvas, int state) : IDisposable
    {
        public void Dispose() => canvas.RestoreToCount(state);
    }

    private readonly struct SortKey(WorldGraphic graphic, float distance) : IComparable<SortKey>
    {
        private readonly (int Layer, int Order, float Nearness, long Serial) _key = (
            graphic.SortingLayer,
            graphic.Order,
            -distance,
            graphic.Serial
        );

        public WorldGraphic Graphic => graphic;

        public int CompareTo(SortKey other) => _key.CompareTo(other._key);
    }
}
