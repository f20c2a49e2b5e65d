namespace tovo.City.Trench;

// What nothing calls now.
public sealed partial class TrenchUnit
{
    public float Length => _end.Length() * Node.LocalScale.X;

    /// <summary>Draws a piece that runs along x out to that length.</summary>
    public void StretchRenderer(float length) => Node.LocalScale = Node.LocalScale with { X = length / _end.Length() };
}
