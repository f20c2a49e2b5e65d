namespace Zund.Engine;

/// <summary>The margins of a sprite that keep their size when it is sliced, in design units.</summary>
public readonly record struct SpriteBorder(float Left, float Top, float Right, float Bottom)
{
    public SpriteBorder(float all)
        : this(all, all, all, all) { }

    public bool IsEmpty => this == default;
}
