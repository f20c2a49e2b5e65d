/*
 * Gives the handler a set of animation and atlas objects, built along with each instance, and
 * static getters that load single pictures. Every getter builds a path and returns what
 * LoadTexture gives, which can be null. The two splash screens lie under Textures, the others
 * under the Compressable prefix.
 */
namespace tovo.UI;

// What nothing calls now.
public sealed partial class TextureHandler
{
    public UIGameAnimations uiAnimations { get; } = new();
    public KingdomMapAtlas kingdomMapAtlas { get; } = new();
    public KingdomMapAtlas2 kingdomMapAtlas2 { get; } = new();
    public UrbanBuildingsAtlas urbanBuildingsAtlas { get; } = new();
    public RuralBuildingsAtlas ruralBuildingsAtlas { get; } = new();
    public HeroEquipmentAtlas heroEquipmentAtlas { get; } = new();
    public ArenaMapAtlas arenaMapAtlas { get; } = new();
    public CastleAtlas castleAtlas { get; } = new();

    private sealed class PackedPictures : ISpriteSource
    {
        /// <summary>
        /// The first name in each pair is also the last part of a path loaded below, and both
        /// splash screens share splash_kingdom, so a renamed picture must be changed in both
        /// places.
        /// </summary>
        public void Register()
        {
            Sprites.Alias("splash_screen_mobile", "splash_kingdom");
            Sprites.Alias("splash_screen_korea", "splash_kingdom");
            Sprites.Alias("zund_logo", "logo_zund");
        }
    }

    public static Sprite? GetZundLogo() => LoadTexture(Compressable + "ZundLogo/HD/zund_logo");

    /// <summary>
    /// Integer division gives one picture to every five levels: 0 to 4 take walls_1, 7 takes
    /// walls_2 and 20 takes walls_5. Everything above 20 takes walls_6, so higher levels ask for no
    /// further pictures.
    /// </summary>
    public static Sprite? GetWallsTexture(int level) =>
        LoadTexture($"{Compressable}Walls/{Atlas.GetAtlasType()}/walls_{(level > 20 ? 6 : level / 5 + 1)}");

    public static Sprite? GetSplashScreenKorea() => LoadTexture("Textures/Splash Screen/Korea/splash_screen_korea");

    public static Sprite? GetSplashScreen() => LoadTexture("Textures/Splash Screen/splash_screen_mobile");

    public static Sprite? GetGiftFriends() => LoadTexture(Compressable + "Collect Gold/gift_friends");

    public static Sprite? GetInviteFriends() => LoadTexture(Compressable + "Collect Gold/invite_friends");

    public static Sprite? GetBackgroundUrbanZone() => LoadTexture(Compressable + "City Background/city_bg_urban");

    public static Sprite? GetBackgroundRuralZone() => LoadTexture(Compressable + "City Background/city_bg_rural");
}
