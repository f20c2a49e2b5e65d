namespace Zund.Harness;

/// <summary>On a gallery class: its screens that a newer one supersedes, which the random player cannot reach.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class WithoutOpenerAttribute(params Type[] screens) : Attribute
{
    public Type[] Screens { get; } = screens;

    /// <summary>Those that share their class with a screen in use, by the names of their nodes.</summary>
    public string[] Named { get; set; } = [];
}
