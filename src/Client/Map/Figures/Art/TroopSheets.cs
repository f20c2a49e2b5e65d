using SkiaSharp;
using tovo.City.Art;
using tovo.Map.Animations;

namespace tovo.Map.Art;

/// <summary>
/// The sheets that <see cref="UVAnimation"/> plays. One kind's loop in one direction is a piece, so only the loops that
/// are seen cost memory.
/// </summary>
internal sealed class TroopSheets : ISpriteSource
{
    public const string FlagCarrier = "figures_flag_carrier";
    public const string Scout = "figures_scout";
    public const string Trader = "figures_trader";

    /// <summary>The side of a person's frame, in the figure kit's units.</summary>
    public const float FrameUnits = 2.3f;

    /// <summary>Beasts and engines are drawn this much smaller, to fit the same frame.</summary>
    public const float Bulk = 1.35f;

    /// <summary>The part of a frame that lies below the feet.</summary>
    public const float Footroom = 0.2f;

    private static readonly Common.State[] Actions = [Common.State.ATTACK, Common.State.IDLE, Common.State.WALK];

    private delegate void Painter(SKCanvas canvas, float turn, Pose pose);

    public static string OfTier(TroopTier tier) => $"figures_{tier}".ToLowerInvariant();

    /// <summary>Where in its frame, from the feet and in frames, a figure holds its tool.</summary>
    public static Vector2 Grip(Direction direction)
    {
        var (turn, mirror) = Turn(direction);
        return Figure.Grip(turn) * new Vector2(mirror, 1) / FrameUnits;
    }

    public void Register()
    {
        foreach (var tier in Enum.GetValues<TroopTier>())
            Add(OfTier(tier), Kinds((int)tier));
        Add(FlagCarrier, Person(Uniforms.FlagCarrier));
        Add(Scout, Rigged(Beasts.Falcon));
        Add(Trader, Rigged(Beasts.Trader));
    }

    /// <summary>In the order of the sheet's column blocks.</summary>
    private static Painter[] Kinds(int tier) =>
        [
            Rigged((rig, pose) => Beasts.Cavalry(rig, tier, pose)),
            Rigged((rig, pose) => SiegeEngines.Build(rig, tier, pose)),
            Person(Uniforms.Rebels[tier]),
            Person(Uniforms.Infantry[tier]),
            Person(Uniforms.Ranged[tier]),
        ];

    private static Painter Person(Outfit outfit) =>
        (canvas, turn, pose) =>
            new Figure(new Pen(canvas, Matrix3x2.Identity), outfit, turn).Draw(pose.Action, pose.Phase);

    private static Painter Rigged(Action<Rig, Pose> build) =>
        (canvas, turn, pose) =>
        {
            canvas.Scale(1 / Bulk);
            var rig = new Rig(new Pen(canvas, Matrix3x2.Identity), turn);
            build(rig, pose);
            rig.Draw();
        };

    private static void Add(string name, params Painter[] kinds) =>
        Sprites.Family(
            name,
            _ =>
                SpritePieces.Sheet(
                    name,
                    kinds.Length,
                    Actions.Length * AnimationsManager.Directions,
                    new Vector2(AnimationsManager.MaxFrames, 1) * AnimationsManager.ImageSize,
                    (canvas, column, row) => PaintLoop(canvas, kinds[column], row)
                ),
            name
        );

    private static void PaintLoop(SKCanvas canvas, Painter paint, int row)
    {
        const float side = AnimationsManager.ImageSize;
        var (action, heading) = Math.DivRem(row, AnimationsManager.Directions);
        var (turn, mirror) = Turn(AnimationsManager.DirectionRows[heading]);
        for (var frame = 0; frame < AnimationsManager.MaxFrames; frame++)
        {
            canvas.Save();
            canvas.ClipRect(SKRect.Create(frame * side + 1, 0, side - 2, side));
            canvas.Translate((frame + 0.5f) * side, (1 - Footroom) * side);
            canvas.Scale(mirror * side / FrameUnits, -side / FrameUnits);
            paint(canvas, turn, new Pose(Actions[action], (float)frame / AnimationsManager.MaxFrames));
            canvas.Restore();
        }
    }

    /// <summary>The kit turns through the right only; the westward pictures are mirrored.</summary>
    private static (float Turn, int Mirror) Turn(Direction direction)
    {
        var eighths = TOVO_Utils.ClampInt(direction - Direction.S, AnimationsManager.Directions);
        return (Math.Min(eighths, AnimationsManager.Directions - eighths) * MathF.PI / 4, eighths > 4 ? -1 : 1);
    }
}
