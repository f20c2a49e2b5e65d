/*
 * Turns an enum value into a dynamic atlas, building a new object on every call, so a caller who
 * wants to share one must keep it; None and undefined values give null.
 */
namespace tovo.UI;

public static class DynamicAtlases
{
    public enum Type
    {
        None,
        Hero1,
        HeroLevelUp,
        BuildingScaffold,
        ReportCards,
        Banners,
    }

    public static Atlas? GetDynamicAtlas(Type type) =>
        type switch
        {
            Type.Hero1 => new Hero1Atlas(),
            Type.HeroLevelUp => new HeroLevelUpAtlas(),
            Type.BuildingScaffold => new BuildingScaffoldAtlas(),
            Type.ReportCards => new ReportCardsAtlas(),
            Type.Banners => new BannersAtlas(),
            _ => null,
        };
}
