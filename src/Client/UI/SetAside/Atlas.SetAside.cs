/*
 * Chooses an HD or an SD path by forced flags or screen size, and points Reference at the choice.
 * Both paths start out the same, so the choice matters only where an initializer sets them apart.
 */
namespace tovo.UI;

// What nothing calls now.
public partial class Atlas
{
    public enum AtlasType
    {
        SD,
        HD,
    }

    public static bool forceHD { get; set; }
    public static bool forceSD { get; set; }

    public string HD { get; init; } = path;
    public string SD { get; init; } = path;

    public void UpdateReferenceAtlas() => Reference = NameAt(GetAccordingQualityAtlas());

    /// <summary>Makes a picture of a loaded bundle this atlas's own version of that name.</summary>
    public void UpdateReferenceAtlasRemote(string bundleName, string assetName)
    {
        if (BundleManager.Instance?.GetSpriteFromBundle(bundleName, assetName) is { } sprite)
            Sprites.Paint($"{Reference}/{assetName}", sprite.Size, sprite.Paint);
        else
            Log.Warning("Asset not found: {Bundle:l} | {Asset:l}", bundleName, assetName);
    }

    /// <summary>
    /// An empty SD path falls back to HD.
    /// </summary>
    public string GetAccordingQualityAtlas() => GetAtlasType() == AtlasType.SD && SD.Length > 0 ? SD : HD;

    public static AtlasType GetAtlasType() => GetAtlasType(Screen.Size);

    /// <summary>
    /// forceHD wins over forceSD. With neither set, 500 by 850 is SD and 501 by 850 is HD, since
    /// one side over its limit is enough.
    /// </summary>
    public static AtlasType GetAtlasType(Vector2 screen) =>
        forceHD || (!forceSD && (screen.Y > 850 || screen.X > 500)) ? AtlasType.HD : AtlasType.SD;
}
