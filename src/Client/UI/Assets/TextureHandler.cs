namespace tovo.UI;

/// <summary>The atlases in use, and the large single pictures by path.</summary>
public sealed partial class TextureHandler
{
    private const string Compressable = "Textures/Compressable Textures/";

    public static TextureHandler Instance { get; } = new();

    public GameAtlas gameAtlas { get; } = new();
    public UIGameAtlas uiAtlas { get; } = new();
    public ResearchAtlas researchAtlas { get; } = new();

    /// <summary>The sprite named by the path's last step, or null.</summary>
    public static Sprite? LoadTexture(string path) =>
        Sprites.TryGet(Path.GetFileName(path), out var sprite) ? sprite : null;

    public static Sprite? GetOnboardingChick() =>
        LoadTexture($"{Compressable}Onboarding/Adviser/{(int)Game.Instance.User.PlayerSide}_adviser");
}
