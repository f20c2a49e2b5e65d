/*
 * Gives access to the country detection, the extra flags and the flag modal. The detection is
 * created on first use, under the game manager's node, and then kept; without autoStart it waits
 * for a call to locate.
 */
namespace tovo.UI;

/// <summary>The scene's countries and flags.</summary>
public sealed class UIComponentsSpecific
{
    public CountryDetection countryDetection =>
        field ??= new Node("Country Detection", GameManager.Instance.Node).Add(
            new CountryDetection { saveCountryCode = true }
        );
    public ExtraFlagsData extraflagsData { get; } = new();
    public Node changeCountryFlag => GameManager.Instance.uiLayers.Modals.Get<UIChangeCountryFlagModal>().Node;
}
