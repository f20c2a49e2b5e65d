/*
 * Checks that a password request and a friend's code survive a server that goes away before it has
 * answered. Each scenario has its own LoseTheAnswer, which makes the server lag, taps the button,
 * stops the server and restarts it; the scenario then looks at what the player sees and can still
 * do.
 */
namespace Zund.Client.Tests.Accounts;

public sealed class LostWishScenarios
{
    private const string Address = "rowena@zund.example";

    [Scenario]
    public void AWishForANewPasswordOutlivesTheLink()
    {
        using var game = Play.From(Saves.NewPlayer).SecureAccount(Address, "drawbridge").LogOut();
        game.Tap("ForgotPasswordButton").Type("SignInEmail", Address);
        // With the server away for five seconds the player gets an error and must ask again. With
        // no extra delay, as in the next call, the same request must still succeed.
        LoseTheAnswer("ResetPasswordSend", seconds: 5).ShouldShow("PleaseTryAgainLater").Tap("Ok");
        LoseTheAnswer("ResetPasswordSend", seconds: 0).Wait(1).ShouldShow("ForgotPasswordAskHost");

        const string path = "/home/rowena/.local/share/zund/letters/password-1.txt";
        game.Server.Intercept = (_, _) => new(200, new { msg = new { letter = path } });
        game.Tap("Ok").Tap("Back").Tap("ForgotPasswordButton").Type("SignInEmail", Address).Tap("ResetPasswordSend");
        game.ShouldShow(path);

        Play LoseTheAnswer(string button, int seconds)
        {
            // Lag has to be on before the tap, or the answer could arrive before the server stops.
            game.Server.Lags = true;
            game.Tap(button).Wait(1).Server.Stop();
            game.Wait(seconds).Server.Lags = false;
            game.Server.Restart();
            return game.Wait(1);
        }
    }

    [Scenario]
    public void AFriendsCodeOutlivesTheLink()
    {
        using var game = Play.From(Saves.NewPlayer);
        game.OpenMore("ReferAFriend").Type("FriendCode", "NOBODY");
        LoseTheAnswer().WaitUntil(() => game.Shows("ActionNotCompleted"), 40);
        game.Wait(5);
        // The page may have closed or stayed open by now. Either way it must still hold the code
        // that was typed.
        if (!game.Shows("FriendCode"))
            game.OpenMore("ReferAFriend");
        Assert.Equal("NOBODY", game.Find<TextField>("FriendCode").Text);

        var code = LocalServer.Accounts.ReferralsArea.CodeOf(game.Lord("Aldric").Id);
        game.Retype("FriendCode", code);
        LoseTheAnswer().WaitUntil(() => game.Shows("OrderArrived"), 40).Wait(10).ShouldAgreeWithServer();
        Assert.NotNull(
            game.Server.With(player => player.Get<LocalServer.Accounts.ReferralsArea.Referrals>().ReferrerId)
        );

        Play LoseTheAnswer()
        {
            game.Server.Lags = true;
            game.Tap("ReferralVerify").Escape().Wait(1).Server.Stop();
            game.Wait(5).Server.Lags = false;
            game.Server.Restart();
            return game;
        }
    }
}
