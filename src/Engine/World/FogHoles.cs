using SkiaSharp;

namespace Zund.Engine;

/// <summary>A small picture of the screen on which the masks are gathered: hundreds of them overlap, and all are soft.</summary>
internal sealed class FogHoles
{
    private const float Scale = 1 / 8f;

    /// <summary>The side of the squares in which fog is looked for.</summary>
    private const int Block = 15;

    /// <summary>
    /// Fog thinner than this would not change a pixel by more than a level or two. The holes of a cleared map leave up to 6
    /// between them, and all of it would be painted.
    /// </summary>
    private const byte Faintest = 8;

    private static readonly SKRuntimeEffect Veil = SKRuntimeEffect.CreateShader(
        """
        uniform shader picture;
        uniform shader holes;

        half4 main(float2 at) {
            half4 cloud = picture.eval(at);
            half depth = holes.eval(at).a;
            half billow = saturate((cloud.r - 0.72) * 3.8) - 0.6;
            half cover = smoothstep(0.38, 0.62, depth + billow * 2.4 * depth * (1 - depth));
            half4 shadow = half4(0.1, 0.16, 0.24, 1) * 0.45 * depth;
            return mix(shadow, cloud, cover);
        }
        """,
        out _
    );

    private readonly SKRuntimeEffectUniforms _uniforms = new(Veil);
    private readonly SKRuntimeEffectChildren _children = new(Veil);
    private readonly List<(SKRect Area, bool IsWhole)> _parts = [];
    private byte[] _depths = [];
    private int _width;
    private int _height;

    public void Clear()
    {
        (_width, _height) = ((int)MathF.Ceiling(Screen.Width * Scale), (int)MathF.Ceiling(Screen.Height * Scale));
        if (_depths.Length != _width * _height)
            _depths = new byte[_width * _height];
        Array.Fill(_depths, byte.MaxValue);
    }

    public void Cut(in ProjectedPatch patch, AlphaMap shape)
    {
        var toHoles = patch.Then(SKMatrix.CreateScale(Scale, Scale));
        DrawTrace.Note(toHoles, SKRect.Create(1, 1));
        if (!toHoles.TryInvert(out var back))
            return;
        var (bounds, size) = (patch.OnScreen(), new Vector3(shape.Width, shape.Height, 1));
        var (left, right) = ((int)(bounds.X * Scale), Math.Min(_width, (int)(bounds.Right * Scale) + 1));
        var across = new Vector3(back.ScaleX, back.SkewY, back.Persp0) * size;
        var up = new Vector3(back.SkewX, back.ScaleY, back.Persp1) * size;
        var start = new Vector3(back.TransX, back.TransY, back.Persp2) * size + across * (left + 0.5f) + up / 2;
        for (var y = (int)(bounds.Y * Scale); y < Math.Min(_height, bounds.Top * Scale) && left < right; y++)
        {
            var row = _depths.AsSpan(y * _width + left, right - left);
            if (row.IndexOfAnyInRange(Faintest, byte.MaxValue) is >= 0 and var first)
                shape.CutFrom(
                    row[first..(row.LastIndexOfAnyInRange(Faintest, byte.MaxValue) + 1)],
                    start + up * y + across * first,
                    across
                );
        }
    }

    /// <summary>Rectangles in screen units, outside which the holes have left nothing.</summary>
    public List<(SKRect Area, bool IsWhole)> PartsLeft()
    {
        _parts.Clear();
        for (var y = 0; y < _height; y += Block)
        for (var x = 0; x < _width; x += Block)
        {
            var (isSeen, isWhole) = Look(x, y);
            if (!isSeen)
                continue;
            var part = SKRect.Create(x / Scale, y / Scale, Block / Scale, Block / Scale);
            if (
                _parts is [.., var (last, wasWhole)]
                && (last.Top, last.Right, wasWhole) == (part.Top, part.Left, isWhole)
            )
                _parts[^1] = (last with { Right = part.Right }, isWhole);
            else
                _parts.Add((part, isWhole));
        }
        return _parts;
    }

    /// <summary>A picture with the holes cut out of it.</summary>
    public SKShader CutFrom(SKShader picture, SKMatrix screenToPicture)
    {
        using var image = SKImage.FromPixelCopy(new SKImageInfo(_width, _height, SKColorType.Alpha8), _depths);
        using var holes = image.ToShader(
            SKShaderTileMode.Clamp,
            SKShaderTileMode.Clamp,
            new SKSamplingOptions(SKFilterMode.Linear),
            screenToPicture.PreConcat(SKMatrix.CreateScale(1 / Scale, 1 / Scale))
        );
        (_children["picture"], _children["holes"]) = (picture, holes);
        return Veil.ToShader(_uniforms, _children);
    }

    // With the pixels round the block, which are blended into its edge.
    private (bool IsSeen, bool IsWhole) Look(int left, int bottom)
    {
        var (from, to) = (Math.Max(0, left - 1), Math.Min(_width, left + Block + 1));
        var (isSeen, isWhole) = (false, true);
        for (var y = Math.Max(0, bottom - 1); y < Math.Min(_height, bottom + Block + 1); y++)
        {
            var row = _depths.AsSpan(y * _width + from, to - from);
            isSeen = isSeen || row.ContainsAnyInRange(Faintest, byte.MaxValue);
            isWhole = isWhole && !row.ContainsAnyExcept(byte.MaxValue);
        }
        return (isSeen, isWhole);
    }
}
