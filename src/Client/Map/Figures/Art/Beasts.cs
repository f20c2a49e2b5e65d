/*
 * Poses animals from a few joints in figure space, where y is up and z points forward, and hands
 * the solids to a Rig, which sorts and draws them later. Horse and Elephant build a mount and
 * return its saddle, on which Cavalry seats a rider and Trader piles the load. Falcon stands
 * apart, with wings made of cloth. Legs, Saddlecloth and Eyes are shared by the mounts. Movement
 * comes from the Pose alone, so the same phase gives the same picture.
 */
using tovo.City.Art;

namespace tovo.Map.Art;

/// <summary>The cavalry's mounts with their riders, the traders' pack mule and the scouts' falcon.</summary>
internal static class Beasts
{
    /// <summary>
    /// Tiers count from 0, so this is T4. Coats needs no entry for it, because the elephant has its
    /// own Hide.
    /// </summary>
    private const int ElephantTier = 3;

    private static readonly Color[] Coats = [Hues.Wood, Hues.Cream, Hues.Slate];
    private static readonly Color Hide = Color.Hex(0x9AA3B2);

    public static void Cavalry(Rig rig, int tier, Pose pose)
    {
        var seat = tier == ElephantTier ? Elephant(rig, pose) : Horse(rig, pose, Coats[tier], Uniforms.Livery[tier]);
        rig.Rider(seat, Uniforms.Riders[tier], pose.Action, pose.Phase);
    }

    /// <summary>A mule under sacks and a chest.</summary>
    public static void Trader(Rig rig, Pose pose)
    {
        var back = Horse(rig, pose, Hues.Granite, Hues.Teal);
        foreach (var side in Rig.Sides)
        {
            rig.Ball(back + new Vector3(side * 0.3f, -0.2f, 0.08f), 0.2f, Hues.Sawn);
            rig.Ball(back + new Vector3(side * 0.28f, -0.14f, -0.24f), 0.17f, Hues.Cream);
        }
        // The chest is 0.28 high and stands on the saddle; its gold clasp is placed at 0.36, just
        // clear of the lid.
        rig.Box(back with { Z = -0.07f }, new(0.44f, 0.28f, 0.5f), Hues.Clay);
        rig.Flat(
            back with
            {
                Y = back.Y + 0.36f,
                Z = -0.07f,
            },
            pen => pen.Shape("M-.2 -.08Q0 .26 .2 -.08Q0 -.18 -.2 -.08Z", Hues.Gold)
        );
    }

    public static void Falcon(Rig rig, Pose pose)
    {
        // The body sinks while the wings beat down less than they rise: it moves against the wave
        // that lifts them, by 0.06 at most.
        var body = new Vector3(0, 1.2f - 0.06f * pose.Wave(), 0);
        rig.Shadow(0.55f, 0.26f);
        foreach (var side in Rig.Sides)
            Wing(rig, body, side, pose);
        rig.Cloth(
            Hues.Cream,
            body - Vector3.UnitZ * 0.15f,
            body + new Vector3(0.22f, 0, -0.72f),
            body + new Vector3(0, 0, -0.8f),
            body + new Vector3(-0.22f, 0, -0.72f)
        );
        rig.Limb(Hues.Wood, 0.28f, body - Vector3.UnitZ * 0.22f, body + Vector3.UnitZ * 0.2f);
        var head = body + new Vector3(0, 0.1f, 0.4f);
        rig.Ball(head - new Vector3(0, 0.05f, 0.1f), 0.16f, Hues.Red);
        rig.Ball(head, 0.15f, Hues.Snow);
        rig.Limb(Hues.Gold, 0.06f, head + new Vector3(0, 0, 0.13f), head + new Vector3(0, -0.06f, 0.26f));
        Eyes(rig, head, new(0.08f, 0.05f, 0.06f));
    }

    private static void Wing(Rig rig, Vector3 body, int side, Pose pose)
    {
        // Height grows with the distance from the body, so the wing pivots at its root. The lag
        // grows too and makes the tip trail: at 1.12 outwards it is about 0.13 of a loop late.
        // With the wave at 1 that point is 0.63 above the body, at -1 it is 0.31 below.
        Vector3 At(float outwards, float forward) =>
            body + new Vector3(side * outwards, outwards * (0.14f + 0.42f * pose.Wave(outwards * 0.12f)), forward);
        rig.Cloth(
            Hues.Beam,
            At(0.05f, 0.24f),
            At(0.5f, 0.38f),
            At(1.12f, 0.06f),
            At(0.9f, -0.04f),
            At(0.92f, -0.2f),
            At(0.68f, -0.16f),
            At(0.62f, -0.32f),
            At(0.4f, -0.22f),
            At(0.05f, -0.26f)
        );
        var inner = (Vector3[])[At(0.1f, 0.24f), At(0.5f, 0.38f), At(0.85f, 0.18f), At(0.1f, -0.04f)];
        // Has to follow the wing's Cloth directly, as an overlay takes the rank of the part added
        // last.
        rig.Overlay(Hues.Wood, inner);
    }

    /// <summary>Returns the saddle.</summary>
    private static Vector3 Horse(Rig rig, Pose pose, Color coat, Color cloth)
    {
        // The trunk bobs by 0.04 and is lowest at phase 0, where Wave(0.25) is -1. Legs get no
        // lift, or the hooves would leave the ground with the body.
        var lift = Vector3.UnitY * (pose.Walks ? 0.04f * pose.Wave(0.25f) : 0);
        var mane = Color.Lerp(coat, Hues.Ink, 0.6f);
        rig.Shadow(0.36f, 0.72f);
        Legs(rig, pose, new(0.13f, 0.5f, 0.33f), 0.1f, coat.Lit(-0.15f));
        rig.Limb(mane, 0.11f, new(0, 0.72f, -0.5f), new(0, 0.66f, -0.66f), new(0.06f * pose.Wave(), 0.36f, -0.72f));
        rig.Limb(coat, 0.44f, new Vector3(0, 0.62f, -0.3f) + lift, new Vector3(0, 0.62f, 0.3f) + lift);
        // The poll already contains the lift, so points derived from it must not add it again. An
        // attack tosses the head up by as much as 0.1.
        var poll = new Vector3(0, 1.1f + 0.03f * pose.Wave() + 0.1f * pose.Blow, 0.6f) + lift;
        rig.Limb(coat, 0.23f, new(0, 0.72f, 0.4f), poll, poll + new Vector3(0, -0.17f, 0.26f));
        rig.Limb(
            mane,
            0.08f,
            new(0, 0.9f, 0.3f),
            poll + new Vector3(0, 0.11f, -0.07f),
            poll + new Vector3(0, 0.13f, 0.06f)
        );
        Eyes(rig, poll + Vector3.UnitZ * 0.04f, new(0.08f, -0.01f, 0.04f));
        Saddlecloth(rig, new Vector3(0.22f, 0.82f, 0.2f) + lift, 0.36f, cloth);
        // The saddle carries the lift as well, so that rider and load bob with the horse.
        return new Vector3(0, 0.82f, 0) + lift;
    }

    private static Vector3 Elephant(Rig rig, Pose pose)
    {
        rig.Shadow(0.5f, 0.78f);
        Legs(rig, pose, new(0.2f, 0.45f, 0.3f), 0.22f, Hide.Lit(-0.15f));
        rig.Limb(Hide, 0.05f, new(0, 0.75f, -0.6f), new(0.05f * pose.Wave(), 0.42f, -0.7f));
        rig.Limb(Hide, 0.74f, new(0, 0.66f, -0.22f), new(0, 0.68f, 0.18f));
        var head = new Vector3(0, 0.84f, 0.6f);
        rig.Ball(head, 0.28f, Hide);
        // Blow raises the trunk's tip from 0.25 to 1.1 and pushes it forward from 0.96 to 1.12;
        // outside an attack it just sways.
        var tip = new Vector3(0.06f * pose.Wave(), 0.25f + 0.85f * pose.Blow, 0.96f + 0.16f * pose.Blow);
        rig.Limb(Hide, 0.13f, head + new Vector3(0, -0.06f, 0.2f), new(0, 0.55f + 0.25f * pose.Blow, 0.92f), tip);
        foreach (var side in Rig.Sides)
        {
            rig.Flat(
                head + new Vector3(side * 0.32f, 0.02f, -0.14f),
                pen => pen.Oval(0, 0, 0.16f, 0.24f, Hide, 0.04f).Oval(0, 0, 0.09f, 0.16f, Hues.Pink, 0)
            );
            rig.Limb(
                Hues.Cream,
                0.05f,
                head + new Vector3(side * 0.15f, -0.2f, 0.16f),
                head + new Vector3(side * 0.2f, -0.22f, 0.42f)
            );
        }
        Eyes(rig, head, new(0.13f, 0.08f, 0.17f));
        Saddlecloth(rig, new(0.35f, 0.98f, 0.22f), 0.48f, Hues.Purple);
        return new Vector3(0, 1.02f, 0);
    }

    /// <summary>They trot: opposite corners move together.</summary>
    private static void Legs(Rig rig, Pose pose, Vector3 hip, float width, Color color)
    {
        // Puts the legs beneath the trunk from every side. The storey is set back to 0 at the end,
        // so this must be called from storey 0.
        rig.Storey = -1;
        foreach (var side in Rig.Sides)
        foreach (var end in Rig.Sides)
        {
            var top = hip * new Vector3(side, 1, end);
            // The pairs (-1, -1) and (1, 1) step together; the other two corners are half a loop
            // behind.
            var lag = side == end ? 0 : 0.5f;
            // The height runs a quarter of a loop ahead of the swing, so a foot is raised while it
            // goes forward and stays down while it goes back. Without lag it is 0.12 up at phase
            // 0, lands 0.2 forward at 0.25 and slides back until 0.75.
            var swing = pose.Walks
                ? new Vector3(0, Math.Max(0, pose.Wave(lag - 0.25f)) * 0.12f, pose.Wave(lag) * 0.2f)
                : default;
            // Half a width above the ground, so that the limb's rounded end touches it.
            rig.Limb(color, width, top, top with { Y = width / 2 } + swing);
        }
        rig.Storey = 0;
    }

    /// <summary>
    /// The corner is the front one on the +x side; the other three are mirrored from it. The lower
    /// edge flares 0.03 outwards.
    /// </summary>
    private static void Saddlecloth(Rig rig, Vector3 corner, float drop, Color color)
    {
        foreach (var side in Rig.Sides)
        {
            var (front, back) = (corner with { X = side * corner.X }, corner * new Vector3(side, 1, -1));
            var down = new Vector3(side * 0.03f, -drop, 0);
            rig.Cloth(color, front, back, back + down, front + down);
        }
    }

    private static void Eyes(Rig rig, Vector3 head, Vector3 eye)
    {
        // A storey up, so the head can't cover the eyes. The test takes the eye's offset from the
        // head, not its place in the figure, and thus drops the eyes on the averted side.
        rig.Storey++;
        foreach (var side in Rig.Sides)
            if (eye with { X = side * eye.X } is var offset && rig.IsNear(offset))
                rig.Flat(head + offset, pen => pen.Disc(0, 0, 0.03f, Hues.Ink, 0));
        rig.Storey--;
    }
}
