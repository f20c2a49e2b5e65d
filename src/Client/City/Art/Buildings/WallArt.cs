namespace tovo.City.Art;

internal static class WallArt
{
    public static void Gate(Iso iso, Style style) => TownArt.House(iso, style);
}
