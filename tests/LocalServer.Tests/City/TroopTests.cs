/*
 * Checks the training of troops and the healing of wounded, from the payment through the timer to
 * the troops' return. Each test makes its own midgame city, reads troops and food first, and
 * compares them after the request and again after the time has passed. Refusals are checked by
 * their code and by what they leave untouched.
 */
using Zund.LocalServer.City;

namespace Zund.LocalServer.Tests;

public class TroopTests
{
    private const string Train = "city.cityHandler.startTrain";
    private const string Heal = "city.cityHandler.startHeal";

    /// <summary>
    /// The same troop that the requests name as tier 1 and type 1, so Count follows what they train
    /// and heal.
    /// </summary>
    private static readonly Troop Militia = TroopTable.Of(1, TroopType.Infantry);

    private static (long Home, long Wounded) Count(TestGame game) =>
        game.With(player => (player.Get<Army>().Home.AmountOf(Militia), player.Get<Army>().Wounded.AmountOf(Militia)));

    private static long Food(TestGame game) => game.With(player => player.Wallet.Amount(ResourceType.Food));

    [Fact]
    public void ABatchIsPaidAtOnceAndJoinsTheArmyEvenWhileTheGameIsClosed()
    {
        using var folder = new TempFolder();
        using var game = new TestGame(Seed.Midgame, folder.Path);
        var (before, food) = (Count(game), Food(game));
        var batch = new
        {
            tier = 1,
            type = 1,
            amount = 100,
        };

        game.Ask(Train, batch);
        // A hundred militia cost 1000 food, 10 each, taken at the start, while the army does not
        // grow until the batch ends.
        Assert.Equal((before, food - 1000), (Count(game), Food(game)));
        Assert.Equal("ServerAlreadyInProgress", game.Refused(Train, batch));

        game.Reopen(TimeSpan.FromMinutes(5));
        Assert.Equal(before.Home + 100, Count(game).Home);
    }

    [Fact]
    public void ASpeedUpThatEndsABatchSendsOneLastRefreshAndThenTheFinish()
    {
        using var game = new TestGame(Seed.Midgame);
        game.Ask(
            Train,
            new
            {
                tier = 1,
                type = 1,
                amount = 10,
            }
        );
        // Drops the pushes of the start, so that the list below holds only what the speed-up sent.
        game.Client.Received.Clear();

        game.Ask(ItemTests.Use, new { id = 101, speedUpType = "train" });

        Assert.Equal(0, (int)game.LastPush("onRefreshTrainTimer")["time_left"]!);
        Assert.Equal(
            ["onRefreshTrainTimer", "onFinishTrainTimer"],
            game.Client.Received.Select(message => message.Route).Where(route => route.Contains("Train"))
        );
    }

    [Theory]
    [InlineData(3, 1, 1, "TroopsNeedResearch")]
    [InlineData(5, 1, 1, "TroopsNeedResearch")]
    [InlineData(1, 1, 1_000_000, "ServerOverCapacity")]
    [InlineData(1, 1, 0, Refusal.InvalidRequest)]
    [InlineData(1, 5, 1, Refusal.InvalidRequest)]
    [InlineData(1, 1, 1, "ServerNotEnoughResources")]
    public void ATrainingIsChecked(int tier, int type, int amount, string refusal)
    {
        using var game = new TestGame(Seed.Midgame);
        // Iron is empty in every case. An order for a million still reports capacity, so that
        // check comes before the one for resources, which only the last, otherwise valid, order
        // reaches.
        game.With(player => player.Wallet.Stock[ResourceType.Iron] = 0);

        Assert.Equal(
            refusal,
            game.Refused(
                Train,
                new
                {
                    tier,
                    type,
                    amount,
                }
            )
        );
        Assert.Null(game.With(player => player.Timers.Find("train")));
    }

    [Fact]
    public void TheWoundedLeaveTheirBedsAtOnceAndComeHomeAtTheEnd()
    {
        using var game = new TestGame(Seed.Midgame);
        var (before, food) = (Count(game), Food(game));

        // The troops travel as JSON inside a string, by tier, then type, then amount: 101 of type
        // 1 and 3 of type 2, both of tier 1.
        game.Ask(Heal, new { troops = """{"1":{"1":"101","2":"3"}}""", instant = false });
        Assert.Equal((before.Home, before.Wounded - 101), Count(game));
        // The food for both types is taken together: 404 and 9, so 413.
        Assert.Equal(food - 101 * 4 - 3 * 3, Food(game));
        // An instant heal is refused too while another heal is running.
        Assert.Equal(
            "ServerAlreadyInProgress",
            game.Refused(Heal, new { troops = """{"1":{"1":"1"}}""", instant = true })
        );

        game.LogInAgain();
        // Both types share one timer of 46 seconds, and waiting exactly that long brings them
        // home.
        Assert.Equal(45 + 1, (int)game.Client.State["healTroopsTimer"]!["time_left"]!);
        game.Wait(TimeSpan.FromSeconds(46));
        Assert.Equal((before.Home + 101, before.Wounded - 101), Count(game));
    }

    [Theory]
    [InlineData("{}", Refusal.InvalidRequest)]
    [InlineData("""{"1":{"1":"-5"}}""", Refusal.InvalidRequest)]
    [InlineData("""{"1":{"1":"151"}}""", "ServerNotEnoughTroops")]
    [InlineData("""{"1":{"1":"99999"}}""", "ServerOverCapacity")]
    [InlineData("""{"1":{"1":"100"}}""", "ServerNotEnoughGold")]
    public void AHealIsChecked(string troops, string refusal)
    {
        using var game = new TestGame(Seed.Midgame);
        // Without gold, a valid instant heal of 100 fails on its price. The other cases must fail
        // earlier, and 99999 is refused for capacity although there are not that many wounded
        // either.
        game.With(player => player.Wallet.Gold = 0);
        var before = (Count(game), Food(game));

        Assert.Equal(refusal, game.Refused(Heal, new { troops, instant = true }));
        // A refused heal must take neither wounded nor food.
        Assert.Equal(before, (Count(game), Food(game)));
    }
}
