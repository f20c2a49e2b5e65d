namespace tovo.UI;

/// <summary>The face of the player's own adviser.</summary>
public sealed class AdviserPortrait(float size) : View
{
    private Image _face = null!;

    protected override Node Build() => _face = Theme.Icon(size: size);

    protected override void OnEnabled() => _face.SpriteName = MailAdviser.Portrait;
}
