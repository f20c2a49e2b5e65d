/*
 * Checks how a player's country is found and kept. ReadReply is tested alone on reply texts, the
 * tables of countries and flags are compared with each other, and two scenarios replace the
 * Geolocation in PhoneServices.Current, once with a known locale and once with a service that
 * stays silent.
 */
using System.Globalization;

namespace Zund.Client.Tests.Accounts;

public sealed class CountryTests
{
    /// <summary>
    /// Two capitals must follow an opening parenthesis, and XX means that none were found. Empty
    /// and unclosed parentheses before (DE) do no harm, yet (F) before it gives XX.
    /// </summary>
    [Theory]
    [InlineData("you are in (FR, France)", "FR")]
    [InlineData("() ( never closed (DE)", "DE")]
    [InlineData("(F) (DE)", "XX")]
    [InlineData("(<b>)", "XX")]
    [InlineData("", "XX")]
    public void OnlyTwoCapitalsAreACountry(string reply, string code) =>
        Assert.Equal(code, CountryDetection.ReadReply(reply));

    [Scenario]
    public void EveryCountryHasItsOwnFlag()
    {
        using var game = Play.Blank();
        var table = new CountryData();
        // Codes are case-sensitive: "gb" gives -1, just as the missing "BL" does.
        Assert.Equal((250, -1, -1), (table.GetCountryID("XX"), table.GetCountryID("gb"), table.GetCountryID("BL")));
        Assert.Equal(("Åland", "Unknown"), (table.GetCountryName("AX"), table.GetContinentName(251)));
        Assert.All(table.countryInfo, row => Assert.True(CountryFlags.TryGet(row.countryCode, out _), row.countryName));
    }

    [Scenario]
    public void ANewPlayerGetsTheLocalesCountryAndKeepsHisOwnChoice()
    {
        using var game = Play.Launch(Saves.NewPlayer);
        // The replacement must be in place before the log-in, which is when the country reaches
        // the server.
        PhoneServices.Current = PhoneServices.Current with
        {
            Geolocation = new LocaleGeolocation(new CultureInfo("de-AT")),
        };
        game.LogIn().Wait(1);
        Assert.Equal("AT", game.OnServer(player => player.Profile.CountryCode));

        GameManager.Instance.SetCountryCode("flag_skull", isAlliance: false);
        game.Wait(1);
        // Starting over gives detection a second chance to overwrite the chosen flag, which it
        // must not take.
        GameManager.Instance.InitGame();
        game.LogIn().Wait(1);
        Assert.Equal("flag_skull", Game.Instance.User.CountryCode);
    }

    [Scenario]
    public void ASilentServiceIsGivenUpAfterEightSeconds()
    {
        using var game = Play.From(Saves.Midgame);
        PhoneServices.Current = PhoneServices.Current with { Geolocation = new Silent() };
        var detection = GameManager.Instance.uiComponentsSpecific.countryDetection;
        detection.LocateNow();
        // The checks at 7 and 9 seconds enclose the limit of 8. Giving up counts as done without
        // success, and nothing is stored.
        game.Wait(7);
        Assert.False(detection.done);
        game.Wait(2);
        Assert.Equal((true, false, "XX"), (detection.done, detection.success, detection.countryCode));
        Assert.False(Preferences.Has("CountryCode"));
    }

    private sealed class Silent : IGeolocation
    {
        /// <summary>
        /// Nobody completes this source, so the task stays pending for good.
        /// </summary>
        public System.Threading.Tasks.Task<string> Ask() =>
            new System.Threading.Tasks.TaskCompletionSource<string>().Task;
    }
}
