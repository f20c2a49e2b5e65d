namespace tovo.City.Art;

internal static class RuralArt
{
    public static void Farm(Iso iso, Style style) => TownArt.House(iso, style);

    public static void LumberCamp(Iso iso, Style style) => TownArt.House(iso, style);

    public static void IronMine(Iso iso, Style style) => TownArt.House(iso, style);

    public static void Quarry(Iso iso, Style style) => TownArt.House(iso, style);
}
