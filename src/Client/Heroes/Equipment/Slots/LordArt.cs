/*
 * Registers three families of sprites, figure, hands and portrait, each painted from the look of
 * the avatar whose number ends the sprite's name. The figure is the avatar's enlarged head joined
 * to the shared "lord_body" sprite. Hands are a picture of their own, in the figure's coordinates,
 * so that HeroFigure can lay them over the weapon. The portrait repaints the figure and crops it.
 */
using SkiaSharp;

namespace tovo.Heroes;

/// <summary>
/// The lord of each of the players' portraits, who has its head: "lord_figure_102", his hands, which close over what he
/// holds, and his own portrait. Without a number it is anyone's lord.
/// </summary>
internal sealed class LordArt : ISpriteSource
{
    /// <summary>A unit of the avatars in those of the figure.</summary>
    private const float HeadScale = 2.5f;
    private const float PortraitSide = 260;

    private const string LeftHand = "M114 494L76 478Q56 504 60 528Q66 550 92 550Q114 548 118 526Q130 512 114 494Z";
    private const string RightHand =
        "M406 494L444 478Q464 504 460 528Q454 550 428 550Q406 548 402 526Q390 512 406 494Z";
    private const string Fingers =
        "M82 516L62 512M84 530L64 528M114 518Q100 520 96 508M438 516L458 512M436 530L456 528M406 518Q420 520 424 508";

    public static readonly Vector2 FigureSize = new(480, 920);

    /// <summary>
    /// Where the avatar's origin falls on the figure: its point (40, 40) lands at (200, 149) after
    /// scaling by 2.5.
    /// </summary>
    private static readonly Vector2 HeadCorner = new(100, 49);
    /// <summary>
    /// The portrait shows the figure from x 130 to 390 and y 90 to 350, which ends above the hands.
    /// </summary>
    private static readonly Vector2 PortraitCorner = new(130, 90);

    /// <summary>The lord's portrait for a player's avatar.</summary>
    public static string PortraitOf(uint avatar) => $"lord_portrait_{avatar}";

    public void Register()
    {
        AddFamily("figure", FigureSize, PaintFigure);
        AddFamily("hands", FigureSize, PaintHands);
        AddFamily("portrait", new Vector2(PortraitSide), PaintPortrait);
        Sprites.Alias("lord_portrait", "lord_portrait_101");
    }

    /// <summary>
    /// The digits at the end choose the look, so "lord_hands_102" is painted for avatar 102. They
    /// are parsed when the sprite is painted and must fit a uint.
    /// </summary>
    private static void AddFamily(string part, Vector2 size, Action<SKCanvas, AvatarLook> paint) =>
        Sprites.Family(
            $@"lord_{part}_(\d+)",
            match => new Sprite(
                match.Value,
                size,
                canvas => paint(canvas, AvatarArt.LookOf(uint.Parse(match.Groups[1].Value)))
            ),
            $"lord_{part}_102",
            $"lord_{part}_201"
        );

    private static void PaintFigure(SKCanvas canvas, AvatarLook look)
    {
        canvas.Save();
        canvas.Translate(HeadCorner.X, HeadCorner.Y);
        canvas.Scale(HeadScale);
        // The avatar's own headgear is left out, as it would show together with the helmet layer.
        new AvatarPainter(canvas, look with { Hat = AvatarLook.Headgear.None }, 0.7f).PaintHead(PaintBody);
        canvas.Restore();

        // Called from within PaintHead, where the head's shift and scale apply. It undoes them in
        // reverse order, scale first, so that the body is drawn in figure coordinates.
        void PaintBody()
        {
            canvas.Save();
            canvas.Scale(1 / HeadScale);
            canvas.Translate(-HeadCorner.X, -HeadCorner.Y);
            Sprites.Get("lord_body")?.Paint(canvas);
            canvas.Restore();
        }
    }

    private static void PaintHands(SKCanvas canvas, AvatarLook look)
    {
        var painter = new AvatarPainter(canvas, look);
        painter.Shape(LeftHand, look.Skin, 4);
        painter.Shape(RightHand, look.Skin, 4);
        painter.Stroke(Fingers, AvatarPainter.Ink, 3);
    }

    private static void PaintPortrait(SKCanvas canvas, AvatarLook look)
    {
        canvas.Save();
        // Clipped before clearing, so that neither the background nor the much larger figure
        // spills out of the square.
        canvas.ClipRect(new SKRect(0, 0, PortraitSide, PortraitSide));
        canvas.Clear(new SKColor(0xFFC4E6F4));
        canvas.Translate(-PortraitCorner.X, -PortraitCorner.Y);
        PaintFigure(canvas, look);
        // Drawn while the shift still holds, because the coat uses the figure's coordinates.
        Sprites.Get("lord_coat")?.Paint(canvas);
        canvas.Restore();
    }
}
