namespace Zund.Engine;

/// <summary>An area's painted art. Every implementation is found and asked once, so there is no central list.</summary>
public interface ISpriteSource
{
    /// <summary>Calls <see cref="Sprites.Paint"/>, <see cref="Sprites.Family"/> and the like; draws nothing yet.</summary>
    void Register();
}
