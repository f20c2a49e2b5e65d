/*
 * Plays troop training through the barracks page and the older details menu against a local
 * server. The scenarios start from the same saved game, choose a category, tier and amount, and
 * compare the page's promises with the order sent, the running timer and the troops at home.
 * Others follow the ways out of the page, to research, information or resources, and check that
 * Escape leads back to it. Stock is set on the server, so the client needs a few frames before its
 * buttons agree.
 */
using Zund.LocalServer;

namespace Zund.Client.Tests.Troops;

public class TrainingScenarios
{
    private static Play OpenTraining(Play game) => game.TapBuilding(BuildingsTypes.BARRACKS).Tap("Train").Wait(1);

    /// <summary>
    /// Single fails unless exactly one troop has this tier and type, so a wrong pair cannot pass as
    /// a count of zero.
    /// </summary>
    private static uint AtHome(int tier, int type) =>
        GameManager.Instance.troops.Single(troop => troop.Tier == tier && troop.Type == type).CountAtHome();

    private static Play WithStock(Play game, ResourceType type, long amount)
    {
        // Replaces the stock on the server; the frames that follow let the open page recount what
        // can be paid for.
        game.Server.With(player => player.Wallet.Stock[type] = amount);
        return game.Frames(3);
    }

    [Scenario]
    public void ABatchIsTrainedAndCollected()
    {
        using var game = Play.From(Saves.Midgame);
        var before = AtHome(1, TroopTypes.RANGED);

        OpenTraining(game).ShouldShow("Pikemen", "Cost food", "Cost iron").ShouldNotShow("Cost stone");
        game.Tap("RangedTroops").ShouldShow("Longbowmen").Tap("troop_tier_1_2").ShouldShow("Archers");
        game.Drag("slider_knob", new Vector2(-1000, 0)).ShouldShow("Cost food");
        // The slider may go down to zero, but an empty batch cannot be ordered.
        Assert.False(game.Find<Button>("Train").Interactable);
        // A null reply lets the server answer as usual, so only the order to train is refused.
        game.Server.Intercept = (route, _) => route.EndsWith("startTrain") ? new Reply(Reply.Failure) : null;
        game.Drag("slider_knob", new Vector2(200, 0)).Tap("Train").ShouldShow("PleaseTryAgainLater", "Archers");

        // A refusal leaves the page, and what was chosen on it.
        game.Server.Intercept = null;
        game.Tap("Train").ShouldSound("TroopTraining").Wait(1).ShouldNotShow("Archers");
        // Distinct and Single together demand that every order sent names one amount, so a retry
        // after the refusal must not change it.
        var amount = game.Sent("startTrain").Select(order => order.UInt("amount")).Distinct().Single();
        // 200 units from the left end lies in the lower half of the slider, hence a batch of at
        // least 1 and at most half the capacity.
        Assert.InRange(amount, 1u, Game.Instance.TrainCapacity / 2);
        game.ShouldShow($"Training {amount} Ranged Troops").ShouldNotShow(UIQueue.trainAvailableName);
        game.Wait(Game.Instance.TrainTimer!.TimeLeft + 1).ShouldShow("TrainCompleted");
        Assert.Equal(before + amount, AtHome(1, TroopTypes.RANGED));

        game.TapBuilding(BuildingsTypes.BARRACKS).Wait(3);
        // The page opened on Pikemen the first time. Now it shows the Longbowmen that the ranged
        // tab showed before a tier was picked.
        OpenTraining(game).ShouldShow("Longbowmen");
    }

    [Scenario]
    public void ARunningTrainingReturnsAfterARestartWithThePromisedTime()
    {
        using var game = Play.From(Saves.Midgame);
        var troop = GameManager.Instance.troops.Single(troop => troop is { Tier: 2, Type: TroopTypes.INFANTRY });
        // The page opens with a full batch chosen, so its time is the one for the whole capacity.
        var promised = troop.TrainingTimeText(Game.Instance.TrainCapacity);
        OpenTraining(game).ShouldShow(promised).Tap("Train").Wait(1);
        Assert.Equal(promised, Utils.FormatTime(Game.Instance.TrainTimer!.RealTime));

        game.Relaunch(
            again =>
            {
                again.LogIn().ShouldShow("Infantry Troops");
                var timer = Game.Instance.TrainTimer!;
                // The game was closed for 600 seconds and training went on meanwhile; the 15
                // seconds above that leave room for starting and logging in.
                Assert.InRange(timer.RealTime - timer.TimeLeft, 600, 615);
                // The barracks must point to the very timer object that the game holds, not to a
                // second one with equal times.
                Assert.Same(timer, again.Building(BuildingsTypes.BARRACKS).GetCurrentActiveTimer);
            },
            after: TimeSpan.FromMinutes(10)
        );
    }

    [Scenario]
    public void ALockedTierLeadsToTheMilitaryTreeAndBack()
    {
        using var game = Play.From(Saves.Midgame);

        // The numbers in the tile's name are tier and type, so this is tier 4 of the infantry,
        // which still needs research.
        OpenTraining(game).Tap("troop_tier_4_1").ShouldShow("TroopsNeedResearch").Tap("Ok").Wait(1);
        Assert.Same(GameManager.Instance.uiWindows.researchTrees, UIWindow.current);
        game.ShouldShow("Royal Guard");
        // The training page stays open but invisible behind the research tree, so one Escape
        // returns to a page that still takes taps.
        Assert.Equal(0, UIManager.Instance.UITrainingWindow.canvasGroup.Alpha);

        game.Escape().Wait(1).Tap("SiegeTroops").Tap("troop_tier_1_4").ShouldShow("Battering Rams");
    }

    [Scenario]
    public void TheInformationCountsTheWoundedListsBonusesAndLeadsBack()
    {
        using var game = Play.From(Saves.Midgame);

        OpenTraining(game).Tap("CavalryTroops").Tap("Stats");
        game.ShouldShow("TroopInformation", "1,260", "Ranged, Siege", "Troop Attack", "Cavalry Defense");
        game.ShouldShow("TroopHeroBonuses", "TroopResearchBonuses");
        // Climbs from the defence figure to the ratings around it, so the stars of all the figures
        // in that block are counted together.
        var stars = game.Find("TroopDefenseStat").GetInParents<TroopRatings>()!.Node.GetAllInChildren<Image>();
        // The sum keeps one term for each row of stars, 13 in total.
        Assert.Equal(3 + 2 + 3 + 5, stars.Count(star => star.SpriteName == "icon_star"));

        game.Wait(1).Escape().Wait(1).ShouldShow("TrainTroopsTitle", "Heavy Cavalry");
    }

    [Scenario]
    public void GuidanceOpensItsCategoryAndAShortResourceBlocksTrainingUntilItArrives()
    {
        using var game = WithStock(Play.From(Saves.Midgame), ResourceType.Silver, 0);
        // Guidance has to be set before the page opens, since opening is what turns it into a
        // category and an arrow.
        var screen = UIManager.Instance.UITrainingWindow;
        (screen.HasGuidance, screen.SelectedTroopCategoryString, screen.SelectedTroopTier) = (true, "cavalry", 1);

        OpenTraining(game).ShouldShow("Heavy Cavalry", "Guide Arrow");
        Assert.False(game.Find<Button>("Train").Interactable);
        game.Tap("Cost silver").Wait(1);
        // Tapping the missing cost opens the resource window on that same resource.
        Assert.Equal(ResourcesTypes.SILVER, GameManager.Instance.uiScripts.uiResourcesAmount.SelectedResource);

        // The silver arrives while the resource window lies on top. It grows with the capacity to
        // cover the batch, and the page must allow training once Escape uncovers it.
        WithStock(game, ResourceType.Silver, 6 * Game.Instance.TrainCapacity).Escape().Tap("Train").Wait(1);
        Assert.True(GameManager.isTrainingTroopsInProgress);
        // Guidance is used up by the training, so the next opening is an ordinary one.
        Assert.False(screen.HasGuidance);
    }

    [Scenario]
    public void TheMenuKeepsToWhatIsPaidForAndOffersASpeedUpWhileTraining()
    {
        using var game = WithStock(Play.From(Saves.Midgame), ResourceType.Food, 2_005);

        game.OpenDetails(BuildingsTypes.BARRACKS).Tap("Troop Tier: 1 Type: 1");
        var field = game.Find<TextField>("Amount");
        // 2,005 food pays for 200 troops and leaves 5 over, so the amount is rounded down.
        Assert.Equal("200", field.Text);
        // Typed amounts are held between 1 and what can be paid for: 999 becomes 200 and 0 becomes
        // 1. Only the slider reaches 0.
        Assert.Equal("200", game.Type("Amount", "999").Find<TextField>("Amount").Text);
        Assert.Equal("1", game.Type("Amount", "0").Find<TextField>("Amount").Text);
        game.Drag("slider_knob", new Vector2(-1000, 0));
        Assert.Equal(("0", false), (field.Text, game.Find<Button>("Train").Interactable));

        // The amount counts as it is typed, and an emptied one trains nobody.
        var troop = GameManager.Instance.troops.Single(troop => troop is { Tier: 1, Type: TroopTypes.INFANTRY });
        // The time shown follows each key without Enter: 120 loses two digits and becomes 1.
        game.Type("Amount", "120").ShouldShow(troop.TrainingTimeText(120)).Press(Key.Backspace).Press(Key.Backspace);
        game.ShouldShow(troop.TrainingTimeText(1)).Press(Key.Backspace);
        // Presses the place on the screen where the button is. The press also leaves the emptied
        // field, which then reads 0.
        game.TapAt(game.Find("Train").Widget.ScreenRect.Center).Wait(1);
        Assert.Equal(
            ("0", false, 0),
            (field.Text, game.Find<Button>("Train").Interactable, game.Sent("startTrain").Count)
        );
        // Confirming the field without typing anything brings back the largest amount that can be
        // paid for.
        Assert.Equal("200", game.Tap("Amount").Press(Key.Enter).Find<TextField>("Amount").Text);
        // Minus takes one from the confirmed 151, so the order must say 150.
        game.Type("Amount", "151").Press(Key.Enter).Tap("Minus").Tap("Train").ShouldSound("TroopTraining").Wait(2);
        Assert.Equal(150, Assert.Single(game.Sent("startTrain")).Int("amount"));

        // The back key closes the menu before the page.
        game.OpenDetails(BuildingsTypes.BARRACKS).Tap("Troop Tier: 1 Type: 2").Escape().ShouldNotShow("Amount");
        // The sound tells the outcome: an accepted order plays TroopTraining, while this press
        // only opens a message.
        game.Tap("Troop Tier: 1 Type: 2").Tap("Train").ShouldSound("Tap");
        game.ShouldShow("TrainingInProgress").Tap("Ok").Wait(1);
        // Ok leads to the speed-up for the training already running, and the check below proves
        // that no second order went out.
        Assert.Same(Game.Instance.TrainTimer, UIWindowSpeedup.TimerPressed);
        Assert.Single(game.Sent("startTrain"));
    }
}
