namespace tovo.Construction;

/// <summary>A building as menus show it.</summary>
public static class BuildingPicture
{
    /// <summary>The sprite of a type at a level's stage.</summary>
    public static string? Of(int type, int level) =>
        CitySprites.PictureOf(type, CityManager.GetBuildingTexture(level, type));

    /// <summary>The player's castle as it would look in a skin.</summary>
    public static string Of(ItemCastleSkin skin) =>
        skin.IsDefaultSkin
            ? "Headquarters" + UICastleTabSkins.SelectDefaultCastleSkinSprite()
            : skin.GetIconSpriteName();

    /// <summary>A picture against a meadow and a sky.</summary>
    public static Node Framed(out Image picture, float size) =>
        Ui.Stack(Ui.Image("building_backdrop").Cover(), picture = Ui.Image(null).Margin(size * 0.05f))
            .Size(size)
            .Named("Picture");
}
