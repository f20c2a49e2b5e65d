/*
 * Holds ready-made outfits for people, riders and rebels, in arrays indexed by tier from 0, which
 * TroopSheets and Beasts read. Wearing makes the plain outfit, Armoured and Ogre build on it, and
 * "with" changes single traits. Hats and tools are drawing actions that Figure receives inside the
 * Outfit, so nothing is painted here until a figure is drawn. Within them the order of shapes
 * matters, as later ones cover earlier ones.
 */
using tovo.City.Art;

namespace tovo.Map.Art;

/// <summary>What the figures on the map wear and carry, by tier, in the colours of the troops' portraits.</summary>
internal static class Uniforms
{
    /// <summary>
    /// The Aim of those who point their weapon at the foe: pikes, lances, crossbows and muskets.
    /// Longbows and the flag carrier take 0, and the rest keep the Outfit's own value.
    /// </summary>
    private const float Levelled = 1.45f;

    /// <summary>
    /// Also colours the saddlecloths of the horses and the siege engines, so all troops of a tier
    /// match.
    /// </summary>
    public static readonly Color[] Livery = [Hues.Green, Hues.Blue, Hues.Red, Hues.Purple];

    /// <summary>
    /// Each array needs an entry for each tier, because TroopSheets indexes it with all of
    /// TroopTier's values.
    /// </summary>
    public static readonly Outfit[] Infantry =
    [
        Wearing(Hues.Green, Hues.Cream, LeatherCap, Axe) with
        {
            Shield = Hues.Wood,
        },
        Wearing(Hues.Blue, Hues.Steel, Outfit.KettleHat, Pike) with
        {
            Aim = Levelled,
        },
        Armoured(Hues.Steel, Hues.Red, Outfit.Sword),
        Armoured(Hues.Gold, Hues.Purple, pen => Outfit.Halberd(pen.At(0, -0.28f))),
    ];

    public static readonly Outfit[] Ranged =
    [
        Wearing(Hues.Green, Hues.Sawn, Outfit.Hood, Longbow) with
        {
            Aim = 0,
        },
        Wearing(Hues.Blue, Hues.Cream, pen => Cowl(pen, Hues.Blue), Longbow) with
        {
            Aim = 0,
            Cape = Hues.Blue,
        },
        Wearing(Hues.Red, Hues.Steel, Outfit.KettleHat, Crossbow) with
        {
            Aim = Levelled,
        },
        Wearing(Hues.Purple, Hues.Gold, PlumedHat, Musket) with
        {
            Aim = Levelled,
            Cape = Hues.Purple,
        },
    ];

    /// <summary>
    /// Armoured adds a cape in the livery, so the second rider has to take it off again with null;
    /// he keeps the shield.
    /// </summary>
    public static readonly Outfit[] Riders =
    [
        Wearing(Hues.Green, Hues.Cream, LeatherCap, Outfit.Sword),
        Armoured(Hues.Steel, Hues.Blue, pen => Lance(pen, Hues.Blue)) with
        {
            Aim = Levelled,
            Cape = null,
        },
        Armoured(Hues.Steel, Hues.Red, pen => Lance(pen, Hues.Red)) with
        {
            Aim = Levelled,
        },
        Armoured(Hues.Gold, Hues.Purple, Outfit.Sword),
    ];

    /// <summary>
    /// The first two are goblins, the last two ogres. Where the skin's colour is also passed as the
    /// sleeves', the arms look bare.
    /// </summary>
    public static readonly Outfit[] Rebels =
    [
        Wearing(Hues.Soil, GoblinSkin, Bandana, Club) with
        {
            Skin = GoblinSkin,
        },
        Wearing(Hues.Iron, Hues.Soil, pen => Cowl(pen, Hues.Gloom.Lit(0.2f)), Axe) with
        {
            Skin = GoblinSkin,
            Cape = Hues.Soil,
        },
        Ogre(Color.Hex(0x9DB860), Hues.Soil, Hues.Granite, Club),
        Ogre(Color.Hex(0x86B84C), Hues.Iron, Hues.Slate.Lit(0.15f), StuddedClub) with
        {
            Shield = Hues.Slate,
            Cape = Hues.Red.Lit(-0.3f),
        },
    ];

    /// <summary>His flag is a picture of its own.</summary>
    public static readonly Outfit FlagCarrier = Wearing(Hues.Cream, Hues.Gold, Beret, _ => { }) with { Aim = 0 };

    /// <summary>
    /// Computed on each call, so the static arrays above can use it; a static field placed here
    /// would still be unset when they are filled.
    /// </summary>
    private static Color GoblinSkin => Color.Hex(0x9BC45E);

    private static Outfit Wearing(Color coat, Color sleeves, Action<Pen> hat, Action<Pen> tool) =>
        new(0, "", coat, sleeves, hat, tool);

    /// <summary>
    /// The livery colours the sleeves, the helm's trim, the shield and the cape. Callers who want
    /// less undo it afterwards.
    /// </summary>
    private static Outfit Armoured(Color metal, Color livery, Action<Pen> tool) =>
        Wearing(metal, livery, pen => Outfit.Helm(pen, metal, livery), tool) with
        {
            Shield = livery,
            Cape = livery,
        };

    private static Outfit Ogre(Color skin, Color coat, Color metal, Action<Pen> tool) =>
        Wearing(coat, skin, pen => Horns(pen, metal), tool) with
        {
            Skin = skin,
        };

    private static void LeatherCap(Pen pen) => pen.Shape(Outfit.Skullcap, Hues.Soil, 0.04f);

    /// <summary>
    /// The knot's tails come first, so that the cap hides where they begin.
    /// </summary>
    private static void Bandana(Pen pen) =>
        pen.Shape("M-.2 .12L-.42 .16L-.34 .02L-.4 -.1Z", Hues.Red).Shape(Outfit.Skullcap, Hues.Red, 0.04f);

    /// <summary>
    /// The path runs over the outside of the hood and back along a smaller arch, which leaves the
    /// face open below 0.12.
    /// </summary>
    private static void Cowl(Pen pen, Color cloth) =>
        pen.Shape("M-.27 -.18Q-.36 .26 0 .42Q.36 .26 .27 -.18L.19 -.1Q.2 .1 0 .12Q-.2 .1 -.19 -.1Z", cloth, 0.04f);

    /// <summary>
    /// Both horns are one path, mirrored about the middle. The cap is drawn over their roots.
    /// </summary>
    private static void Horns(Pen pen, Color metal) =>
        pen.Shape("M-.2 .1Q-.46 .14 -.38 .46Q-.32 .28 -.14 .26ZM.2 .1Q.46 .14 .38 .46Q.32 .28 .14 .26Z", Hues.Cream)
            .Shape(Outfit.Skullcap, metal, 0.04f);

    /// <summary>
    /// Brim, then crown, then plume: each overlaps the one before.
    /// </summary>
    private static void PlumedHat(Pen pen) =>
        pen.Oval(0, 0.13f, 0.36f, 0.1f, Hues.Purple.Lit(-0.2f), 0.04f)
            .Shape("M-.19 .15Q-.2 .38 0 .38Q.2 .38 .19 .15Q0 .08 -.19 .15Z", Hues.Purple)
            .Shape("M-.05 .26Q-.1 .54 -.42 .4Q-.26 .22 -.05 .26Z", Hues.Snow);

    private static void Beret(Pen pen) =>
        pen.Shape("M0 .24Q-.1 .54 -.36 .46Q-.22 .24 0 .24Z", Hues.Snow).Oval(0, 0.19f, 0.28f, 0.12f, Hues.Red, 0.04f);

    /// <summary>
    /// Tools are drawn upright with the hand at the origin. The shaft reaches 0.1 below it, and the
    /// blade points to +x.
    /// </summary>
    private static void Axe(Pen pen) =>
        pen.Rod(new(0, -0.1f), new(0, 0.55f), Hues.Wood, 0.04f)
            .Shape("M0 .4L.22 .28Q.32 .46 .22 .64L0 .54Z", Hues.Steel);

    private static void Club(Pen pen) => pen.Shape("M-.035 -.08L-.11 .5Q0 .68 .11 .5L.035 -.08Z", Hues.Wood, 0.04f);

    private static void StuddedClub(Pen pen) =>
        pen.Shape("M-.04 -.08L-.14 .54Q0 .76 .14 .54L.04 -.08Z", Hues.Beam, 0.04f)
            .Disc(-0.05f, 0.5f, 0.04f, Hues.Steel, 0.02f)
            .Disc(0.06f, 0.42f, 0.04f, Hues.Steel, 0.02f)
            .Disc(0, 0.3f, 0.035f, Hues.Steel, 0.02f);

    /// <summary>
    /// The kit's spear at 0.9 of its size, gripped higher up the shaft because the drawing is moved
    /// down by 0.3.
    /// </summary>
    private static void Pike(Pen pen) => Outfit.Spear(pen.At(0, -0.3f, 0.9f));

    private static void Longbow(Pen pen) => Outfit.Bow(pen.At(0.14f, -0.06f, 1.1f));

    private static void Lance(Pen pen, Color pennant)
    {
        // The pennant comes before the spear, so the shaft covers the edge at x = 0 where it is
        // tied.
        pen.Shape("M0 .78L-.32 .68L0 .56Z", pennant);
        Outfit.Spear(pen);
    }

    private static void Crossbow(Pen pen) =>
        pen.Rod(new(0, -0.15f), new(0, 0.45f), Hues.Wood, 0.06f)
            .Shape("M-.26 .24Q0 .56 .26 .24Q0 .42 -.26 .24Z", Hues.Steel);

    /// <summary>
    /// The stock is drawn last and covers the barrel's lower end, from 0.1 to 0.22.
    /// </summary>
    private static void Musket(Pen pen) =>
        pen.Rod(new(0, 0.1f), new(0, 0.68f), Hues.Steel, 0.045f).Rod(new(0, -0.2f), new(0, 0.22f), Hues.Beam, 0.08f);
}
