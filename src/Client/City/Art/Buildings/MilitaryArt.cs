namespace tovo.City.Art;

internal static class MilitaryArt
{
    public static void Barracks(Iso iso, Style style) => TownArt.House(iso, style);

    public static void Watchtower(Iso iso, Style style) => TownArt.House(iso, style);

    public static void HallOfWar(Iso iso, Style style) => TownArt.House(iso, style);
}
