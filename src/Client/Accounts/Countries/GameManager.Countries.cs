/*
 * Keeps the country codes of the player and the alliance in step with the server and announces
 * changes through two signals. A player who arrives with a code has it shown at once; for one
 * without, a routine detects the country and submits it. Codes picked by hand take the same
 * request, but a refusal is then explained to the player.
 */
namespace tovo.Core;

public partial class GameManager
{
    /// <summary>Raised with the player's country code.</summary>
    public static Signal<string> UpdateUserCountry { get; } = new();
    public static Signal<string> UpdateAllianceCountry { get; } = new();

    public UIComponentsSpecific uiComponentsSpecific { get; } = new();

    public void SetCountryCode(string code, bool isAlliance) => SetCountryCode(code, isAlliance, Server.Explain);

    private void LoadCountry(JsonNode player)
    {
        if (player.GetValue("countryCode")?.AsText() is { } code)
            ShowCountry(code);
        else
            StartRoutine(GetUserCountry());
    }

    private static void ShowCountry(string code)
    {
        // Stored before the signal, so that a subscriber who reads the user finds the new code.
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
        // Set before the server answers, and the signal follows only on acceptance. If detection
        // failed, the code is XX, and that is stored and sent too.
        user.CountryCode = detection.countryCode;
        SetCountryCode(detection.countryCode, isAlliance: false, Server.Silently);
    }

    private void SetCountryCode(string code, bool isAlliance, Action<Response> refused) =>
        Server.Ask(
            this,
            response => m_RequestManager.SetCountryCode(code, response, isAlliance),
            accepted: _ =>
            {
                // An alliance's code is only announced; the user's own stays untouched.
                if (isAlliance)
                    UpdateAllianceCountry.Fire(code);
                else
                    ShowCountry(code);
            },
            refused
        );
}
