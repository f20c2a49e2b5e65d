using SkiaSharp;

namespace Zund.Engine;

/// <summary>A sprite tinted by its colour, or a box of plain colour. With no sprite it draws nothing.</summary>
public class Image : Graphic
{
    private const float ShinePeriod = 2.6f;
    private const float ShineDuration = 0.7f;

    private double _shineStart = double.NegativeInfinity;

    private static readonly SKPaint ShinePaint = new()
    {
        BlendMode = SKBlendMode.SrcATop,
        Shader = SKShader.CreateLinearGradient(
            new SKPoint(-1, -0.4f),
            new SKPoint(1, 0.4f),
            [Color.White.WithAlpha(0), Color.White.WithAlpha(0.6f), Color.White.WithAlpha(0)],
            SKShaderTileMode.Clamp
        ),
    };

    private Sprite? _sprite;
    private string _spriteName = "";
    private SKPath? _wedge;
    private (SKRect, float, FillDirection) _wedgeFor;

    public Sprite? Sprite
    {
        get => _sprite;
        set
        {
            _spriteName = value?.Name ?? "";
            ChangeLayout(ref _sprite, value);
        }
    }

    public string? SpriteName
    {
        get => _spriteName;
        set => SetSprite(null, value);
    }

    /// <summary>Fills the box with the colour when there is no sprite.</summary>
    public bool IsSolid { get; set; }
    public float CornerRadius { get; set; }
    public ImageMode Mode
    {
        get;
        set => ChangeLayout(ref field, value);
    }

    /// <summary>Scales a sliced sprite's borders, or the tiles.</summary>
    public float DetailScale { get; set; } = 1;
    public bool Grey { get; set; }

    /// <summary>Takes the sprite's place while it is grey, so that all that is switched off looks alike.</summary>
    public Sprite? GreySprite { get; set; }

    /// <summary>A glint sweeps across now and then.</summary>
    public bool Shines { get; set; }

    public void ShineOnce() => _shineStart = Clock.Time;

    /// <summary>The part that shows, from 0 to 1.</summary>
    public float FillAmount
    {
        get;
        set => field = float.IsNaN(value) ? 0 : Math.Clamp(value, 0, 1);
    } = 1;
    public FillDirection FillDirection { get; set; }

    /// <summary>Whether nothing behind its box shows through.</summary>
    internal bool IsOpaque =>
        Enabled && Alpha >= 1 && FillAmount >= 1 && !IsPicture && (Sprite?.IsOpaque ?? (IsSolid && CornerRadius == 0));

    /// <summary>Whether it is a frame or a plain colour, and nothing shows through the middle.</summary>
    internal bool IsSolidWithin =>
        Alpha >= 1 && (Sprite is { } frame ? frame is { IsSolidWithin: true, Border.IsEmpty: false } : IsSolid);

    private bool IsPicture => Sprite is { Border.IsEmpty: true } && Mode == ImageMode.Fit;

    public void SetSprite(string? atlas, string? name)
    {
        Sprite = Sprites.Get(atlas, name);
        _spriteName = name ?? "";
    }

    // Only a picture asks for room, and not when it is told to fill: frames take the size of what they frame.
    public override float NaturalWidth() =>
        !IsPicture || Widget.FillsWidth ? 0
        : Widget.FixedHeight is { } height ? (height - Widget.Padding.Vertical) * Sprite!.Size.X / Sprite.Size.Y
        : Sprite!.Size.X;

    public override float HeightFor(float width)
    {
        if (!IsPicture || Widget.FillsHeight)
            return 0;
        var drawnWidth = Widget.FixedWidth != null || Widget.FillsWidth ? width : Math.Min(width, Sprite!.Size.X);
        return drawnWidth * Sprite!.Size.Y / Sprite.Size.X;
    }

    public override void Draw(SKCanvas canvas, SKRect box, Brush brush)
    {
        if (FillAmount <= 0 || (Sprite == null && !IsSolid))
            return;
        if (IsPicture)
            box = Sprite!.Fit(box);
        var state = canvas.Save();
        if (FillAmount < 1)
            box = CutToFill(canvas, box);
        var shine = (float)((Shines ? Clock.Time % ShinePeriod : Clock.Time - _shineStart) / ShineDuration);
        if (shine < 1)
            canvas.SaveLayer(box, null);
        Paint(canvas, box, brush with { Grey = brush.Grey || Grey });
        if (shine < 1)
            DrawShine(canvas, box, shine);
        canvas.RestoreToCount(state);
    }

    internal override bool Covers(Vector2 point)
    {
        if (!base.Covers(point) || !IsPicture)
            return (Sprite != null || IsSolid) && base.Covers(point);
        var drawn = Sprite!.Fit(Renderer.ToSkia(Box));
        var uv = new Vector2((point.X - drawn.Left) / drawn.Width, (point.Y + drawn.Bottom) / drawn.Height);
        return Quad.WholePicture.Contains(uv) && Sprite.IsSolidAt(uv);
    }

    /// <summary>Draws a part of the box again, for a frame or a plain colour.</summary>
    internal void DrawPart(SKCanvas canvas, SKRect box, SKRect part, Brush brush)
    {
        if (Sprite == null)
            canvas.DrawRect(part, Solid(Color, brush));
        else
            Sprite.DrawSliced(canvas, box, brush.Lit(Color).WithAlpha(brush.Alpha), brush.Grey, DetailScale, part);
    }

    private static void DrawShine(SKCanvas canvas, SKRect box, float progress)
    {
        var reach = box.Height * 0.6f;
        canvas.Translate(float.Lerp(box.Left - reach, box.Right + reach, progress), box.MidY);
        canvas.Scale(box.Height * 0.3f);
        canvas.DrawPaint(ShinePaint);
    }

    private void Paint(SKCanvas canvas, SKRect box, Brush brush)
    {
        var sprite = brush.Grey && GreySprite != null ? GreySprite : Sprite;
        var tint = brush.Lit(Color).WithAlpha(Alpha * brush.Alpha);
        if (sprite == null)
            canvas.DrawRoundRect(box, CornerRadius, CornerRadius, Solid(Color, brush));
        else if (Mode == ImageMode.Crop)
        {
            canvas.ClipRect(box);
            sprite.Draw(canvas, box.AspectFill(new SKSize(sprite.Size.X, sprite.Size.Y)), tint, brush.Grey);
        }
        else
            sprite.DrawSliced(canvas, box, tint, brush.Grey, DetailScale);
    }

    // A bar that can stretch is drawn shorter, so that it keeps its rounded end; anything else is cut off.
    private SKRect CutToFill(SKCanvas canvas, SKRect box)
    {
        if (FillDirection is FillDirection.Clockwise or FillDirection.Anticlockwise)
        {
            ClipToWedge(canvas, box);
            return box;
        }
        var (width, height) = (box.Width * FillAmount, box.Height * FillAmount);
        var part = FillDirection switch
        {
            FillDirection.Rightwards => box with { Right = box.Left + width },
            FillDirection.Leftwards => box with { Left = box.Right - width },
            FillDirection.Upwards => box with { Top = box.Bottom - height },
            _ => box with { Bottom = box.Top + height },
        };
        if (Sprite is not { Border.IsEmpty: true })
            return part;
        canvas.ClipRect(part);
        return box;
    }

    // Skia cuts with up to eight straight edges as it paints. For any other shape, also a wedge beyond half a turn, it
    // uploads a mask in each frame, and the driver then waits until all that came before is painted.
    private void ClipToWedge(SKCanvas canvas, SKRect box)
    {
        var (cutsRest, part) = (FillAmount > 0.5f, (box, FillAmount, FillDirection));
        if (_wedge == null || _wedgeFor != part)
        {
            _wedge?.Dispose();
            _wedge = cutsRest ? Wedge(box, FillAmount, 1) : Wedge(box, 0, FillAmount);
            _wedgeFor = part;
        }
        canvas.ClipPath(_wedge, cutsRest ? SKClipOperation.Difference : SKClipOperation.Intersect, antialias: true);
    }

    /// <summary>Covers all of the box between two shares of a turn.</summary>
    private SKPath Wedge(SKRect box, float from, float to)
    {
        var turn = FillDirection == FillDirection.Clockwise ? MathF.Tau : -MathF.Tau;
        using var builder = new SKPathBuilder();
        builder.AddPoly([new SKPoint(box.MidX, box.MidY), At(from), At((from + to) / 2), At(to)]);
        return builder.Detach();

        SKPoint At(float share)
        {
            var (sin, cos) = MathF.SinCos(share * turn);
            var radius = box.Width + box.Height;
            return new SKPoint(box.MidX + sin * radius, box.MidY - cos * radius);
        }
    }
}
