namespace tovo.Tutorial;

/// <summary>A bobbing arrow that is a child of what it points at, and goes with it. It takes the adviser along.</summary>
public sealed class GuideArrow : PassingArrow
{
    private const int Sparkles = 6;

    /// <summary>From the target's edge to the arrow's middle, and how far its picture goes from there.</summary>
    private const float Distance = 50;
    private const float Reach = 60;

    /// <summary>How far it bobs to the target and back: little, as the window may end there.</summary>
    private const int BobAhead = 18;
    private const int BobBack = 6;

    private static readonly (Align Edge, Vector2 Way, float Angle)[] Sides =
    [
        (Align.Top, new(0, 1), 0),
        (Align.Right, new(1, 0), -90),
        (Align.Left, new(-1, 0), 90),
        (Align.Bottom, new(0, -1), 180),
    ];

    private Node _particles = null!;

    public void ToggleParticles(bool visible) => _particles.SetActive(visible);

    public override void DestroyMe() => Node.Destroy();

    /// <summary>Points from above, or else from the side where it hides the least of texts and pictures.</summary>
    public void KeepOffContent(Node target)
    {
        var content = target
            .GetInParents<Canvas>()!
            .Node.GetAllInChildren<Graphic>()
            .Where(graphic => graphic is Label { Text.Length: > 0 } or Image { Sprite.Border.IsEmpty: true })
            .Where(graphic => !graphic.Node.IsWithin(Node))
            .Select(graphic => graphic.Widget.ScreenRect)
            .ToList();
        var place = target.Widget.ScreenRect;
        var side = Sides.MinBy(side =>
        {
            var middle = place.Center + side.Way * (place.Size / 2 + new Vector2(Distance));
            var arrow = new Rect(middle.X - Reach, middle.Y - Reach, 2 * Reach, 2 * Reach);
            var hidden = content.Sum(item => Area(item.Intersect(arrow)));
            return hidden + Area(arrow) - Area(arrow.Intersect(Screen.Rect));
        });
        this.Anchor(side.Edge)
            .Pivot(Align.Center)
            .Offset(side.Way.X * Distance, side.Way.Y * Distance)
            .Rotate(side.Angle);

        static float Area(Rect rect) => rect.IsEmpty ? 0 : rect.Width * rect.Height;
    }

    /// <summary>Points at a round button from its corner, where it lies on none of those around it, nor on its count.</summary>
    public void StandAtCorner(bool hasCount) =>
        this.Anchor(Align.TopRight, hasCount ? 36 : -14, hasCount ? 30 : -14)
            .Pivot(Align.Center)
            .Rotate(-35)
            // The chat's strip begins beside it.
            .SortAt(SortingOrder.Hud + 1);

    /// <summary>Points from above at a place on the screen, without touching it, whatever the arrow hangs on.</summary>
    public void StandOver(Rect place) =>
        this.Pivot(Align.Center).Node.Widget.MoveToScreen(new Vector2(place.Center.X, place.Top + Distance + BobAhead));

    /// <summary>The listener goes with this arrow, so it never meets a later one.</summary>
    public void EndOnClick(Button? button)
    {
        if (button != null)
            WhileEnabled(() => button.Clicking += DestroyMe, () => button.Clicking -= DestroyMe);
    }

    protected override Node Build() =>
        Ui.Stack(
                _particles = Ui.Stack([.. Enumerable.Range(0, Sparkles).Select(_ => Sparkle())]).Named("Particles"),
                Theme.Icon("guide_arrow", 120).Offset(0, -BobAhead).Node.Add(new TweenOnY(BobBack, 0.45f))
            )
            .Size(120)
            .IgnoresInput();

    protected override void OnUpdate()
    {
        for (var i = 0; i < Sparkles; i++)
        {
            var age = (float)((Clock.Time * 0.8 + i * 0.37) % 1);
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / Sparkles);
            var reach = 44 + 50 * age;
            var sparkle = _particles.Children[i];
            sparkle.Widget.Offset = new Vector2(cos, sin) * reach;
            sparkle.Require<Panel>().Alpha = MathF.Sin(age * MathF.PI);
        }
    }

    protected override void OnDisabled()
    {
        Node.Destroy();
        AdvisorNotification.Instance?.Hide();
    }

    private static Node Sparkle() =>
        Theme.Icon("fx_sparkle", 44).Tint(Palette.BrightGold).Anchor(Align.Center).Opacity(0);
}
