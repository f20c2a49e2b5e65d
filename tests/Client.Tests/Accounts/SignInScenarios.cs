/*
 * Takes the player through the sign-in form and what surrounds it: securing a kingdom with an
 * address and password, logging out, resetting a password, switching kingdoms and being banned.
 * Most scenarios first bring a kingdom into the needed state with SecureAccount, StartNewAccount
 * or LogOut. They then use the form as a player would and finish with checks on the screen, on the
 * client's statics or on the requests sent. Several stop the server, intercept its replies or let
 * hours pass while the form is open.
 */
using Zund.LocalServer;

namespace Zund.Client.Tests.Accounts;

public class SignInScenarios
{
    private const string Address = "rowena@zund.example";
    private const string Password = "drawbridge";

    private static User Me => Game.Instance.User;

    [Scenario]
    public void ASecuredKingdomOpensWithItsPasswordOnly()
    {
        using var game = Play.From(Saves.Midgame);
        // Stands for data left by the current kingdom, which logging out has to remove.
        Preferences.SetString("battleRoyaleTroops", "{}");
        // After a log-out there is no kingdom to go back to, so the form must not offer Close.
        // When the player is merely switching, it does.
        game.SecureAccount(Address, Password).LogOut().ShouldNotShow("Close");
        Assert.False(Preferences.Has("battleRoyaleTroops"));

        game.Escape().ShouldShow("CloseGameTitlePopUp").Tap("Cancel").Wait(TimeSpan.FromMinutes(30));
        // A refusal keeps the address in the form but must not leave the rejected password
        // readable.
        game.SignIn(Address, "portcullis").ShouldShow("InvalidLoginCredentials", Address).ShouldNotShow("portcullis");
        // The address is accepted in capitals, while accountEmail must hold the spelling it was
        // registered with.
        game.SignIn(Address.ToUpperInvariant(), Password).LogIn().ShouldNotShow("SignInTitle");

        Assert.Equal(("Rowena", Address), (Me.Name, AccountManager.accountEmail));
        game.ShouldRecover().ShouldAgreeWithServer().LogOut();
        Assert.DoesNotContain(Password, game.Reports + string.Concat(game.Logged));
        game.Relaunch(again =>
        {
            again.Wait(30).ShouldShow("SignInTitle").ShouldNotShow("InvalidLoginCredentials");
            again.SignIn(Address, "portcullis").ShouldShow("InvalidLoginCredentials", Address);
            again.SignIn(Address, Password).LogIn().Wait(4).ShouldRecover();
            Assert.Equal("Rowena", Me.Name);
        });
    }

    [Scenario]
    public void TheRegistrationSaysWhatIsWrong()
    {
        // Registers the address for a first kingdom, so that the new account later finds it taken.
        using var game = Play.From(Saves.NewPlayer).SecureAccount(Address, Password).StartNewAccount();
        game.Tap("Header Profile").Tap("ProfileAccount").Tap("SecureAccount").ShouldShow("SecureAccountDescription");

        game.Tap("Terms").Register(Address, Password).ShouldShow("Please accept").Tap("Terms");
        game.Register("rowena", Password).ShouldShow("EmailAddressNotValid");
        // Both mistakes are present, an empty password and a different repetition. The mismatch is
        // the one that must be reported.
        game.Register(Address, "", "x").ShouldShow("PasswordsDontMatch");
        game.Register(Address, "").ShouldShow("FieldsEmpty");
        // Five characters are refused, while the six of "123456" are enough for the request to be
        // sent.
        game.Register(Address, "12345").ShouldShow("PasswordTooShort");
        // The single request is the one from SecureAccount above. The mistakes tried so far must
        // be caught before anything is sent.
        Assert.Single(game.Sent("register"));
        game.Register(Address, "123456").ShouldShow("Email already exists.");
        game.Register("two words@zund.example", "123456").ShouldShow("RegistrationFailed");

        game.Server.Lags = true;
        // The button is tapped again and the address changed while the answer is held back. The
        // message must name the address that was sent, not the one now in the field.
        game.Register("new@zund.example", "123456").Tap("RegisterButton").Retype("SignInEmail", "other@zund.example");
        game.Server.Lags = false;
        game.ShouldShow("now belongs to new@zund.example").Tap("Continue").ShouldRecover().ShouldAgreeWithServer();
        // One from SecureAccount, one for the taken address, one for the address with a space and
        // one for the new address. The second tap on the button must not add a fifth.
        Assert.Equal(4, game.Sent("register").Count);
    }

    [Scenario]
    public void TheLettersPasswordReplacesTheForgottenOne()
    {
        using var game = Play.From(Saves.NewPlayer).SecureAccount(Address, Password).LogOut();

        game.Tap("ForgotPasswordButton").Type("SignInEmail", "who@zund.example").Tap("ResetPasswordSend");
        game.ShouldShow("ForgotPasswordFailed").Tap("Close").Retype("SignInEmail", Address).Tap("ResetPasswordSend");
        game.ShouldShow("ForgotPasswordAskHost").Tap("Close").Tap("Back");
        // Single also proves that the request for the unknown address wrote no letter.
        var letter = Directory.GetFiles(Path.Combine(game.DataFolder, "letters")).Single();
        // The password is the one line in the letter that is indented by four spaces.
        var password = File.ReadLines(letter).Single(line => line.StartsWith("    ")).Trim();

        game.SignIn(Address, password).LogIn().Wait(TimeSpan.FromHours(2)).LogOut();
        // Once its password has been used, the letter must not stay on the disk.
        Assert.False(File.Exists(letter));
        game.SignIn(Address, Password).ShouldShow("InvalidLoginCredentials").SignIn(Address, password).LogIn();
    }

    [Scenario]
    public void TheBeginnersArrowStaysInHisKingdom()
    {
        using var game = Play.From(Saves.Midgame).SecureAccount(Address, Password).StartNewAccount();
        game.Tap("Kingdom").Wait(2);
        QuestHelper.Instance.GuideQuest(GameManager.Instance.recommendedQuest.Value!);
        game.WaitUntil(() => UIManager.Instance.ActiveGuideArrow != null);

        game.OpenMore("MoreMenuAccount").Tap("SignInOtherAccount").Tap("Ok").SignIn(Address, Password).LogIn();
        // Looks 150 times, three frames apart, because an arrow that came back late would escape a
        // single check.
        for (var time = 0; time < 150; time++)
        {
            Assert.Null(UIManager.Instance.ActiveGuideArrow);
            game.Frames(3);
        }
    }

    [Scenario]
    public void APlayerWhoThinksBetterOfSwitchingGetsBackToHisKingdom()
    {
        using var game = Play.From(Saves.Midgame);
        var id = Me.Id;
        // It finishes while the city is gone from the screen.
        game.TapBuilding(BuildingsTypes.UNIVERSITY).Tap("RingUpgrade").Tap("Upgrade").Wait(1);
        Assert.NotNull(Game.Instance.BuildingTimers[1]);
        game.OpenMap().OpenMore("MoreMenuAccount").Tap("SignInOtherAccount").Tap("Ok").Wait(TimeSpan.FromHours(12));

        // Neither identity has a kingdom, and each refusal must leave its button working.
        foreach (
            var service in (string[])["ServiceFacebook", "ServiceFacebook", "ServiceGooglePlay", "ServiceGooglePlay"]
        )
            game.Tap(service).Tap("Sam Okoro").Wait(1).ShouldShow("InvalidLoginCredentials");
        game.Tap("Close").LogIn().ShouldRecover().ShouldAgreeWithServer();

        Assert.Equal(id, Me.Id);
    }

    [Scenario]
    public void TheServersClockIsFollowed()
    {
        using var game = Play.From(Saves.NewPlayer);
        // Puts the client's clock an hour off, so that the log-in has something to correct.
        Game.Instance.TimeOffset = TimeSpan.FromHours(-1);
        GameManager.Instance.InitGame();
        game.LogIn();
        Assert.InRange(Game.Instance.TimeOffset, TimeSpan.FromSeconds(-1), TimeSpan.FromSeconds(1));
    }

    [Scenario]
    public void TheSignInFormLeavesNoWindowBehind()
    {
        using var game = Play.From(Saves.Midgame);
        // A screen takes a moment to open, in which the player can open a window under it.
        GameManager.Instance.ScreenManager.Show<UnityUIPlayerPofile>();
        GameManager.Instance.OpenMail();

        game.Tap("ProfileAccount").Tap("SignInOtherAccount").Tap("Ok").Tap("Close").LogIn().ShouldRecover();
    }

    [Scenario]
    public void ANetworkThatComesBackLeavesTheSignInFormAlone()
    {
        using var game = Play.From(Saves.NewPlayer).SecureAccount(Address, Password);

        game.OpenMore("MoreMenuAccount").Tap("SignInOtherAccount").Tap("Ok");
        // The form is tested twice, first opened from a running kingdom, where Close leads back,
        // and then after a log-out.
        LoseNetworkWhileTyping().Tap("Close").LogIn().LogOut();
        LoseNetworkWhileTyping().Tap("ForgotPasswordButton").Type("SignInEmail", Address).Tap("ResetPasswordSend");
        game.ShouldShow("ForgotPasswordAskHost");

        Play LoseNetworkWhileTyping()
        {
            game.Type("SignInEmail", "rowe").IsOnline = false;
            game.Server.Stop();
            game.Wait(60).IsOnline = true;
            game.Server.Restart();
            // The half-typed address is the evidence: a reconnection that rebuilt or closed the
            // form would lose "rowe".
            return game.Wait(60).ShouldShow("SignInTitle", "rowe");
        }
    }

    [Scenario]
    public void ARefusedLogOutChangesNothing()
    {
        using var game = Play.From(Saves.NewPlayer).SecureAccount(Address, Password);
        // A reply of 201 must count as a refusal. The player sees the error and stays in the
        // kingdom.
        game.Server.Intercept = (route, _) => route.EndsWith("logOut") ? new Reply(201) : null;

        game.OpenMore("MoreMenuAccount").Tap("Logout").Tap("Ok").ShouldShow("PleaseTryAgainLater").ShouldRecover();
    }

    [Scenario]
    public void ABanCountsDownAndThenLetsThePlayerIn()
    {
        using var game = Play.From(Saves.NewPlayer);

        Ban(new { message = "Cheating" }).ShouldShow("Indefinetly", "Cheating").Tap("BannedContactSupport");
        Assert.Contains("subject=Account%20banned&body=Account%20banned%20for%3A%20Cheating", game.Browser.Opened[0]);

        // Ban waits one second, so 89.9 of the 90.9 seconds are left and the display shows 01:29.
        // Intercept is cleared at once, so the log-in after the ban reaches the server.
        Ban(new { bannedUntil = game.Time.GetUtcNow().AddSeconds(90.9) }).ShouldShow("01:29").Server.Intercept = null;
        // After 85 more seconds 4.9 are left and the ban must still show. Six more take it past
        // its end.
        game.Wait(85).ShouldShow("BannedTitle").Wait(6).LogIn().ShouldNotShow("BannedTitle").ShouldRecover();

        Play Ban(object msg)
        {
            game.Server.Intercept = (route, _) => route.EndsWith(".entry") ? new Reply(1005, new { msg }) : null;
            GameManager.Instance.InitGame();
            return game.Wait(1);
        }
    }

    [Scenario]
    public void TheNextPlayerHearsNothingThatWasMeantForTheLast()
    {
        using var game = Play.From(Saves.Midgame).SecureAccount(Address, Password);
        // Queues more notifications than can be shown before the account changes, so some would
        // still be waiting if the queue were not emptied.
        for (var i = 0; i < 30; i++)
            UINotification.Instance.ShowReceived($"For Rowena {i}");
        game.StartNewAccount();
        Assert.DoesNotContain(game.Texts, text => text == "400k");
        game.Wait(5).ShouldNotShow("For Rowena");
    }
}
