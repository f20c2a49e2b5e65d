/*
 * Disturbs the traffic between client and server and checks that the map ends up right all the
 * same. A scenario starts a game, then holds replies back with Lags, answers in the server's place
 * with Intercept, restarts the server or pushes messages by hand. After acting in that state it
 * lifts the disturbance, waits for the held replies to be handled and compares the client with the
 * server. Lags has to be off again before that comparison, or the client would be judged on news
 * it has not received. Where repeated requests matter, the messages sent are counted too.
 */
using Zund.LocalServer;

namespace Zund.Client.Tests.Map;

/// <summary>The map while replies are late, refused or lost.</summary>
public class SlowMapScenarios
{
    private static readonly Vector2 Middle = Screen.Size / 2;

    [Scenario]
    public void ViewsThatAreLeftBeforeTheirAnswersComeKeepNothing()
    {
        using var game = Play.From(Saves.Midgame);
        game.Server.Lags = true;
        game.Tap("Kingdom").Wait(1).Drag(Middle + new Vector2(400, 0), Middle - new Vector2(400, 0), fling: true);
        // Passes through the views faster than their answers come, so each view is gone when its
        // content arrives.
        game.Wait(1).Tap("Zoom").Wait(2).Tap("Zoom").Wait(2).Tap("Zoom").Wait(2).Tap("City").Wait(2);
        game.Server.Lags = false;

        game.Wait(3).ShouldAgreeWithServer();
        // An answer for a view that was left must not spawn objects, as nothing would return them
        // to the pool.
        Assert.Equal(0, MapObjectReferences.Pool.SpawnedCount);
        Assert.IsType<CastleCacheResource>(game.OpenMap().MapTile(game.Home).CacheResource);
    }

    [Scenario]
    public void ALogInWhileTheViewMovesLeavesAMapThatTakesTaps()
    {
        using var game = Play.From(Saves.NewPlayer).OpenOverview();
        // The short wait leaves the view in motion when the game is initialised anew. The second
        // round does the same with a fling.
        game.TapAt(Middle).Wait(0.3);
        GameManager.Instance.ReInitGame();

        game.LogIn().Wait(3).OpenMap().Drag(Middle + new Vector2(400, 0), Middle - new Vector2(400, 0), fling: true);
        GameManager.Instance.ReInitGame();

        game.LogIn().Wait(3).TapMapTile(game.Home).Wait(1);

        Assert.Equal(game.Home, GameManager.Instance.activeKingdomTile?.gridPosition);
        // One request for each log-in: the one at the start and the two after ReInitGame. A
        // handler left over from an earlier session would raise the count.
        Assert.Equal(3, game.Sent("getClearedFog").Count);
    }

    [Scenario]
    public void ACutLeavesThePlayerWithTheFightThatHeWatches()
    {
        using var game = Play.From(Saves.NewPlayer);
        var lair = game.PutSite(SiteKind.Monster, 1);
        game.TapMonster(lair).Tap("TileAttack").SendMarch().LookAtTile(lair).Server.Restart();

        // The client has to notice the cut before logging in, as until then it still counts itself
        // as logged in.
        game.WaitUntil(() => !GameManager.Instance.IsLoggedIn).LogIn(30).Wait(1);

        Assert.False(GameManager.inCityView);
        // Logging in again must keep the map open at the lair instead of starting over in the
        // city.
        Assert.Equal(lair, MapController.Instance.GridPositionUnderView);
        game.ShouldShow("City").ShouldAgreeWithServer();
    }

    [Scenario]
    public void AVillageTellsOfARefusalAndIsAskedOnceHoweverOftenItIsTapped()
    {
        using var game = Play.From(Saves.NewPlayer);
        var village = game.Nearest(SiteKind.Village);
        // A Reply returned here takes the place of the server's answer, and null lets the request
        // through, so only helpVillage fails.
        game.Server.Intercept = (route, _) => route.EndsWith("helpVillage") ? new Reply(500) : null;
        game.TapMapTile(village).ShouldShow("Please try again").Wait(5);
        // The gift has to stay on offer after a refusal, or the village could not be asked again.
        Assert.True(game.MapTile(village).villageGiftHolder.Node.Active);

        (game.Server.Intercept, game.Server.Lags) = (null, true);
        // The second tap comes while the first request is still unanswered, so it must not send
        // another.
        game.TapAt(Middle).Wait(0.5).TapAt(Middle).Wait(1);
        game.Server.Lags = false;

        game.ShouldShow("VillageCollectedRewardTitle").Wait(5).ShouldAgreeWithServer();
        // One request was refused and one was granted. The second tap under lag adds none.
        Assert.Equal(2, game.Sent("helpVillage").Count);
    }

    [Scenario]
    public void AFightThatIsHeardOfOnlyWhenItIsOverLeavesNothingOnTheMap()
    {
        using var game = Play.From(Saves.NewPlayer);
        var lair = game.PutSite(SiteKind.Monster, 1);
        game.TapMonster(lair).Tap("TileAttack").SendMarch().LookAtTile(lair);
        game.Server.Lags = true;
        // The march, the fight and its end all fall within this wait, so the client hears of them
        // together once the lag ends.
        game.Wait(50);
        game.Server.Lags = false;

        game.Wait(20).DismissLevelUps().LookAtTile(lair).ShouldAgreeWithServer();
        Assert.True(game.MapTile(lair).IsEmpty);
        // A march whose end is told along with its start must not leave its figure behind.
        Assert.Empty(MapController.Instance.MapParent.GetAllInChildren<March>());
    }

    [Scenario]
    public void ATileWhoseNewsComesAfterItsCellWasGivenUpIsRightOnceTheCellIsAskedForAgain()
    {
        using var game = Play.From(Saves.Midgame);
        var place = game.NearestGround();
        game.LookAtTile(place).Server.Lags = true;
        // This news is held back by the lag and reaches the client only after the cell has been
        // given up.
        game.Server.With(player => player.World.Land.Put(new(Play.TileOf(place), SiteKind.Field, 1, 1, 1000)));
        CellSubscriptionManager.Instance.LeaveAll(isLastUnsubscribe: false);
        // Removed between leaving the cell and asking for it again, so the held news of the field
        // is already out of date when it arrives. The cell's new content has to win over it.
        game.Frames(3).Server.With(player => player.World.Land.Remove(Play.TileOf(place)));
        CellSubscriptionManager.Instance.SubscribeAndUnsubscribeFromMap(place);
        game.Frames(3).Server.Lags = false;
        game.Wait(3);
        Assert.True(game.MapTile(place).IsEmpty);
    }

    [Scenario]
    public void AViewThatGoesOnMovingIsToldOfTheNewGroundFirst()
    {
        using var game = Play.From(Saves.Midgame).OpenMap();
        for (var step = 1; step <= 12; step++)
        {
            // Twelve jumps of 5 cover 60 grid steps in 2.4 seconds, so the view moves on before
            // the subscriptions for the last place can settle at leisure.
            MapController.Instance.CenterGridPosition(game.Home + new Vector2(5 * step, 0), smooth: false);
            game.Wait(0.2);
        }
        var told = game.OnServer(player => player.World.Followed(player.Id, Topic.Cells));
        // The server must follow just the cells the client now holds. The client's ids are sorted
        // because the comparison goes by order as well as by content.
        Assert.Equal(
            CellSubscriptionManager.Instance.subscribedCells.Select(cell => (long)MapHelper.GetCellId(cell)).Order(),
            told
        );
    }

    [Scenario]
    public void ACellsContentIsNotHandledAfterTheNewsThatFollowsIt()
    {
        using var game = Play.From(Saves.Midgame);
        var place = game.NearestGround();
        var (x, y) = (place.X, place.Y);
        game.LookAtTile(place);
        // Both arrive in the middle of a frame.
        MainThread.Post(() =>
        {
            game.Server.Push(
                "onMap",
                new
                {
                    zoneSubscribe = new
                    {
                        resources = new[]
                        {
                            new
                            {
                                x,
                                y,
                                type = 1,
                            },
                        },
                    },
                }
            );
            // Empties the very tile that the message before it filled. Handled in order the tile
            // ends up empty, while the reverse order would leave the resource standing.
            game.Server.Push("onRefreshTile", new { emptyTile = new { x, y } });
            // Waits inside the posted action, so both messages are in before the frame goes on.
            Zund.Protocol.Traffic.On(game.Time).WaitUntilSettled();
        });
        game.Wait(1);
        Assert.True(game.MapTile(place).IsEmpty);
    }

    [Scenario]
    public void ARefusedTitleLeavesItsWindowOpenAndALateOneIsGrantedOnce()
    {
        using var game = Play.From(Saves.Maxed).Crown();
        game.TapMapTile(game.CastleOf("Aldric")).Tap("TileTitles");
        // Only the grant is refused. The window must then stay open, since the next attempt starts
        // from it without tapping the castle again.
        game.Server.Intercept = (route, _) => route.EndsWith("assignTitle") ? new Reply(500) : null;
        game.Tap("WonderGrant", beside: "TheBuffoon").Tap("Ok").ShouldShow("WonderTitleError").Wait(5);

        (game.Server.Intercept, game.Server.Lags) = (null, true);
        // Two taps on the same confirmation while its reply is held back must send one request,
        // and closing the window must not lose the answer.
        game.Tap("WonderGrant", beside: "TheBuffoon").TapTwice("Ok").Escape().Wait(2);
        game.Server.Lags = false;

        game.Wait(2).ShouldNotShow("WonderGrant").ShouldAgreeWithServer();
        // The refused attempt and the late one, with nothing added by the double tap.
        Assert.Equal(2, game.Sent("assignTitle").Count);
    }

    [Scenario]
    public void ATitleGoesToTheLordWhoseCastleWasTappedWhereverTheMapHasMoved()
    {
        using var game = Play.From(Saves.Maxed).Crown();
        game.TapMapTile(game.CastleOf("Aldric")).Tap("TileTitles").ShouldShow("Choose a Title for <RVN>Aldric");

        // Moves the map away beneath the open window, so a target taken from the current view
        // would no longer be Aldric's castle.
        MapController.Instance.CenterGridPosition(game.Home + new Vector2(60, 60), smooth: false);
        game.Wait(1).Tap("WonderGrant", beside: "TheBuffoon").Tap("Ok").Wait(2);

        // Single also fails if no order or more than one was sent.
        var order = game.Sent("assignTitle").Single();
        Assert.Equal(game.Lord("Aldric").Id, order.Int("userId"));
        game.ShouldAgreeWithServer();
    }
}
