namespace tovo.City.Art;

internal static class CivicArt
{
    public static void Graveyard(Iso iso, Style style) => TownArt.House(iso, style);

    public static void University(Iso iso, Style style) => TownArt.House(iso, style);

    public static void Hospital(Iso iso, Style style) => TownArt.House(iso, style);

    public static void Embassy(Iso iso, Style style) => TownArt.House(iso, style);
}
