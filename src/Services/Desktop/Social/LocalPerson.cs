namespace Zund.Services;

/// <summary>Somebody known to a stand-in service.</summary>
/// <param name="Portrait">The name of one of the game's sprites.</param>
public sealed record LocalPerson(string Id, string Name, string Portrait)
{
    /// <summary>Marks a picture's address as the name of a sprite, so that nothing is downloaded.</summary>
    public const string SpriteScheme = "sprite:";
}
