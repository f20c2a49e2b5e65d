namespace tovo.City.Art;

internal static class CastleArt
{
    public static void Castle(Iso iso, Style style) => TownArt.House(iso, style);
}
