/*
 * Lights one rectangle of the screen and blocks the rest: Light lays the hole over the rectangle,
 * has the blockers surround it and lets the shade dim around it, while a null place turns on a lid
 * that blocks input instead. Build must have run before Light, since it creates the nodes that
 * Light uses. Beneath drops the panel's blocking for the length of one hit test.
 */
using SkiaSharp;

namespace tovo.Tutorial;

/// <summary>Keeps the pointer from the game while a flow runs, but for one lit place. The modals lie above it.</summary>
public sealed class Spotlight : View
{
    private Blockers _blockers = null!;
    private Node _hole = null!;
    private Node _lid = null!;
    private Shade _shade = null!;

    /// <summary>The open place, in screen pixels.</summary>
    public Rect? Lit { get; private set; }

    /// <summary>Lets every press through.</summary>
    public bool IsLifted
    {
        get => !Node.GetOrAdd<Panel>().BlocksInput;
        set => Node.GetOrAdd<Panel>().BlocksInput = !value;
    }

    /// <summary>Null closes it.</summary>
    public void Light(Rect? place)
    {
        Lit = place;
        _lid.SetActive(place == null);
        _shade.IsOn = place != null;
        // On closing, the hole keeps its last size and place, so the dimming fades out where it
        // was lit.
        if (place is not { } rect)
            return;
        _hole.Size(rect.Width, rect.Height).Widget.MoveToScreen(rect.Center);
        _blockers.Surround(_hole);
    }

    /// <summary>What a finger would touch if this were not in the way.</summary>
    public Node? Beneath(Vector2 point)
    {
        (var wasLifted, IsLifted) = (IsLifted, true);
        var hit = HitTest.At(point);
        // The former value goes back, not simply false, so a spotlight that was lifted already
        // stays lifted.
        IsLifted = wasLifted;
        return hit;
    }

    protected override Node Build() =>
        Ui.Stack(
            _hole = (_shade = Node.With<Shade>()).Anchor(Align.Center).Size(1),
            _blockers = Node.With<Blockers>(),
            _lid = new Node("Lid").BlocksInput()
        );

    /// <summary>Dims all round its box.</summary>
    private sealed class Shade : Graphic
    {
        private const float Margin = 14;
        private const float Corner = 34;
        private const float FadeSeconds = 0.25f;

        private readonly SKPaint _dim = new();
        private readonly SKPaint _rim = new()
        {
            IsAntialias = true,
            IsStroke = true,
            StrokeWidth = 6,
        };
        private float _strength;

        public bool IsOn { get; set; }

        public override void Draw(SKCanvas canvas, SKRect box, Brush brush)
        {
            if (_strength <= 0)
                return;
            using var opening = new SKRoundRect(SKRect.Inflate(box, Margin, Margin), Corner);
            _dim.Color = new SKColor(20, 14, 8, (byte)(95 * _strength));
            // At full strength the alpha swings between 145 and 255 (200 ± 55), which just fits a
            // byte.
            _rim.Color = new SKColor(255, 214, 102, (byte)((200 + 55 * Math.Sin(Clock.Time * 5)) * _strength));
            // The clip keeps the dimming out of the opening. It is undone before the rim is drawn,
            // or the rim's inner half would be cut away.
            canvas.Save();
            canvas.ClipRoundRect(opening, SKClipOperation.Difference);
            canvas.DrawRect(SKRect.Inflate(box, Screen.Width, Screen.Height), _dim);
            canvas.Restore();
            canvas.DrawRoundRect(opening, _rim);
        }

        /// <summary>
        /// A full fade takes 0.25 s: a frame of 0.05 s moves the strength by 0.2.
        /// </summary>
        protected override void OnUpdate() =>
            _strength = Math.Clamp(_strength + (IsOn ? 1 : -1) * Clock.DeltaTime / FadeSeconds, 0, 1);
    }
}
