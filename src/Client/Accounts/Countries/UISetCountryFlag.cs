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
            WhileEnabled(GameManager.UpdateAllianceCountry.Subscribe(OnCountryCodeChange));
        else
            WhileEnabled(GameManager.UpdateUserCountry.Subscribe(OnCountryCodeChange));
    }
}
