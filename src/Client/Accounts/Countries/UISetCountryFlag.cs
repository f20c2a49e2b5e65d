namespace tovo.Accounts;

/// <summary>Keeps its node's image at the player's flag, or at that of the alliance last shown.</summary>
public sealed class UISetCountryFlag(bool isAlliance) : Component
{
    public void OnCountryCodeChange(string? code) => Node.Require<Image>().ShowFlag(code);

    protected override void OnEnabled()
    {
        OnCountryCodeChange(
            isAlliance ? UIAllianceProfile.selectedAlliance?.CountryCode : Game.Instance.User?.CountryCode
        );
        if (isAlliance)
            GameManager.UpdateAllianceCountry += OnCountryCodeChange;
        else
            GameManager.UpdateUserCountry += OnCountryCodeChange;
    }

    protected override void OnDisabled()
    {
        GameManager.UpdateAllianceCountry -= OnCountryCodeChange;
        GameManager.UpdateUserCountry -= OnCountryCodeChange;
    }
}
