using static tovo.City.BuildingsTypes;

namespace Zund.Client.Tests.Faults;

public class LeakScenarios
{
    [Scenario]
    public void AHundredLogInsLeaveNothingBehind()
    {
        using var game = Play.From(Saves.Midgame);
        game.StartUpgrade(FARM);
        LogInAgain(game, times: 8);
        var before = Census.Take();

        LogInAgain(game, times: 100);
        var after = Census.Take();

        // Figures walk about and bubbles come and go, but what even one kind of visit leaves behind shows 25 times.
        var grown = after.GrownSince(before, atLeast: 20);
        Assert.True(grown.Count == 0, string.Join('\n', grown));
        Assert.InRange(after.Bytes, 0, before.Bytes * 1.02);
        game.ShouldRecover().ShouldAgreeWithServer();
    }

    [Scenario]
    public void AnHourOnTheMapDoesNotGrowTheMemory()
    {
        using var game = Play.From(Saves.Midgame, LocalServer.WorldSize.Full).RaiseShield();
        game.Server.LordsAct = true;
        // Pooled tiles build each kind of plate when they first need it, which takes many visits.
        Roam(game, stops: 700, secondsEach: 1);
        var before = Census.Take();

        Roam(game, stops: 360, secondsEach: 10);
        var after = Census.Take();

        Assert.True(after.Bytes < before.Bytes * 1.04, string.Join('\n', after.GrownSince(before, atLeast: 100)));
    }

    [Scenario]
    public void TheCensusSeesNodesHandlersObserversTweensAndRoutines()
    {
        using var game = Play.From(Saves.NewPlayer);
        var before = Census.Take();
        for (var i = 0; i < 30; i++)
        {
            new Node("Leak", Stage.Root).TweenScale(2, 1000);
            GameManager.OnRefreshUser.Subscribe(game.Dispose);
            GameManager.Instance.GoldProperty.Subscribe(_ => { });
            GameManager.Instance.StartRoutine(new[] { Wait.Seconds(1000) }.GetEnumerator());
        }
        var grown = string.Join('\n', Census.Take().GrownSince(before, atLeast: 30));
        Assert.All(
            ["Engine.Node +", "Play.Dispose +", "Observer", "Tween", "Routine +"],
            kind => Assert.Contains(kind, grown)
        );
    }

    /// <summary>Looks at home and at five new places round it by turns, while the lords go about their business.</summary>
    private static void Roam(Play game, int stops, int secondsEach)
    {
        var dice = new Random(stops);
        for (var stop = 1; stop <= stops; stop++)
        {
            var away = stop % 6 == 0 ? Vector2.Zero : new Vector2(dice.Next(-40, 41), dice.Next(-40, 41)) * 2;
            game.LookAtTile(game.Home + away).Frames(secondsEach, perSecond: 1);
        }
    }

    /// <summary>Each time from another screen, and by turns after minimising and after a lost link.</summary>
    private static void LogInAgain(Play game, int times)
    {
        Action[] visits =
        [
            () => game.Tap("Items"),
            () => game.Tap("HudBuild").Escape(),
            () => game.OpenDetails(BARRACKS),
            () => game.TapBuilding(CASTLE),
        ];
        for (var i = 0; i < times; i++)
        {
            visits[i % visits.Length]();
            if (i % 3 == 0)
            {
                game.Server.Restart();
                game.WaitUntil(() => !GameManager.Instance.IsLoggedIn);
            }
            else
                game.Minimise(TimeSpan.FromSeconds(1));
            game.LogIn();
        }
        game.Wait(10);
    }
}
