namespace tovo.City.Art;

internal static class TownArt
{
    public static void Storehouse(Iso iso, Style style) => TownArt.House(iso, style);

    public static void Tavern(Iso iso, Style style) => TownArt.House(iso, style);

    public static void BuildersHut(Iso iso, Style style) => TownArt.House(iso, style);

    public static void House(Iso iso, Style style)
    {
        iso.Yard(3, style.Yard);
        iso.Tower(2.4f, 2.4f, 0.5f, 3, style.Stone).Windows(0.9f).Cone(style.Roof(Hues.Blue), 1.4f).Flag(Hues.Red);
        iso.Box(0.6f, 0.8f, 1.6f, 1.8f, 1, style.Lower)
            .OnRight(w => w.Door())
            .OnLeft(w => w.Windows(2))
            .Storey(0.9f, style.Upper)
            .Windows(2, 2)
            .GableRight(style.Roof(Hues.Clay), 1.1f, style.Trim)
            .Chimney(1, 2);
        iso.Barrel(2.5f, 0.5f);
        iso.Bush(0.3f, 0.4f, 1, Hues.Pink);
    }
}
