/*
 * Keeps the table of townsmen, each pairing an item id and a name with colours and with two
 * delegates that paint his hat and his tool. The table is built once, and an entry sets only those
 * init properties in which it differs from the defaults. The painting methods are recipes on a
 * Pen, where later shapes cover earlier ones, so the order of their calls matters. Helm also takes
 * colours, so entries bind them in a lambda.
 */
namespace tovo.City.Art;

/// <summary>One kind of townsman: his item id, his colours and what he carries.</summary>
internal sealed record Outfit(int ItemId, string Name, Color Coat, Color Sleeves, Action<Pen> Hat, Action<Pen> Tool)
{
    public const string Skullcap = "M-.25 .06C-.28 .4 .28 .4 .25 .06Q0 -.01 -.25 .06Z";

    public static readonly Outfit[] All =
    [
        new(255, "builder", Hues.Clay, Hues.Cream, WorkCap, Mallet)
        {
            Speed = 2.4f,
            Actions = [Common.State.IDLE, Common.State.WALK, Common.State.ATTACK],
        },
        new(200, "militiaman", Hues.Red, Hues.Cream, pen => pen.Shape(Skullcap, Hues.Beam, 0.04f), Spear)
        {
            Shield = Hues.Sawn,
        },
        new(201, "pikeman", Hues.Blue, Hues.Steel, KettleHat, Halberd),
        new(202, "swordsman", Hues.Steel, Hues.Iron, pen => Helm(pen, Hues.Steel, Hues.Blue), Sword)
        {
            Shield = Hues.Blue,
        },
        new(203, "royal_guard", Hues.Gold, Hues.Red, pen => Helm(pen, Hues.Gold, Hues.Red), Halberd)
        {
            Shield = Hues.Red,
            Cape = Hues.Red,
        },
        new(EditorItems.SwordMan, "SwordMan", Hues.Red, Hues.Steel, KettleHat, Sword)
        {
            Shield = Hues.Gold,
            BuildTime = 10,
        },
        new(EditorItems.Archer, "Archer", Hues.Green, Hues.Sawn, Hood, Bow) { BuildTime = 15 },
        new(EditorItems.TowerTop, "TowerTop", Hues.Green, Hues.Sawn, Hood, Bow)
        {
            Speed = 0,
            Actions = [Common.State.IDLE],
        },
    ];

    /// <summary>
    /// The builder raises this to 2.4. TowerTop sets 0 and lists only IDLE among its actions, so
    /// the two settings agree and should be changed together.
    /// </summary>
    public float Speed { get; init; } = 1.4f;
    /// <summary>
    /// An entry that sets this replaces the default list and does not add to it, which is why the
    /// builder names IDLE and WALK again beside ATTACK.
    /// </summary>
    public Common.State[] Actions { get; init; } = [Common.State.IDLE, Common.State.WALK];

    /// <summary>Seconds, for those whom the offline editor's barracks train.</summary>
    public float BuildTime { get; init; }
    /// <summary>
    /// Stays null where an entry gives no colour, as for the pikeman and the archer.
    /// </summary>
    public Color? Shield { get; init; }
    public Color? Cape { get; init; }
    public Color Skin { get; init; } = Color.Hex(0xF5C79A);

    /// <summary>For a tool that is levelled and thrust instead of swung: how far it tips forward, in radians.</summary>
    public float? Aim { get; init; }

    private static void WorkCap(Pen pen) =>
        pen.Oval(0, 0.12f, 0.33f, 0.1f, Hues.Straw, 0.04f)
            .Shape("M-.2 .14C-.2 .42 .2 .42 .2 .14Q0 .07 -.2 .14Z", Hues.Lamp);

    public static void KettleHat(Pen pen) =>
        pen.Oval(0, 0.11f, 0.32f, 0.09f, Hues.Steel.Lit(-0.2f), 0.04f)
            .Shape("M-.2 .13Q-.2 .33 0 .4Q.2 .33 .2 .13Q0 .06 -.2 .13Z", Hues.Steel);

    /// <summary>
    /// The plume goes first so that the metal hides its foot: the plume is centred at 0.4, and the
    /// curve of the helmet tops out near 0.295.
    /// </summary>
    public static void Helm(Pen pen, Color metal, Color plume) =>
        pen.Oval(0, 0.4f, 0.09f, 0.16f, plume, 0.04f)
            .Shape("M-.26 -.14C-.36 .44 .36 .44 .26 -.14L.19 -.1V.07H-.19V-.1Z", metal, 0.04f)
            .Oval(-0.09f, 0.19f, 0.06f, 0.04f, Color.White, 0);

    public static void Hood(Pen pen) =>
        pen.Shape("M.1 .25L.38 .5L.2 .16Z", Hues.Red)
            .Shape("M-.28 .04Q-.2 .34 0 .44Q.2 .34 .28 .04Q0 .12 -.28 .04Z", Hues.Fir, 0.04f);

    /// <summary>
    /// The string is laid first and the wood over it, whose tips at -0.42 and 0.62 reach just past
    /// the ends of the string.
    /// </summary>
    public static void Bow(Pen pen) =>
        pen.Line(new(-0.2f, -0.4f), new(-0.2f, 0.6f), Hues.Cream)
            .Shape("M-.2 -.42Q.3 .1 -.2 .62Q.14 .1 -.2 -.42Z", Hues.Wood);

    private static void Mallet(Pen pen) =>
        pen.Rod(new(0, -0.08f), new(0, 0.45f), Hues.Sawn, 0.045f).Rect(-0.17f, 0.36f, 0.34f, 0.2f, Hues.Steel, 0.04f);

    public static void Spear(Pen pen) =>
        pen.Rod(new(0, -0.35f), new(0, 0.85f), Hues.Wood, 0.03f).Shape("M0 .78L.07 .9L0 1.12L-.07 .9Z", Hues.Snow);

    /// <summary>
    /// The blade comes before the shaft, so the shaft covers the inner edge of the blade at x = 0.
    /// </summary>
    public static void Halberd(Pen pen)
    {
        pen.Shape("M0 .66L.18 .56Q.26 .72 .18 .88L0 .78Z", Hues.Snow);
        Spear(pen);
    }

    public static void Sword(Pen pen) =>
        pen.Shape("M-.05 .08V.6L0 .72L.05 .6V.08Z", Hues.Snow)
            .Rod(new(-0.1f, 0.08f), new(0.1f, 0.08f), Hues.Gold, 0.03f);
}
