/*
 * Shows who leads a fighter, by a picture and a glow behind it. Build makes both nodes, so it has
 * to run before either Setup method.
 */
namespace tovo.UI;

/// <summary>The round portrait on a battle plate.</summary>
public sealed partial class UIMapElementAvatar : ResourceLoaderHelper
{
    private const float Side = 76;

    private Image avatarImage = null!;
    private Node commanderGlow = null!;

    public void SetupAsArmy(uint commanderId)
    {
        commanderGlow.SetActive(commanderId != 0);
        // A commander without a picture of his own gets the sword; with id 0 the glow is off as
        // well.
        avatarImage.SpriteName = Existing(Commander.GetSmallImagePath(commanderId)) ?? "icon_sword";
    }

    public void SetupAsMonster()
    {
        commanderGlow.SetActive(false);
        avatarImage.SpriteName = "icon_skull";
    }

    protected override Node Build() =>
        Ui.Stack(commanderGlow = Ui.Image("fx_glow").Cover(-22).Hidden(), Theme.Portrait(out avatarImage, size: Side))
            .Size(Side);

    private static string? Existing(string sprite) => Sprites.TryGet(sprite, out _) ? sprite : null;
}
