namespace Zund.Client.Tests.Accounts;

public class AccountStateTests
{
    [Scenario]
    public void AnotherAccountInheritsNothing()
    {
        using var game = Play.From(Saves.NewPlayer)
            .LoadPlayer(
                """
                { "fbUserId": "", "accountEmail": "a@b.c", "referralCode": "R1", "facebookInvites": ["f1"], "facebookInviteTokens": ["t1"] }
                """
            );
        var state = Game.Instance;
        Assert.Equal(
            (true, 1, 1),
            (AccountManager.IsFbAuthentificated, state.FacebookInvites.Count, state.FacebookInvitedTokens.Count)
        );

        GameManager.Instance.ResetData();

        Assert.Equal(
            (false, "", 0, 0),
            (
                AccountManager.IsLoggedIn(),
                state.ReferralCode,
                state.FacebookInvites.Count,
                state.FacebookInvitedTokens.Count
            )
        );
    }

    [Scenario]
    public void PushSettingsAreOnUnlessTheServerSaysOtherwise()
    {
        using var game = Play.From(Saves.NewPlayer);
        GameManager.Instance.LoadInitData(
            JsonNode.Parse(
                """{ "device": { "pushNotificationSettings": { "9": "off", "42": "quiet", "99": "off" } } }"""
            )!
        );
        var settings = Game.Instance.PushSettings!;

        Assert.Equal(17, settings.Length);
        Assert.Equal(
            [(1u, 9u, "off"), (4u, 42u, "textOnly")],
            settings
                .Where(item => item.Value != PushSettingsItem.On)
                .Select(item => (item.CategoryId, item.ItemId, item.GetStringValue()))
        );
    }

    [Scenario]
    public void AnAchievementIsReportedOnceAndOnlyWhenSignedIn()
    {
        using var game = Play.From(Saves.NewPlayer);
        var service = new RecordingGames();
        PhoneServices.Current = PhoneServices.Current with { Games = service };

        game.Push("onRefreshPower", """{ "power": 5000 }""");
        service.IsSignedIn = true;
        game.Push("onRefreshPower", """{ "power": 999 }""");
        Assert.Empty(service.Reports);

        game.Push("onRefreshPower", """{ "power": 1000 }""")
            .Push("onRefreshPower", """{ "power": 1001 }""")
            .Push("onRefreshCounters", """{ "troopsKilled": 12 }""");
        Assert.Equal(["increase-your-power", "troops-killed 12", "monsters-killed 0"], service.Reports);
    }

    private sealed class RecordingGames : IGamesService
    {
        public List<string> Reports { get; } = [];
        public bool IsSignedIn { get; set; }

        public void UnlockAchievement(string id) => Reports.Add(id);

        public void ReportScore(string leaderboardId, long score) => Reports.Add($"{leaderboardId} {score}");
    }
}
