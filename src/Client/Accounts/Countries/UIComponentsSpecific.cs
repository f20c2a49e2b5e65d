namespace tovo.UI;

/// <summary>The scene's countries and flags.</summary>
public sealed class UIComponentsSpecific(UILayers layers)
{
    public CountryDetection countryDetection =>
        field ??= new Node("Country Detection", GameManager.Instance.Node).Add(
            new CountryDetection { saveCountryCode = true }
        );
    public ExtraFlagsData extraflagsData { get; } = new();
    public Node changeCountryFlag => layers.Modals.Get<UIChangeCountryFlagModal>().Node;
}
