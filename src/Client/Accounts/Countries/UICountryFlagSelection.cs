namespace tovo.Accounts;

/// <summary>A flag of the modal, which a tap takes at once.</summary>
public sealed class UICountryFlagSelection : FlagTile
{
    public void OnClick()
    {
        GameManager.Instance.SetCountryCode(countryCode, UIChangeCountryFlagModal.isAllianceCountryFlagSelector);
        UIModal.Instance.HideAll();
    }

    protected override Node Build() => Theme.Pressable(Face().Background("frame_card"), OnClick);
}
