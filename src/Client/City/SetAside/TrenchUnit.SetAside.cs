namespace tovo.City.Trench;

// What nothing calls now.
public sealed partial class TrenchUnit
{
    /// <summary>Draws a piece that runs along x out to that length.</summary>
    public void StretchRenderer(float length) => Node.LocalScale = Node.LocalScale with { X = length / _end.Length() };
}
