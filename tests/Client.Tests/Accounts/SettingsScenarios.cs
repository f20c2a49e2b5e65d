/*
 * Checks that music, sound, language, snow and notification settings take effect and outlast a new
 * log-in, a relaunch or a minimised game. The scenarios change a setting on its page, leave in
 * different ways, and compare the client's state with the requests sent. Relaunch runs its
 * callback on the restarted game, so what is asserted there must have been kept outside the
 * running client.
 */
namespace Zund.Client.Tests.Accounts;

public sealed class SettingsScenarios
{
    [Scenario]
    public void MusicAndLanguageOutlastARestart()
    {
        using var game = Play.From(Saves.Midgame);
        game.Tap("Header Profile").Tap("ProfileOptions").Tap("Music Switch").Tap("Sound Switch");
        game.Tap("Change Language").Tap("Deutsch");
        game.LogIn().ShouldNotShow("ChangeLanguage");
        // Two entry requests, one from the start and one from the log-in that the new language
        // brings about.
        Assert.Equal(("de", 2), (Localization.Language, game.Sent("entry").Count));
        game.Relaunch(again =>
        {
            again.LogIn().Tap("Header Profile").Tap("ProfileOptions").ShouldShow("Deutsch").ShouldShow("switch_off");
            // Music and sound were both switched off before. Turning one back on must leave the
            // other alone, which the pair below checks.
            again.Tap("Sound Switch").ShouldShow("switch_on");
            Assert.Equal((false, true), (SoundManager.Instance.IsGameMusicOn, SoundManager.Instance.IsGameSFXOn));
        });
    }

    [Scenario]
    public void LeavingARightToLeftLanguageWaitsForTheNextStart()
    {
        using var game = Play.From(Saves.Midgame);
        Localization.Language = "ar";
        game.OpenMore("MoreMenuOptions").Tap("Snow Switch").Tap("Change Language").Tap("Chinese");
        game.ShouldShow("ChangeLanguageOnRestartDescription");
        // The choice must be kept but not applied: the language stays "ar" while the game runs and
        // becomes "zh" after the relaunch.
        Assert.Equal(("ar", false), (Localization.Language, GameManager.IsSnowFXOn));
        game.Relaunch(again => Assert.Equal("zh", Localization.Language));
    }

    [Scenario]
    public void OnlyChangedNotificationsAreSentAndTheyAreKept()
    {
        using var game = Play.From(Saves.Midgame);
        game.OpenMore("MoreMenuNotifications")
            .ShouldNotShow("PushTitle5")
            .Tap("PushCategoryTitle1")
            .Tap("PushCategoryTitle2");
        game.Tap("PushTextOnly", beside: "PushTitle5").Escape().Wait(1).Escape();
        game.Tap("Header Profile").Tap("ProfileNotifications").Tap("Switch", beside: "PushTitle14").Escape().Wait(1);
        // The second request repeats item 5 next to item 14, so a request carries the settings
        // that differ from On and not just the latest change. The comparison is on raw JSON text,
        // so the order of the keys counts too.
        Assert.Equal(
            ["""{"5":"textOnly"}""", """{"14":"off","5":"textOnly"}"""],
            game.Sent("changePushNotificationSettings").Select(body => body["pushNotificationSettings"]!.ToJsonString())
        );
        GameManager.Instance.InitGame();
        game.LogIn().Tap("Header Profile").Tap("ProfileNotifications").ShouldShow("switch_off");
        Assert.Equal(
            [(14u, PushSettingsItem.Off), (5u, PushSettingsItem.TextOnly)],
            Game.Instance.PushSettings.Where(item => item.Value != PushSettingsItem.On)
                .Select(item => (item.ItemId, item.Value))
        );
    }

    [Scenario]
    public void ANotificationStaysOffWhoeverClosesItsPage()
    {
        using var game = Play.From(Saves.Midgame);
        game.Tap("Header Profile").Tap("ProfileNotifications").Tap("Switch", beside: "PushTitle14");
        // The page is still open when the game is minimised, so the change must be kept without
        // the player closing it. The relaunch below puts the other page to the same test.
        game.Minimise(TimeSpan.FromMinutes(1)).LogIn();
        ShouldBeOff(14);

        game.OpenMore("MoreMenuNotifications").Tap("PushCategoryTitle2").Tap("PushOff", beside: "PushTitle5").Wait(1);
        game.Relaunch(again =>
        {
            again.LogIn();
            ShouldBeOff(14, 5);
        });

        // Compares the order as well as the ids: item 14 comes before item 5 in PushSettings.
        static void ShouldBeOff(params uint[] items) =>
            Assert.Equal(
                items,
                Game.Instance.PushSettings.Where(item => item.Value == PushSettingsItem.Off).Select(item => item.ItemId)
            );
    }
}
