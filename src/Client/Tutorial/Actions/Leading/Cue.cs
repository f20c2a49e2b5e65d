namespace tovo.Tutorial;

/// <summary>One press on the way to a goal: the control, while it is there, and the term of what is said about it.</summary>
public sealed record Cue(string Term, Func<Node?> Target)
{
    /// <summary>For a thing on the map: where to press it, on the screen.</summary>
    public Func<Rect>? Place { get; init; }
}
