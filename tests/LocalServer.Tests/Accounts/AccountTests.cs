/*
 * Tests how accounts are linked, registered and recovered, and how invitations and referrals pay,
 * by sending requests to a local server. TestGame holds the first player, already logged in, while
 * Connect opens a further client that has to send Entry before it counts as a player. The tests
 * look at the answers and also reach into the world through With and InWorld, to prove that a
 * refused request left nothing behind. Time moves by Wait and Reopen.
 */
using Zund.LocalServer.Accounts;
using Zund.LocalServer.City;
using Zund.LocalServer.Construction;

namespace Zund.LocalServer.Tests;

public class AccountTests
{
    private const string Entry = "connector.entryHandler.entry";
    private const string Register = "auth.authHandler.register";
    private const string Connect = "city.facebookHandler.connect";
    private const string Select = "city.facebookHandler.selectAccount";
    private const string SetReferrer = "city.facebookHandler.setReferrer";

    /// <summary>
    /// The first player links "ada" with the token "hers", and a second player then tries to get at
    /// that account. Without the link made at the start the later refusals would prove nothing.
    /// </summary>
    [Fact]
    public void AnIdentityCannotBeTakenWithoutItsToken()
    {
        using var game = new TestGame();
        game.Refused("auth.authHandler.logOut");
        game.Ask(Connect, new { facebookUserId = "ada", facebookAccessToken = "hers" });
        var thief = game.Connect();
        thief.Ask(Entry, new { newUid = "thief" });

        // A wrong token must not open the question of which account to keep, so the answer
        // "facebook" is refused as well.
        thief.Refused(Connect, new { facebookUserId = "ada", facebookAccessToken = "guess" });
        thief.Refused(Select, new { account = "facebook" });
        thief.Refused("city.googlePlayHandler.switchAccount");

        // A question does not outlast the link that it was about.
        thief.Ask(Connect, new { facebookUserId = "ada", facebookAccessToken = "hers" });
        // With the right token the question is open, but "other" is not an answer to it.
        thief.Refused(Select, new { account = "other" });
        // The first player unlinks between question and answer, so "facebook" is refused although
        // the token was right.
        game.Ask("city.facebookHandler.disconnect");
        thief.Refused(Select, new { account = "facebook" });
    }

    [Fact]
    public void WhatIsMalformedOrAStrangersChangesNothing()
    {
        // Each row pairs a sound body with a malformed one for the same route. The stranger has
        // not logged in and sends the sound body, the player sends the malformed one, so each
        // refusal has a single cause.
        using var game = new TestGame();
        var stranger = game.Connect();
        (string Route, object Sound, object Malformed)[] requests =
        [
            (Register, new { email = "a@b.cd", password = "drawbridge" }, new { email = "a@b.cd", password = "short" }),
            (
                Register,
                new { email = "a@b.cd", password = "drawbridge" },
                new { email = "a@b.cd\nTo: x", password = "drawbridge" }
            ),
            (Connect, new { facebookUserId = "ada", facebookAccessToken = "t" }, new { facebookUserId = "ada" }),
            (
                "city.googlePlayHandler.connect",
                new { googlePlayUserId = "ada", googlePlayAccessToken = "t" },
                new { googlePlayUserId = "", googlePlayAccessToken = "t" }
            ),
            (
                "city.facebookHandler.logInviteRequest",
                new { inviteTokens = new[] { "a" } },
                new { inviteTokens = new[] { "a", "" } }
            ),
        ];
        foreach (var (route, sound, malformed) in requests)
        {
            stranger.Refused(route, sound);
            game.Refused(route, malformed);
        }
        // A client that has not logged in may ask for a new password, as the next test does, so
        // what is refused here is the address with a path in it.
        stranger.Refused("connector.accountHandler.resetPassword", new { email = "../../a@b.cd" });
        Assert.Empty(game.Server.InWorld(world => world.Get<AccountBook>().Logins));
        Assert.Empty(game.With(player => player.Get<FriendsArea.Invitations>().Tokens));
    }

    [Fact]
    public void ALetterIsPrivateAndExpiresAndLocksNobodyOut()
    {
        var folder = Directory.CreateTempSubdirectory("zund-");
        // The inner block ends the game before the files are read and the folder is deleted below.
        using (var game = new TestGame(dataFolder: folder.FullName))
        {
            game.Ask(Register, new { email = "a@b.cd", password = "drawbridge" });
            // The address is a new one, so it is refused because this account has registered
            // already.
            game.Refused(Register, new { email = "second@b.cd", password = "drawbridge" });
            // The capital A shows that the case of the address does not matter.
            game.Connect().Ask("connector.accountHandler.resetPassword", new { email = "A@b.cd" });
            var letter = folder.GetFiles("password-*", SearchOption.AllDirectories).Single();
            Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, letter.UnixFileMode);

            // One minute more than an hour, after which the password in the letter must no longer
            // work.
            game.Reopen(TimeSpan.FromMinutes(61));

            // The password is the one line of the letter that is indented by four spaces. It now
            // gives 1003, while the player's own password still gives 200, so asking for a letter
            // has not replaced it.
            Assert.Equal(1003, SignIn(File.ReadLines(letter.FullName).Single(line => line.StartsWith("    ")).Trim()));
            Assert.Equal(200, SignIn("drawbridge"));

            int SignIn(string password) =>
                (int)
                    game.Connect()
                        .Send(
                            Entry,
                            new
                            {
                                newUid = "other",
                                loginType = "email",
                                email = "a@b.cd",
                                password,
                            }
                        )["code"]!;
        }
        Assert.All(folder.GetFiles(), file => Assert.DoesNotContain("drawbridge", File.ReadAllText(file.FullName)));
        folder.Delete(recursive: true);
    }

    [Fact]
    public void ReferralRewardsFollowTheCastleOnceAndTheReferralsAreLimited()
    {
        using var game = new TestGame();
        var code = new { referralCode = ReferralsArea.CodeOf(1) };
        List<string?> errors = [];
        // The bound is inclusive, so one friend more than the limit tries. Distinct keeps the
        // order of first appearance, hence null for those accepted and then the one message.
        for (var i = 0; i <= ReferralTable.Instance.MostReferrals; i++)
        {
            var friend = game.Connect();
            friend.Ask(Entry, new { newUid = $"friend{i}" });
            errors.Add((string?)friend.Send(SetReferrer, code)["msg"]?["errorMessage"]);
            // A second try by the same friend fails, also for the last one, whose first try was
            // refused.
            Assert.Equal(500, (int)friend.Send(SetReferrer, code)["code"]!);
        }
        Assert.Equal([null, "max number of referrals reached"], errors.Distinct());

        var gold = game.Server.InWorld(world =>
        {
            // Player 3 is the first of the friends. The events are raised by hand, so the castle's
            // level is set beforehand to agree with them. The farm must add nothing to the sums.
            var friend = world.GetPlayer(3);
            var town = friend.Get<Town>();
            town.Buildings[0] = town.Buildings[0] with { Level = 5 };
            friend.Raise(new BuildingFinished(BuildingType.Castle, 5));
            friend.Raise(new BuildingFinished(BuildingType.Farm, 2));
            return (world.GetPlayer(1).Wallet.Gold, friend.Wallet.Gold);
        });
        // The referrer has 500, 200 for each of ten friends and 300 for the one castle, 2800 in
        // all. The friend has 500 + 200 + 300 = 1000.
        Assert.Equal((500L + 10 * 200 + 300, 500L + 200 + 300), gold);
    }

    [Fact]
    public void SomeOfTheInvitedFriendsFollow()
    {
        using var game = new TestGame();
        var gold = game.With(player => player.Wallet.Gold);
        game.Ask(
            "city.facebookHandler.logInviteRequest",
            new { inviteTokens = Enumerable.Range(1, 7).Select(friend => $"friend {friend}") }
        );

        // Of the seven invited, three have followed after five days. At 200 a referral that is at
        // least 600 gold, and the upper bound leaves room for what their castles earn.
        game.Wait(TimeSpan.FromDays(5));

        var referrals = game.Ask("city.facebookHandler.getReferrals")["referrals"]!.AsArray();
        Assert.Equal(3, referrals.Count);
        Assert.InRange(game.With(player => player.Wallet.Gold) - gold, 600, 3000);
    }
}
