/*
 * Puts one of four engines, chosen by tier, on a shared wheeled carriage and hands the parts to a
 * Rig. Build lays the shadow, wheels and bed, then calls the entry of Works with the tier's livery
 * and the pose's Blow. Storeys keep the layers apart: far wheels at -1, the bed at 0, the engine
 * from 1 and near wheels at 2. Walking turns the wheels, and an attack moves the engine's arm, ram
 * or string through Blow.
 */
using tovo.City.Art;

namespace tovo.Map.Art;

/// <summary>The ram, the ballista, the catapult and the trebuchet, on one carriage.</summary>
internal static class SiegeEngines
{
    /// <summary>
    /// Height of the bed's upper face, on which the engines stand.
    /// </summary>
    private const float Deck = 0.36f;

    /// <summary>
    /// Indexed by tier from 0, so the order matters.
    /// </summary>
    private static readonly Action<Rig, Color, float>[] Works = [Ram, Ballista, Catapult, Trebuchet];

    public static void Build(Rig rig, int tier, Pose pose)
    {
        rig.Shadow(0.55f, 0.8f);
        foreach (var side in Rig.Sides)
        foreach (var end in Rig.Sides)
        {
            // Seen from straight ahead or behind, neither side is near and all four wheels go
            // beneath the bed.
            rig.Storey = rig.IsNear(Vector3.UnitX * side) ? 2 : -1;
            rig.Wheel(new(side * 0.38f, 0.22f, end * 0.38f), 0.21f, pose.Roll);
        }
        rig.Storey = 0;
        rig.Box(new(0, 0.22f, 0), new(0.62f, Deck - 0.22f, 1.15f), Hues.Wood);
        rig.Storey = 1;
        Works[tier](rig, Uniforms.Livery[tier], pose.Blow);
    }

    private static void Ram(Rig rig, Color livery, float blow)
    {
        // The head thrusts from 0.68 to 0.98. Its beam starts at 0.5, just outside the housing's
        // front wall at 0.475.
        var head = new Vector3(0, 0.54f, 0.68f + 0.3f * blow);
        rig.Limb(Hues.Beam, 0.18f, head with { Z = 0.5f }, head);
        rig.Ball(head, 0.16f, Hues.Steel);
        rig.Box(new(0, Deck, 0), new(0.56f, 0.28f, 0.95f), Hues.Sawn);
        rig.Box(new(0, Deck + 0.28f, 0), new(0.76f, 0.36f, 1.05f), livery, topWidth: 0.12f);
    }

    private static void Ballista(Rig rig, Color livery, float blow)
    {
        // The string's middle travels forward from -0.35 to 0.2 along the stock as the bow lets
        // go.
        var nock = new Vector3(0, 0.76f + 0.14f * blow, -0.35f + 0.55f * blow);
        var bow = new Vector3(0, 0.92f, 0.45f);
        rig.Box(new(0, Deck, 0), new(0.3f, 0.36f, 0.36f), livery, topWidth: 0.6f);
        rig.Storey = 3;
        rig.Limb(Hues.Wood, 0.12f, new(0, 0.7f, -0.55f), bow);
        rig.Storey = 4;
        foreach (var side in Rig.Sides)
        {
            var tip = bow + new Vector3(side * 0.62f, 0, -0.3f + 0.14f * blow);
            rig.Limb(Hues.Cream, 0.01f, tip, nock);
            rig.Limb(livery, 0.08f, bow, bow + new Vector3(side * 0.34f, 0, -0.05f), tip);
        }
        // In an attack the bolt is seen between phases 0.35 and 0.85, where Blow is under a half.
        // At rest Blow is 0 and the ballista stays loaded.
        if (blow < 0.5f)
            rig.Limb(Hues.Steel, 0.05f, nock, nock + new Vector3(0, 0.26f, 1.05f));
    }

    private static void Catapult(Rig rig, Color livery, float blow)
    {
        var bar = new Vector3(0.26f, 0.95f, 0.25f);
        Trestles(rig, bar, livery);
        var pivot = new Vector3(0, Deck + 0.08f, 0.12f);
        // The arm swings from 1.15 radians backwards to 0.1 forwards, which brings it up against
        // the bar.
        Sling(rig, pivot, Tipped(float.Lerp(-1.15f, 0.1f, blow)) * 0.95f, blow);
    }

    private static void Trebuchet(Rig rig, Color livery, float blow)
    {
        var bar = new Vector3(0.26f, 1.15f, 0.05f);
        Trestles(rig, bar, Hues.Gold);
        var (pivot, arm) = (bar with { X = 0 }, Tipped(float.Lerp(-1.3f, 0.3f, blow)));
        // The weight hangs on the short end, 0.38 behind the pivot, and sinks from about 1.05 to
        // 0.79 as the arm rises. The arm is drawn from there, so 0.87 of its 1.25 lies beyond the
        // pivot.
        var weight = pivot - arm * 0.38f;
        rig.Box(weight - Vector3.UnitY * 0.34f, new(0.36f), livery);
        Sling(rig, weight, arm * 1.25f, blow);
    }

    private static void Trestles(Rig rig, Vector3 barEnd, Color barColor)
    {
        foreach (var side in Rig.Sides)
        {
            var top = barEnd with { X = side * barEnd.X };
            rig.Limb(
                Hues.Wood,
                0.08f,
                top with
                {
                    Y = Deck,
                    Z = top.Z - 0.32f,
                },
                top,
                top with
                {
                    Y = Deck,
                    Z = top.Z + 0.28f,
                }
            );
        }
        rig.Limb(barColor, 0.14f, barEnd, barEnd with { X = -barEnd.X });
    }

    private static void Sling(Rig rig, Vector3 foot, Vector3 arm, float blow)
    {
        rig.Limb(Hues.Beam, 0.09f, foot, foot + arm);
        // The load burns until half the blow; after that the bare iron end is left.
        rig.Ball(foot + arm, 0.15f, blow < 0.5f ? Hues.Flame : Hues.Iron);
    }

    /// <summary>
    /// A unit vector in the y-z plane, by radians from upright: 0 points up, positive values lean
    /// towards +z.
    /// </summary>
    private static Vector3 Tipped(float forward) => new(0, MathF.Cos(forward), MathF.Sin(forward));
}
