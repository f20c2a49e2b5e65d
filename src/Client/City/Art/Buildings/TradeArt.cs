namespace tovo.City.Art;

internal static class TradeArt
{
    public static void Marketplace(Iso iso, Style style) => TownArt.House(iso, style);

    public static void GoldShop(Iso iso, Style style) => TownArt.House(iso, style);

    public static void BlackMarket(Iso iso, Style style) => TownArt.House(iso, style);
}
