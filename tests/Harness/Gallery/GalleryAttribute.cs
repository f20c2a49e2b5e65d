namespace Zund.Harness;

/// <summary>Marks a static method that takes a <see cref="Play"/> and brings a screen up to be pictured.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class GalleryAttribute(Saves save = Saves.Blank) : Attribute
{
    public Saves Save { get; } = save;
}
