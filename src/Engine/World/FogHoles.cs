using SkiaSharp;

namespace Zund.Engine;

/// <summary>A small picture of the screen on which the masks are gathered: hundreds of them overlap, and all are soft.</summary>
internal sealed class FogHoles
{
    private const float Scale = 1 / 8f;

    private static readonly SKImageInfo Info = new((int)(Screen.Width * Scale), (int)(Screen.Height * Scale));

    private static readonly SKRuntimeEffect Veil = SKRuntimeEffect.CreateShader(
        """
        uniform shader picture;
        uniform shader holes;

        half4 main(float2 at) {
            half4 cloud = picture.eval(at);
            half depth = 1 - holes.eval(at).a;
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
    private SKSurface? _surface;
    private bool _isOnGl;

    /// <summary>An empty canvas that takes screen units.</summary>
    public SKCanvas Begin(GRRecordingContext? graphics)
    {
        if (_surface == null || _isOnGl != (graphics != null))
        {
            _surface?.Dispose();
            _surface = graphics == null ? SKSurface.Create(Info) : SKSurface.Create(graphics, budgeted: true, Info);
            _isOnGl = graphics != null;
        }
        _surface.Canvas.Clear();
        _surface.Canvas.SetMatrix(SKMatrix.CreateScale(Scale, Scale));
        return _surface.Canvas;
    }

    /// <summary>A picture with the holes cut out of it.</summary>
    public SKShader CutFrom(SKShader picture, SKMatrix screenToPicture)
    {
        using var image = _surface!.Snapshot();
        using var holes = image.ToShader(
            SKShaderTileMode.Clamp,
            SKShaderTileMode.Clamp,
            new SKSamplingOptions(SKFilterMode.Linear),
            screenToPicture.PreConcat(SKMatrix.CreateScale(1 / Scale, 1 / Scale))
        );
        (_children["picture"], _children["holes"]) = (picture, holes);
        return Veil.ToShader(_uniforms, _children);
    }
}
