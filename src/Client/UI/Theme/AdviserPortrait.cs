/*
 * Reads the player's side at each enabling, so a side chosen while the portrait is disabled shows
 * the next time it is enabled.
 */
namespace tovo.UI;

/// <summary>The face of the player's own adviser.</summary>
public sealed class AdviserPortrait(float size) : View
{
    public static PlayerSide Side => Game.Instance.User?.PlayerSide ?? PlayerSide.None;
    public static string Sprite => $"{(int)Side}_advisor_circle";

    private Image _face = null!;

    protected override Node Build() => _face = Theme.Icon(size: size);

    protected override void OnEnabled() => _face.SpriteName = Sprite;
}
