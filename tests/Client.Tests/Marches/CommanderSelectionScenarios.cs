/*
 * Tests the window where troops and a commander are chosen, along with the rating of a fight. The
 * static properties read the rows of the window that is open, and the scenarios open it from a
 * tile or through MilitaryManager, change counts and send the march. Some then check the request
 * and whether client and server agree, because the proposal, the limits and the busy commanders
 * are worked out on the client first.
 */
using Zund.LocalServer;
using Zund.LocalServer.City;
using Zund.LocalServer.Heroes;

namespace Zund.Client.Tests.Marches;

public class CommanderSelectionScenarios
{
    /// <summary>
    /// Fetched at each use, so Rows and Counts reflect the present window and its present rows; a
    /// row kept in a variable could be outdated after a rebuild.
    /// </summary>
    private static UIWindowSelectTroops Window => GameManager.Instance.ScreenManager.GetScreen<UIWindowSelectTroops>();
    private static List<TroopTypeWithSliderComponent> Rows =>
        [.. Window.Node.GetAllInChildren<TroopTypeWithSliderComponent>()];
    private static uint[] Counts => [.. Rows.Select(row => row.CurrentTroopCount)];

    /// <summary>
    /// The rating goes by the ratio to the monster's weight. The upper bound of Medium is
    /// inclusive: 1500 against 1000 is still Medium and 1501 is Easy.
    /// </summary>
    [Theory]
    [InlineData(250, "Impossible")]
    [InlineData(750, "Hard")]
    [InlineData(1500, "Medium")]
    [InlineData(1501, "Easy")]
    public void AFightIsRatedByWeight(float weight, string rating) =>
        Assert.EndsWith(rating, FightRating.Of(weight, monsterWeight: 1000).Term);

    /// <summary>
    /// Numbers alone do not decide: 1100 infantry rate Medium against 1000 infantry, but 1200 siege
    /// only Hard, and 1500 siege reach Medium where as many infantry are Easy.
    /// </summary>
    [Theory]
    [InlineData(900, TroopTypes.INFANTRY, "Hard")]
    [InlineData(1100, TroopTypes.INFANTRY, "Medium")]
    [InlineData(1500, TroopTypes.INFANTRY, "Easy")]
    [InlineData(1200, TroopTypes.SIEGE, "Hard")]
    [InlineData(1500, TroopTypes.SIEGE, "Medium")]
    public void ARatingHoldsWhatTheBattleKeeps(long count, int kind, string rating) =>
        Assert.EndsWith(rating, FightRating.Of([(2, (uint)kind, count)], [(2, TroopTypes.INFANTRY, 1000)]).Term);

    [Scenario]
    public void AFieldIsOccupiedWithTheTroopsProposedAndTheChosenCommander()
    {
        using var game = Play.From(Saves.Midgame, LeadersArea.Commanders);
        var field = game.Nearest(SiteKind.Field);
        game.TapMapTile(field).Tap("TileOccupy").ShouldShow("Nessa Oakfield").Wait(0.5);
        var stock = ((GatherPointCacheResource)game.MapTile(field).CacheResource!).ResourceQuantity;
        var load = Rows.Sum(row => row.CurrentTroopCount * row.AttachedTroop.Load);
        // The proposal must empty the field with little to spare. For that the load is taken with
        // bonuses and the attached commander, and may exceed the stock by 50 at most.
        Assert.InRange(Game.Instance.Bonuses.GetRealTroopLoad((int)load, Window.AttachedCommander), stock, stock + 50);
        Assert.Equal(Rows.Max(row => row.AttachedTroop.Load), Rows[0].AttachedTroop.Load);

        game.Tap("ChangeCommander").Tap("Commander 1").ShouldNotShow("ChooseCommander").SendMarch();
        game.ShouldShow("Marching to", "Gather Row", "1/2").ShouldAgreeWithServer();
        Assert.Equal(1, game.Sent("startMarch").Single().Int("useCommander"));
        Assert.False(Game.Instance.CommandersHandler.GetCommander(1)!.IsFree);

        // Another field is needed since the first is now taken. This second march uses the last of
        // two slots, so opening the attack window afterwards has to give both reasons.
        game.SelectTroopsFor(game.Nearest(SiteKind.Field, site => Play.GridOf(site.Tile) != field));
        game.Tap("ChangeCommander").ShouldShow("Commander 2").ShouldNotShow("Commander 1").Escape().SendMarch();
        MilitaryManager.ShowAttackWindow(default);
        game.ShouldShow("MaxMarchCapacityReached", "MarchNeedsCommander")
            .Escape()
            .Wait(TimeSpan.FromHours(8))
            .ShouldAgreeWithServer();
        Assert.Equal(2, Game.Instance.CommandersHandler.commanders.Count(commander => commander.IsFree));
    }

    [Scenario]
    public void AChoiceOutlivesTheReturnOfOthers()
    {
        using var game = Play.From(Saves.Midgame, LeadersArea.Commanders);
        game.SelectTroopsFor(game.CastleOf("Aldric")).Tap("ClearButton");
        Rows[0].SetTroopCount(30);

        // The troops arrive on the server while the window is open. Their row must appear, yet the
        // sum stays at 30: the choice is kept and the newcomers are not selected.
        game.Server.With(player => player.Get<Army>().Home.Add(TroopTable.Of(4, TroopType.Infantry), 50));

        game.Wait(1).ShouldShow("Troop 4_1");
        Assert.Equal(30, Counts.Sum(count => count));
    }

    [Scenario]
    public void AnExcessComesFromTheOtherRows()
    {
        using var game = Play.From(Saves.Midgame, LeadersArea.Commanders);
        MilitaryManager.ShowReinforceWindow(1, 1, capacity: 1000);
        game.Wait(1).Tap("ClearButton").ShouldShow("MaxButton");
        Assert.False(game.Find<Button>("Start March").Interactable);

        Rows[0].SetTroopCount(900);
        Rows[1].SetTroopCount(100);
        // The sum would be 1301 with a capacity of 1000. The excess of 301 comes from the other
        // rows: the second gives all its 100, the first the remaining 201, and the row just set
        // keeps its 301.
        Rows[2].SetTroopCount(301);
        Assert.Equal([699, 0, 301], Counts[..3]);
        game.Tap("ClearButton").Tap("MaxButton");
        Assert.Equal([1000, 0, 0], Counts[..3]);
    }

    [Scenarios]
    [InlineData(Leaders.Lord)]
    [InlineData(Leaders.Commanders)]
    public void TheServerTakesTheLargestMarchThatIsOffered(Leaders leaders)
    {
        using var game = Play.From(Saves.Maxed, new LeadersArea(leaders));
        game.SelectTroopsFor(game.LiftFog(game.Lord("Aldric").Summary.Castle));
        // Commanders need one to be picked, whereas the lord's march goes as proposed. In both
        // cases the size offered by the client must be accepted by the server.
        if (leaders == Leaders.Commanders)
            game.Tap("ChangeCommander").Tap("Commander 8");
        game.SendMarch().ShouldShow("Marching to").ShouldAgreeWithServer();
    }

    [Scenario]
    public void ARallyAsksForItsTimeFirst()
    {
        using var game = Play.From(Saves.Midgame, LeadersArea.Commanders);
        game.TapMapTile(game.LiftFog(game.Lord("Aldric").Summary.Castle)).Tap("TileRally");
        // The march window may not be there until a time is tapped; the choice then travels as the
        // text 30 in the request.
        game.ShouldShow("1 Hour", "8 Hours")
            .ShouldNotShow("Start March")
            .Tap("Rally Time 30")
            .SendMarch()
            .ShouldAgreeWithServer();
        Assert.Equal("30", game.Sent("startRally").Single().Text("minutes"));
        Assert.Single(Game.Instance.StartRallyTimers);
    }

    [Scenario]
    public void KeepingTheShieldLeavesTheSelectionInFront()
    {
        using var game = Play.From(Saves.Midgame, LeadersArea.Commanders).RaiseShield();
        // With the shield up, sending asks for confirmation. Cancel must return to the selection
        // and not to the castle's popup, so that Start March can be tapped again and confirmed.
        game.OpenTile(game.CastleOf("Aldric")).Tap("TileAttack").SendMarch().Tap("Cancel").Wait(1);
        game.ShouldNotShow("TileAttack").Tap("Start March").Tap("Ok").Wait(2).ShouldShow("Attack Row");
        game.ShouldNotShow("TileAttack").ShouldAgreeWithServer();
    }
}
