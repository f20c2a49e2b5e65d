namespace tovo.City;

/// <summary>The sprite definitions by id.</summary>
public static class CitySprites
{
    static CitySprites()
    {
        ProfilerHelper.BeginProfile("Sprites.LoadSprites");
        LoadSprites();
        ProfilerHelper.EndProfile();
    }

    public static Dictionary<int, SpriteCollection.SpriteData> sprites { get; private set; } = [];

    public static void LoadSprites() => sprites = CityDefinitions.Packed.Layers.list.ToDictionary(sprite => sprite.id);

    public static SpriteCollection.SpriteData? GetSprite(int spriteId) => sprites.GetValueOrDefault(spriteId);

    /// <summary>The name of the sprite that shows a building type in menus; none for an unknown type.</summary>
    public static string? PictureOf(int buildingType, Common.Level stage) =>
        CityItems.GetItem(buildingType) is { idleSprites: [.., var last] }
            ? GetSprite(last)?.GetTextureData(stage).textureName
            : null;
}
