namespace tovo;

/// <summary>How a commander is obtained.</summary>
public class CommanderSource
{
    /// <summary>The name of the sprite that stands for the source.</summary>
    public virtual string? GetSourceImage() => null;

    public virtual string GetSourceText() => "";

    public virtual string GetSourceCountText() => "";
}
