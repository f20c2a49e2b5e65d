namespace Zund.Harness;

/// <summary>On a gallery class: its screens that a newer one supersedes, which the random player cannot reach.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class WithoutOpenerAttribute(params Type[] screens) : Attribute
{
    public Type[] Screens { get; } = screens;
}
