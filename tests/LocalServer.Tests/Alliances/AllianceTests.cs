/*
 * Tests alliances from founding to the last member's leaving: ranks, invitations, applications,
 * help and reinforcements. The player starts as a member of an alliance in a world of few lords,
 * so many tests begin by leaving it. Lords are fetched by name and made to act through Does, Asks
 * or Attacks, while Server.LordsAct lets them act by themselves. Marches and answers take game
 * time, so Wait has to come between an act and the check of its effect.
 */
using Zund.LocalServer.Alliances;
using Zund.LocalServer.Chat;
using Zund.LocalServer.Marches;

namespace Zund.LocalServer.Tests;

public sealed class AllianceTests : IDisposable
{
    private const string Route = "city.allianceHandler.";
    private const string AsOfficer = Route + "allianceManagement";
    private const string AsCandidate = Route + "playerManagement";

    private readonly TestGame _game = new(Seed.Midgame, WorldSize.Few);

    /// <summary>
    /// Taken anew at each use, so it shows the alliance and rank of the moment.
    /// </summary>
    private PlayerSummary Own => _game.With(player => player.World.Summary(player.Id));

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// The columns are the player's rank, the lord, the rank he is to get, and whether the move and
    /// the kick succeed. A new rank must be below the player's own: with rank 3 he may move Wynn to
    /// 2 but not to 3. Rank 3 is enough to move Wynn, but no row allows a kick below rank 4.
    /// </summary>
    [Theory]
    [InlineData(2, "Wynn", 1, false, false)]
    [InlineData(3, "Wynn", 2, true, false)]
    [InlineData(3, "Wynn", 3, false, false)]
    [InlineData(3, "Isolde", 1, false, false)]
    [InlineData(4, "Isolde", 1, true, true)]
    [InlineData(4, "Isolde", 5, false, true)]
    [InlineData(4, "Corwin", 3, false, false)]
    [InlineData(4, "Brenna", 1, false, false)]
    [InlineData(4, "Grimbold", 2, false, false)]
    public void Rank_decides_whom_a_member_may_move_and_kick(
        int own,
        string name,
        int newRank,
        bool mayMove,
        bool mayKick
    )
    {
        _game.With(player => player.SetRank(own));
        var memberId = _game.Lord(name).Id;
        // The move is tried before the kick, as a lord who was kicked is no longer a member to be
        // moved.
        Assert.Equal(mayMove, IsServed("setUserRank", new { memberId, newRank }));
        Assert.Equal(mayKick, IsServed("kick", new { memberId }));
        // An AllianceId of 0 means that the lord is in no alliance.
        Assert.Equal(mayKick, _game.Lord(name).Summary.AllianceId == 0);
        Assert.Equal(own >= 4, IsServed("setStatus", new { status = "join" }));
        Assert.Equal(own >= 4, IsServed("applications"));
        Assert.Equal(
            own >= 4,
            IsServed("allianceManagement", new { action = "invite", userId = _game.Lord("Pippin").Id })
        );
        // Refused at the ranks of the table, 2 to 4.
        Assert.False(IsServed("setCountryCode", new { code = "DE" }));
    }

    [Fact]
    public void Founding_checks_the_texts_and_an_alliance_outlives_its_leader_but_not_its_last_member()
    {
        // Fails because the player is still a member, so he has to leave before the texts can be
        // tested.
        Assert.False(IsServed("createAlliance", new { name = "Lanterns", acronym = "LAN" }));
        _game.Ask(Route + "leave");
        // One fault a row: a name too short, an acronym too long, markup, a name in use and an
        // acronym in use. The last two differ from the existing ones in case, which must not help.
        foreach (
            var (name, acronym) in new[]
            {
                ("La", "LAN"),
                ("Lanterns", "LANT"),
                ("<b>Lanterns", "LAN"),
                ("iron ravens", "LAN"),
                ("Lanterns", "oak"),
            }
        )
            _game.Refused(Route + "createAlliance", new { name, acronym });
        var id = Found();
        // Odile joins so that there is somebody to inherit the lead. When she leaves too, the
        // alliance is gone: it cannot be joined and its acronym is free again.
        _game.Lord("Odile").Does("seekAlliance");

        _game.Ask(Route + "leave");
        Assert.Equal(Membership.LeaderRank, _game.Lord("Odile").Summary.AllianceRank);
        _game.Lord("Odile").Asks(Route + "leave");
        Assert.False(IsServed("join", new { id }));
        Assert.False((bool)_game.Ask(Route + "checkAcronym", new { acronym = "LAN" })["acronymTaken"]!);
    }

    [Fact]
    public void Only_the_first_membership_pays()
    {
        // A new player is needed here, as his castle is too low to found and he has not yet been
        // paid for joining.
        using var game = new TestGame(Seed.New, WorldSize.Few);
        var gold = game.With(player => player.Wallet.Gold);
        Assert.Equal(
            "ServerCastleTooLowToFound",
            game.Refused(Route + "createAlliance", new { name = "Lanterns", acronym = "LAN" })
        );
        game.Ask(Route + "join", new { allianceAcronym = "OAK" });
        game.Ask(Route + "leave");
        game.Ask(Route + "join", new { allianceAcronym = "MIL" });
        // He joined two alliances, but the 100 gold came once.
        Assert.Equal(gold + 100, game.With(player => player.Wallet.Gold));
    }

    [Fact]
    public void A_guarded_alliance_is_entered_by_application_and_a_closed_one_by_an_invitation_that_holds()
    {
        _game.Ask(Route + "leave");
        // The two alliances differ: dawn takes applications, while the ravens refuse them and need
        // an invitation. Without one, accepting is refused too.
        var (dawn, ravens) = (_game.Lord("Seraphine").Summary.AllianceId, _game.Lord("Aldric").Summary.AllianceId);
        Assert.False(IsServed("join", new { id = dawn }));
        _game.Refused(AsCandidate, new { action = "apply", allianceId = ravens });
        _game.Refused(AsCandidate, new { action = "accept", allianceId = ravens });

        _game.Lord("Aldric").Does("invite");
        // After 25 hours the invitation has lapsed, so a second one is needed.
        _game.Wait(TimeSpan.FromHours(25));
        _game.Refused(AsCandidate, new { action = "accept", allianceId = ravens });
        _game.Lord("Aldric").Does("invite");
        _game.Ask(AsCandidate, new { action = "accept", allianceId = ravens });
        // An invitation is used up when it is accepted, so it does not let him back in after
        // leaving.
        _game.Ask(Route + "leave");
        _game.Refused(AsCandidate, new { action = "accept", allianceId = ravens });

        _game.Ask(AsCandidate, new { action = "apply", allianceId = dawn });
        // Half a minute is enough for the lords of dawn to accept him.
        _game.Wait(TimeSpan.FromSeconds(30));
        Assert.Equal(dawn, (int)_game.LastPush("onRefreshUser")["user"]!["allianceId"]!);
    }

    [Fact]
    public void Lords_answer_a_founders_invitation_and_leave_their_applications_to_him()
    {
        _game.Ask(Route + "leave");
        var id = Found();
        // With the status "join" a newcomer has to apply, so Odile ends up among the applications.
        // Without it, as in the founding test, she becomes a member at once.
        _game.Ask(Route + "setStatus", new { status = "join" });
        _game.Lord("Odile").Does("seekAlliance");
        _game.Ask(AsOfficer, new { action = "invite", userId = _game.Lord("Pippin").Id });
        // Aldric already has an alliance, and Farouk has never applied, so neither request can be
        // served.
        _game.Refused(AsOfficer, new { action = "invite", userId = _game.Lord("Aldric").Id });
        _game.Refused(AsOfficer, new { action = "accept", userId = _game.Lord("Farouk").Id });
        _game.Wait(TimeSpan.FromMinutes(1));

        // Pippin has accepted and his invitation is gone, but Odile still waits, as the decision
        // on her is the founder's. No letter about an applicant was sent to him either.
        Assert.Equal(id, _game.Lord("Pippin").Summary.AllianceId);
        Assert.Empty(_game.Ask(Route + "invites")["invites"]!.AsArray());
        Assert.Equal(
            "Odile",
            (string)Assert.Single(_game.Ask(Route + "applications")["applications"]!.AsArray())!["name"]!
        );
        Assert.DoesNotContain(
            _game.With(player => player.PeekAll<Conversation>()),
            letter => letter.Subject.Text == "LetterApplicantSubject"
        );
    }

    [Fact]
    public void Left_to_themselves_the_lords_bring_a_new_alliance_to_life()
    {
        _game.Ask(Route + "leave");
        Found();
        // From here on the lords act without being told, for two hours of game time.
        _game.Server.LordsAct = true;
        for (var minute = 0; minute < 120; minute++)
            _game.Wait(TimeSpan.FromMinutes(1));

        // More than two means the founder and at least two lords.
        Assert.True((int)_game.Ask("city.cityHandler.getAlliance")["alliance"]!["members_count"]! > 2);
        Assert.Contains(_game.Client.Received, message => message.Route == "onHelpRequest");
    }

    [Fact]
    public void A_help_pays_once_and_only_up_to_the_days_limit()
    {
        var before = _game.With(player => player.Get<Membership>().Points);
        // Starts the day at 9,850 points, 150 short of the limit of 10,000. A help is worth 100,
        // so the rounds pay 100, then the remaining 50, then nothing, which makes the totals +100,
        // +150 and +150.
        _game.With(player => player.Set(new HelpPoints(player.Now, 9_850)));
        for (var round = 0; round < 3; round++)
        {
            _game.Lord("Brenna").Does("askForHelp");
            var helpRequests = _game.With(HelpArea.Awaiting);
            // The requests are sent twice within one call and once more in the next, and must
            // still pay a single time.
            _game.Ask("city.cityHandler.helpAll", new { helpRequests = helpRequests.Concat(helpRequests) });
            _game.Ask("city.cityHandler.helpAll", new { helpRequests });
            Assert.Equal(before + (round == 0 ? 100 : 150), (int)_game.LastPush("onRefreshAlliancePoints")["total"]!);
        }
        // The points from helping count by the day, so the next log in shows 0.
        _game.Wait(TimeSpan.FromDays(1));
        _game.LogInAgain();
        Assert.Equal(0, (int)_game.Client.State["alliancePoints"]!["pointsFromHelping"]!);
    }

    [Fact]
    public void Leaving_sends_guests_and_garrisons_home()
    {
        var host = _game.Lord("Brenna").Summary;
        // Sets up both directions: 500 of the player's troops go to Brenna, and Corwin's come to
        // him.
        _game.With(player => player.SendMarch(MarchType.Reinforce, host.Castle, player.Detach(count: 500)));
        _game.Lord("Corwin").Does("reinforce");
        _game.Wait(TimeSpan.FromMinutes(10));
        // State comes with the log in, so a new one is needed to see the troops that have arrived.
        _game.LogInAgain();
        var sent = Assert.Single(_game.Client.State["reinforcements"]!["activeMarches"]!.AsArray())!;
        // What the player has sent must agree with what the host's embassy says it received.
        Assert.Equal(
            (int)sent["troopCount"]!,
            (int)_game.Ask("city.cityHandler.getTargetEmbassy", host.Castle)["totalReinforcements"]!["received"]!
        );
        Assert.True((int)_game.Client.State["embassy"]!["totalReinforcements"]!["received"]! > 0);
        // The embassy of a lord outside the alliance stays hidden, and from Corwin there is
        // nothing to recall, as the player has no troops with him.
        _game.Refused("city.cityHandler.getTargetEmbassy", _game.Lord("Aldric").Summary.Castle);
        _game.Refused("city.cityHandler.recallReinforcements", new { playerId = _game.Lord("Corwin").Id });

        // Both counts drop to 0 on leaving, but the troops still have to walk home, so the marches
        // end only after the wait.
        _game.Ask(Route + "leave");
        Assert.Equal(0, (int)_game.LastPush("onRefreshReinforcementsSent")["troopCount"]!);
        Assert.Equal(0, (int)_game.LastPush("onReinforcementsReleased")["totalReinforcements"]!["received"]!);
        _game.Wait(TimeSpan.FromMinutes(10));
        Assert.Empty(_game.With(player => player.World.AllMarches()));
    }

    [Fact]
    public void Lords_send_what_a_player_lacks_and_troops_when_he_is_attacked()
    {
        // Spends the whole stock of iron to create the lack that Brenna is to make good.
        _game.With(player => player.Wallet.Spend(ResourceType.Iron, player.Wallet.Amount(ResourceType.Iron)));
        _game.Lord("Brenna").Does("sendResources");
        _game.Wait(TimeSpan.FromMinutes(5));
        Assert.True(_game.With(player => player.Wallet.Amount(ResourceType.Iron)) > 0);

        // The lords must be acting before the attack, as the reinforcement is expected at once,
        // with no wait in between.
        _game.Server.LordsAct = true;
        _game.Lord("Aldric").Attacks();
        Assert.Contains(
            _game.With(player => player.World.AllMarches()),
            march => march.Type == MarchType.Reinforce && march.TargetPlayerId == Own.Id
        );
        // Switched off so that no new help sets out on its own during the four hours, by which
        // time the guests must have left the castle.
        _game.Server.LordsAct = false;
        _game.Wait(TimeSpan.FromHours(4));
        Assert.Empty(_game.With(player => player.World.Holders(player.Profile.Castle)));
    }

    /// <summary>
    /// Needs a player without an alliance, and returns the id of the new one.
    /// </summary>
    private int Found()
    {
        _game.Ask(Route + "createAlliance", new { name = "Lanterns", acronym = "LAN" });
        return Own.AllianceId;
    }

    /// <summary>
    /// Turns a refusal into false, so that a test can compare it with what it expects. A request
    /// that is served does take effect, so the order of the calls matters.
    /// </summary>
    private bool IsServed(string method, object? body = null) =>
        (int)_game.Client.Send(Route + method, body)["code"]! == 200;
}
