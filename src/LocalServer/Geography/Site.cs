namespace Zund.LocalServer;

public enum SiteKind
{
    Field,
    Village,
    Monster,
    Fort,
    Rune,
    Wonder,
    Castle,
}

/// <summary>What stands on a tile. Areas keep what else they know of it as world state under the tile's id.</summary>
/// <param name="Type">A field's resource (6 is gold), a rune's bonus, a wonder's type, or the id of a castle's owner.</param>
/// <param name="Amount">What is left in a field.</param>
public sealed record Site(Tile Tile, SiteKind Kind, int Level, int Type = 0, long Amount = 0)
{
    public const int GoldField = 6;
}
