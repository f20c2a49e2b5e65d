namespace tovo.Core;

public partial class GameManager
{
    /// <summary>Raised with the player's country code.</summary>
    public static Signal<string> UpdateUserCountry { get; } = new();
    public static Signal<string> UpdateAllianceCountry { get; } = new();

    public UIComponentsSpecific uiComponentsSpecific { get; } = new();

    public void SetCountryCode(string code, bool isAlliance) =>
        StartRoutine(ISetCountryCode(code, isAlliance, isChosen: true));

    private void LoadCountry(JsonNode player)
    {
        if (player.GetValue("countryCode")?.AsText() is { } code)
            ShowCountry(code);
        else
            StartRoutine(GetUserCountry());
    }

    private static void ShowCountry(string code)
    {
        Game.Instance.User.CountryCode = code;
        UpdateUserCountry.Fire(code);
    }

    private IEnumerator GetUserCountry()
    {
        var (user, detection) = (Game.Instance.User, uiComponentsSpecific.countryDetection);
        detection.LocateNow();
        while (!detection.done)
            yield return null;
        // Meanwhile another account may have logged in, or the player may have picked a flag.
        if (user != Game.Instance.User || user.CountryCode != "")
            yield break;
        user.CountryCode = detection.countryCode;
        yield return ISetCountryCode(detection.countryCode, isAlliance: false, isChosen: false);
    }

    private IEnumerator ISetCountryCode(string code, bool isAlliance, bool isChosen)
    {
        var response = new Response();
        yield return m_RequestManager.SetCountryCode(code, response, isAlliance);
        if (!Game.Instance.HasUser)
            yield break;
        if (response.Succeeded && isAlliance)
            UpdateAllianceCountry.Fire(code);
        else if (response.Succeeded)
            ShowCountry(code);
        else if (isChosen)
            UINotification.Instance.ShowRefusal(response);
    }
}
