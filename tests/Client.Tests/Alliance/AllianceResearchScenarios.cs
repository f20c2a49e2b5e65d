/*
 * Plays alliance research through the client's screens against the local server: donating,
 * starting a level, being refused and watching others do the same. Each scenario loads a save,
 * shapes the alliance with the With helpers or by changing server objects, then taps through the
 * tree and compares texts, client state and sent requests. Changes made on the server reach the
 * client only as time passes, so a tap with no Wait before it meets a client that still holds the
 * old values. Several scenarios depend on exactly that.
 */
using Zund.LocalServer.Alliances;
using static tovo.Alliances.AllianceResearchType;

namespace Zund.Client.Tests.Alliances;

public class AllianceResearchScenarios
{
    /// <summary>
    /// Looked up again on each use, so it follows whichever game the running scenario has started.
    /// </summary>
    private static Game State => Game.Instance;

    private static AllianceResearchPlayer Help => State.AllianceResearchDefinitions[(int)ALLIANCE_HELP].Player;

    [Scenario]
    public void DonationsFillALevelWhichIsStartedAndEndsWithAReport()
    {
        using var game = Play.From(Saves.Midgame).WithAllianceRank(4).WithAllianceResearch(ALLIANCE_HELP, 0);
        // Starting a level is paid from the alliance's warehouse, in loyalty among other things,
        // so it is stocked here to let the start further down succeed.
        game.Server.With(player =>
            player.World.Change<Warehouse>(player.OwnAlliance()).Stock[LocalServer.ResourceType.Food] = 2000
        );
        game.Server.With(player => player.World.Change<Warehouse>(player.OwnAlliance()).Loyalty = 50);
        game.OpenAllianceResearch().Tap("Helping Hands").ShouldShow("0/1,000").ShouldShow("Donate: 20/20");
        // The number of donations needed is not fixed here, so the loop runs on the points and the
        // requests are counted afterwards.
        while (Help.CurrentResearchPoints < 1000)
            game.Tap("DonateResources").ShouldShow("Donated").Wait(1);
        var donations = game.Sent("donateToResearch").Count;
        // Each donation uses one of 20 chances and earns 50 alliance points. Five donations, for
        // example, would leave 15 chances and 25,250 points.
        Assert.Equal((20 - donations, 25_000 + 50 * donations), (State.DonationChances, State.AlliancePoints));

        game.ShouldNotShow("DonateResources").Tap("AllianceResearchStart").Wait(2);
        // The text is cut after the first digit of the seconds, so any time from 04:50 to 04:59
        // matches and the check does not hang on the exact second.
        game.ShouldShow("Research is under way: 04:5").Escape().ShouldShow("Helping Hands Level 1");
        game.Wait(TimeSpan.FromMinutes(5)).ShouldNotShow("Helping Hands Level 1").ShouldShow("1/10");
        game.Tap("Builders' Guild").ShouldShow("DonateResources").Escape().Escape().ShouldShow("AllianceMenuGifts");
        game.Escape().OpenReports().OpenReport(0).ShouldShow("Helping Hands").ShouldShow("1 / 10");
        game.ShouldAgreeWithServer();
    }

    [Scenario]
    public void ANewcomerSeesWhatTheLordsHaveResearchedBeforeHim()
    {
        using var game = Play.From(Saves.NewPlayer);
        // The lords must be acting before the player joins, since the level checked at the end
        // comes from their research and not from his own.
        game.Server.LordsAct = true;

        game.OpenAlliance().Tap("JoinPromoButton").Tap("AllianceJoinButton").Wait(1).ShouldAgreeWithServer();

        Assert.NotEqual(0, Help.CurrentLevel);
    }

    [Scenario]
    public void ARefusedStartSaysWhyAndGivesTheButtonBack()
    {
        using var game = Play.From(Saves.Midgame).WithAllianceRank(4).WithLordsResearch();
        game.WithAllianceResearch(RESEARCH, 1, missing: 0).OpenAllianceResearch().Tap("Shared Learning");
        // The loyalty is taken away after the screen has opened, so the client still offers the
        // button and the refusal has to come from the server.
        game.Server.InWorld(world => world.FindAll<Warehouse>()[0].Loyalty = 0);
        game.Tap("AllianceResearchStart").Wait(1).ShouldShow("warehouse does not hold enough");
        Assert.Null(State.AllianceResearchInProgress);
        game.ShouldShow("AllianceResearchStart");
    }

    [Scenario]
    public void GoldGrowsDearerAndARefusedDonationChangesNothing()
    {
        using var game = Play.From(Saves.Midgame).WithAllianceResearch(ALLIANCE_HELP, 5);
        var gold = State.GoldAmount;
        game.OpenAllianceResearch().Tap("Helping Hands").ShouldNotShow("Recommend");
        game.Tap("DonateGold").Wait(1).Tap("DonateGold").Wait(1).Escape().Tap("Helping Hands");
        // Two donations cost 15 gold together. Gold is whole, so two equal prices could not add up
        // to 15 and the price must have changed in between.
        Assert.Equal((gold - 15, 15), (State.GoldAmount, State.AllianceResearchDonated!.GoldAmount));

        game.Server.With(player => player.Wallet.Gold = 16);
        game.Wait(1).Tap("DonateGold").ShouldShow("GoldSpendConfirmationPopupText").Tap("Cancel");
        Assert.Equal(16u, State.GoldAmount);

        var today = State.AllianceResearchDonated.DonatedPoints;
        // Moving RestedAt a whole day ahead uses up the chances on the server. The tap follows at
        // once, so the client still sends the donation and has to take the refusal without adding
        // points.
        game.Server.With(player => player.Get<Donor>().RestedAt = player.Now.AddDays(1));
        game.Tap("DonateResources").Wait(1).ShouldShow("ServerNoDonationChance").ShouldShow($"{today:n0}/10,400");
        Assert.Equal(today, State.AllianceResearchDonated.DonatedPoints);
    }

    [Scenario]
    public void ChancesRunOutAndRegrowWhileTheScreenIsOpen()
    {
        using var game = Play.From(Saves.Midgame).WithAllianceResearch(ALLIANCE_HELP, 5);
        // A chance takes 30 minutes to regrow, and RestedAt is when all 20 are back. 541 minutes
        // from now means 1 whole chance is ready; the donation adds 30 minutes, making 571, so the
        // next chance is complete after about one minute, at 570.
        game.Server.With(player => player.Get<Donor>().RestedAt = player.Now.AddMinutes(19 * 30 - 29));
        // The used-up chances must survive leaving and rejoining, or the single donation below
        // would not end at 0/20.
        game.WithoutAlliance()
            .Server.With(player => player.Join(player.World.FindAll<LocalServer.Alliances.Alliance>()[0]));
        game.Wait(1).OpenAllianceResearch().Tap("Helping Hands").Tap("DonateResources").Wait(1);
        game.ShouldShow("Donate: 0/20").ShouldShow("Next chance in 00:");
        Assert.False(game.Find<Button>("DonateResources").Interactable);
        game.Wait(60).ShouldShow("Donate: 1/20").Tap("DonateResources").Wait(1).ShouldShow("Donate: 0/20");
        game.ShouldAgreeWithServer();
    }

    [Scenario]
    public void TooFewResourcesLeadToTheItemsAndBackToTheTree()
    {
        using var game = Play.From(Saves.Midgame);
        game.Server.With(player => player.Wallet.Stock[LocalServer.ResourceType.Food] = 10);
        game.OpenAllianceResearch().Tap("Helping Hands").Tap("DonateResources").ShouldShow("You need more food");
        game.Tap("Get").Wait(1).ShouldNotShow("Helping Hands").ShouldShow("ItemsAmountNeeded");
        // One Escape must lead from the items back to the tree, where the research can be tapped
        // again. Losing the alliance then has to close what is open.
        game.Escape().Tap("Helping Hands").WithoutAlliance().ShouldNotShow("Helping Hands").ShouldRecover();
        Assert.Empty(game.Sent("donateToResearch"));
    }

    [Scenario]
    public void WhatALordStartsAndFinishesLeavesTheShownResearchTrue()
    {
        using var game = Play.From(Saves.Midgame).WithLordsResearch();
        game.WithAllianceResearch(GREATER_ALLIANCE, 4, missing: 0).OpenAllianceResearch().Tap("Greater Alliance");
        // No rank is raised in this scenario, so the player can look at a filled level but not
        // start it.
        game.ShouldShow("Only a Marshal").Escape().Tap("Helping Hands");
        game.Lord("Brenna").Does("startResearch");
        game.Wait(2).ShouldShow("DonateResources").Escape().Tap("Greater Alliance").ShouldShow("Research is under way");

        // The level ends while its panel is open, so the panel itself has to change to the
        // finished state and withdraw the gold donation.
        game.Jump(TimeSpan.FromHours(3)).Wait(2).ShouldShow("AllianceResearchComplete").ShouldNotShow("DonateGold");
        game.Escape().Tap("Greater Alliance").Wait(1).ShouldNotShow("AllianceResearchComplete");
        game.ShouldAgreeWithServer();
    }
}
