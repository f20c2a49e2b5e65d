namespace Zund.Engine;

/// <summary>The fingers on the screen, in screen pixels. The first is the <see cref="Pointer"/>, and alone works the widgets.</summary>
public static class Touches
{
    private static readonly SortedList<int, Vector2> Further = [];
    private static readonly List<Vector2> Down = [];

    public static IReadOnlyList<Vector2> All => Down;
    public static int Count => Down.Count;

    /// <summary>A finger came or went in this frame, so <see cref="Center"/> has jumped.</summary>
    public static bool CountChanged { get; private set; }

    /// <summary>Midway between the first two fingers; else the pointer.</summary>
    public static Vector2 Center => Count > 1 ? (Down[0] + Down[1]) / 2 : Pointer.Position;

    public static bool IsPinching => Count == 2;

    /// <summary>The distance between the two fingers of a pinch; 0 without one.</summary>
    public static float Spread { get; private set; }

    /// <summary>By how much the spread grew in this frame.</summary>
    public static float SpreadDelta { get; private set; }

    internal static void Move(int finger, Vector2 position) => Further[finger] = position;

    internal static void Lift(int finger) => Further.Remove(finger);

    internal static void Update()
    {
        var (count, spread) = (Count, Spread);
        Down.Clear();
        if (Pointer.IsDown)
        {
            Down.Add(Pointer.Position);
            for (var i = 0; i < Further.Count; i++)
                Down.Add(Further.GetValueAtIndex(i));
        }
        CountChanged = count != Count;
        Spread = IsPinching ? Vector2.Distance(Down[0], Down[1]) : 0;
        SpreadDelta = CountChanged ? 0 : Spread - spread;
    }

    internal static void Reset()
    {
        Further.Clear();
        Update();
    }
}
