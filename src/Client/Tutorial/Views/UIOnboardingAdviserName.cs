/*
 * Puts the localized introduction into the label each time the component is enabled, with {NAME}
 * replaced by the southern adviser's name for South and the northern one's for any other side.
 */
namespace tovo.Tutorial;

/// <summary>The adviser of the player's side introduces himself.</summary>
public sealed class UIOnboardingAdviserName(Label label) : Component
{
    public static string Introduction(PlayerSide side) =>
        Localization
            .Get("OnboardingStep1Text2")
            .Replace(
                "{NAME}",
                Localization.Get(side == PlayerSide.South ? "SouthSideAdviserName" : "NorthSideAdviserName")
            );

    protected override void OnEnabled() => label.Text = Introduction(Game.Instance.User.PlayerSide);
}
