/*
 * Keeps a screen open while boosts end, days turn, ranks change or stocks shrink, and checks that
 * it shows and does what the server would now accept. The usual path is to open the screen,
 * remember what it says, change the player through Server.With or move the clock with Jump, wait
 * for the client to catch up, and compare. The last scenario applies this to whole tours of
 * screens, with Reopening as the judge of whether a screen has fallen behind.
 */
using Zund.Client.Tests.Harness;
using Zund.LocalServer;
using Zund.LocalServer.Alliances;
using Zund.LocalServer.Bonuses;
using Zund.LocalServer.City;
using Zund.LocalServer.Events;
using static tovo.City.BuildingsTypes;

namespace Zund.Client.Tests.UI;

/// <summary>Screens that stay open while the kingdom works on.</summary>
public class UpToDateScenarios
{
    [Scenario]
    public void TheUpgradeScreenAsksForWhatTheServerWillTakeWhenABoostEnds()
    {
        using var game = Play.From(Saves.Midgame);
        // The boost must still run when the first price is read and be over after the jump, hence
        // the same two minutes in both places.
        game.Server.With(player =>
            player.GrantBoost(BoostKind.Named("constructionSpeed"), TimeSpan.FromMinutes(2), 900)
        );
        game.Wait(1).TapBuilding(WALLS).Tap("RingUpgrade").Wait(1);
        var walls = game.Building(WALLS).building!;
        var boosted = UpgradePlan.For(walls).GoldCost;
        game.ShouldShow(Utils.FormatNumber(boosted));

        game.Jump(TimeSpan.FromMinutes(2)).Wait(3);

        // The gold is read before the tap. Finding the button by the new price proves that the
        // screen was redrawn, and the fall in gold proves that the server charged the same sum.
        var (gold, price) = (Game.Instance.GoldAmount, UpgradePlan.For(walls).GoldCost);
        Assert.NotEqual(boosted, price);
        game.Tap(Utils.FormatNumber(price)).Wait(2);
        Assert.Equal(gold - price, Game.Instance.GoldAmount);
    }

    [Scenario]
    public void NothingIsBoughtIfItGrowsDearerWhileThePlayerIsAsked()
    {
        using var game = Play.From(Saves.Midgame);
        game.Server.With(player =>
            player.GrantBoost(BoostKind.Named("constructionSpeed"), TimeSpan.FromMinutes(2), 900)
        );
        game.Wait(1);
        var boosted = UpgradePlan.For(game.Building(WALLS).building!).GoldCost;
        // Exactly the boosted price makes the purchase affordable at the moment the player is
        // asked.
        game.Server.With(player => player.Wallet.Gold = boosted);
        game.TapBuilding(WALLS).Tap("RingUpgrade").Tap("Upgrade Now").ShouldShow("GoldSpendConfirmationPopupText");

        game.Server.With(player => player.Wallet.Gold = 1000);
        // The boost ends while the question is still open, so Ok confirms an outdated price. The
        // player must get a notice instead, and the 1000 gold must stay whole.
        game.Jump(TimeSpan.FromMinutes(2)).Wait(3).Tap("Ok").Wait(1).ShouldShow("ServerOfferHasChanged");
        Assert.Equal(1000u, Game.Instance.GoldAmount);
        Assert.True(UpgradePlan.For(game.Building(WALLS).building!).GoldCost > boosted);
    }

    [Scenario]
    public void AMissionSaysWhatExperienceItBringsWhenABoostEnds()
    {
        using var game = Play.From(Saves.Midgame);
        game.Server.With(player => player.GrantBoost(BoostKind.Named("moreLordXp"), TimeSpan.FromMinutes(2), 100));
        game.Wait(1).Tap("Open Quests").Wait(1);
        var boosted = Experience();

        game.Jump(TimeSpan.FromMinutes(2)).Wait(3);

        // A boost of 100 doubles the reward: if 200 was shown with it, 100 must be shown after it.
        Assert.Equal(boosted, 2 * Experience());

        // Reads the number from the screen rather than from the rules, taking the first reward
        // with the experience icon. The label must hold a bare integer, or parsing throws.
        static int Experience()
        {
            var reward = Stage
                .Root.GetAllInChildren<QuestRewardItem>()
                .First(shown => shown.Node.GetAllInChildren<Image>().Any(icon => icon.SpriteName == "xp_l"));
            return int.Parse(reward.Node.GetInChildren<Label>()!.Text);
        }
    }

    [Scenario]
    public void NewsLeavesWhatIsChosenAndScrolledAsItWas()
    {
        using var game = Play.From(Saves.Midgame);
        game.TapBuilding(BARRACKS).Tap("Train").Wait(1);
        var slider = game.Find("Stepper").GetInChildren<Slider>()!;
        slider.Value = 7;
        var count = TrainingRules.TotalTroops;
        game.Server.With(player => player.Get<Army>().Home.Add(TroopTable.Of(1, TroopType.Infantry), 40));
        // Seeing the total grow by 40 proves that the news has reached this screen, without which
        // the unchanged slider would prove nothing.
        game.Wait(1).ShouldShow(Utils.FormatNumberKilo(count + 40));
        Assert.Equal(7, slider.Value);
    }

    [Scenario]
    public void ANewDayBringsItsEventsAndLimitsToWhoStays()
    {
        using var game = Play.From(Saves.Midgame);
        // Seven jumps of one day pass through every weekday in a single session, with no new login
        // between them.
        for (var day = 0; day < 7; day++)
        {
            // The count is made nonzero on each round, so the zero below can only come from the
            // change of day.
            Game.Instance.FBGoldCollectedCount = 9;
            game.Jump(TimeSpan.FromDays(1)).Wait(3);
            Assert.Equal(0, Game.Instance.FBGoldCollectedCount);
            // Both sides become sorted pairs of type and finish time, so the order in which the
            // client holds its events does not matter. Activities still known but no longer
            // running are left out.
            Assert.Equal(
                Calendar.Running(game.Time.GetUtcNow()).Select(running => (running.Activity, running.FinishAt)).Order(),
                Game.Instance.GameEvents.Where(known => known.IsRunningAt(Game.Instance.CurrentUtcTime))
                    .Select(known => (known.Type, new DateTimeOffset(known.FinishDate)))
                    .Order()
            );
        }
    }

    [Scenario]
    public void TheDailyRewardThatShowsAfterMidnightIsTheOneThatIsGiven()
    {
        using var game = Play.From(Saves.Midgame);
        UIWindow.Show(GameManager.Instance.uiWindows.dailyRewardsModal);
        var yesterday = DailyRewards.Today;

        // Twelve hours must carry the clock past midnight with the window still open. The check
        // that the reward day has changed guards this assumption.
        game.Jump(TimeSpan.FromHours(12)).Wait(3);

        var reward = DailyRewards.Series.Find(entry => entry.Day == DailyRewards.Today).Item!;
        // Counted before the tap, so that exactly one more piece of the new day's reward is
        // expected.
        var owned = Game.Instance.Items.GetItemsNoOwned(reward.IntegerId);
        Assert.NotEqual(yesterday, DailyRewards.Today);
        game.ShouldShow(reward.GetTitle()).Tap("Collect Button").Wait(2);
        Assert.Equal(owned + 1, Game.Instance.Items.GetItemsNoOwned(reward.IntegerId));
    }

    [Scenario]
    public void WhatAMemberMayDoFollowsHisRankWhileThePagesShow()
    {
        using var game = Play.From(Saves.Midgame).WithAllianceRank(Membership.OfficerRank);
        // Corwin is made a recruit so that the officer outranks him and may remove him. Once the
        // player is a recruit too, the open dialog must disable its button.
        game.Lord("Corwin").With(lord => lord.SetRank(Membership.RecruitRank));
        game.OpenAlliance().Tap("Members").Wait(1).ShouldShow("Last seen").Tap("Manage", beside: "Corwin").Wait(1);
        Assert.True(game.Find<Button>("Kick").Interactable);

        game.Server.With(player => player.SetRank(Membership.RecruitRank));

        game.Wait(2);
        Assert.False(game.Find<Button>("Kick").Interactable);
        game.Escape().ShouldNotShow("Last seen");
    }

    [Scenario]
    public void TheMemberListClosesWithTheMembershipHoweverItWasReached()
    {
        using var game = Play.From(Saves.Midgame);
        // Escaping from Info leads back to the list, so it is open by way of a return and not
        // straight from the alliance page when the membership ends.
        game.OpenAlliance().Tap("Members").Wait(1).Tap("Info").Wait(1).Escape().Wait(1).ShouldShow("Manage");

        game.Server.With(player => player.Leave());

        game.Wait(2).ShouldNotShow("Manage");
    }

    [Scenario]
    public void ACaravansTimeFollowsTheBoostsThatCountAsItLeaves()
    {
        using var game = Play.From(Saves.Midgame);
        GameManager.Instance.uiScripts.uiSendResources.SetMarch(game.Lord("Brenna").With(AsMember));
        var usual = game.Wait(1).Find("March time").Get<Label>()!.PlainText;

        game.Server.With(player => player.GrantBoost(BoostKind.Named("marchSpeed"), TimeSpan.FromMinutes(1), 300));

        // The boosted time must replace the usual one while the boost runs. The jump outlasts the
        // one-minute boost, so the first text must then return.
        game.Wait(1).ShouldNotShow(usual).Jump(TimeSpan.FromMinutes(2)).Wait(2).ShouldShow(usual);
    }

    [Scenario]
    public void ACaravanIsNotPromisedWhatHasBeenSpent()
    {
        using var game = Play.From(Saves.Midgame);
        GameManager.Instance.uiScripts.uiSendResources.SetMarch(game.Lord("Brenna").With(AsMember));
        var wood = Stage
            .Root.GetAllInChildren<UIResourceSelector>()
            .First(row => row.resourceType == ResourcesTypes.WOOD);
        game.Wait(1).Type("Amount wood", "900").Wait(1);
        Assert.Equal(900, wood.currentSliderValue);

        // Spends all but 100 wood, far less than the 900 already chosen, so the selector has to
        // come down by itself. The range below leaves room for a stock that changes while the
        // clock runs.
        game.Server.With(player =>
            player.Wallet.Spend(ResourceType.Wood, player.Wallet.Stock[ResourceType.Wood] - 100)
        );

        game.Wait(1);
        Assert.InRange(wood.currentSliderValue, 100, 200);
    }

    /// <summary>
    /// The patterns split the capital letters without gap or overlap, so each group of tours runs
    /// in a game of its own.
    /// </summary>
    [Scenarios]
    [InlineData("^A")]
    [InlineData("^[B-D]")]
    [InlineData("^[E-O]")]
    [InlineData("^P")]
    [InlineData("^[Q-Z]")]
    public void NoOpenScreenFallsBehind(string tours)
    {
        using var game = Play.From(Saves.Midgame).Tolerate("Missing sprite");
        List<string> faults = [];
        // Where is lazy, so the game is judged as it stands at the current stop, and stops that
        // fail the test are skipped. Faults are gathered and reported together, so one bad screen
        // does not hide the rest.
        foreach (var stop in game.Travel(tours).Where(_ => Reopening.IsFaithful(game)))
        foreach (var (happening, happen) in Happenings.All)
            if (Reopening.FaultAfter(game, happen) is { } fault)
                faults.Add($"{stop}, after {happening}: {fault}");
        Assert.True(faults.Count == 0, string.Join("\n", faults));
    }

    /// <summary>
    /// Builds the member entry that the send window needs from the server's own lord, so name and
    /// castle position match the kingdom. The other values are fixed fillers.
    /// </summary>
    private static AllianceMember AsMember(LocalServer.Player lord) =>
        new(0, lord.Profile.Name, 1, lord.Profile.Castle.X, lord.Profile.Castle.Y, "", 0, 0);
}
