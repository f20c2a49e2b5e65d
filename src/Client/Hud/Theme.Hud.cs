namespace tovo.UI;

public static partial class Theme
{
    /// <summary>Fills the part of the screen that nothing covers.</summary>
    public static Node InSafeArea(this Node node) => node.Add<SetCanvasBounds>().Node;

    /// <summary>Draws the lines of a <see cref="HudPlate"/> together.</summary>
    public const float HudLineGap = -8;

    /// <summary>Under a button of the HUD: what it is, over what is to say of it.</summary>
    public static Node HudPlate(string term, Node news) =>
        Pill(Ui.Column(HudLineGap, HudLine(Strong(term)), news)).Pad(14, 2).MaxWidth(160);

    public static Label HudLine(Label label) => label.FontSize(28).OneLine().Shrink(0.7f).Centered();

    /// <summary>A plate that says how long the thing lasts.</summary>
    public static Node HudTimer(string term, out Label timer) => HudPlate(term, (timer = HudLine(Body())).Node);

    /// <summary>Gives it one place in an upright window and another in a wide one; a resize switches between them.</summary>
    public static T Arranged<T>(this T target, Action<T> upright, Action<T> wide)
        where T : IHasNode =>
        target.Do(it => it.Node.Add(new Arrangement(() => (Zund.Engine.Screen.IsWide ? wide : upright)(target))));

    /// <summary>A round button for the sides of the HUD, named after its term, or else its icon.</summary>
    public static FooterButton HudButton(
        string icon,
        string? term,
        Action onClick,
        Tone tone = Tone.Plain,
        float size = 120
    )
    {
        var face = Ui.Stack(Icon(icon, size * 0.72f).Anchor(Align.Center, 0, size * 0.03f))
            .Background(Toned("button_round", tone))
            .Size(size);
        return HudButton(face, term, onClick, isBacked: true).Named(term ?? icon);
    }

    public static FooterButton HudButton(Node face, string? term, Action onClick, bool isBacked = false) =>
        new Node(term ?? "Button").Add(new FooterButton(face, term, isBacked)).Do(button => button.Init(onClick));
}
