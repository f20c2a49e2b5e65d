namespace tovo.UI;

/// <summary>Gives its node's image the sprite of the platform that the client logs in as.</summary>
public sealed class OSSpriteSwitcher(string androidSpriteName) : Component
{
    protected override void OnEnabled() => Get<Image>()?.SpriteName = androidSpriteName;
}
