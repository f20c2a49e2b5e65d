/*
 * Follows marches and fights on the client's map: how they move, meet obstacles, fight, change
 * their minds, vanish and look. Many scenarios push made-up marches and fights as server messages,
 * which gives exact control over id, version and time left; others let the local server run real
 * ones, to test lost sight, lag and stalls. PushMarch hands back the march shown on the map, or
 * null if none is left, and the static managers are then checked for leftovers. ClearRoad has to
 * come before the position checks, since sites near the castle would bend the way.
 */
using tovo.Map.Animations;
using Zund.LocalServer;
using Zund.LocalServer.Map;
using Zund.LocalServer.Marches;
using Kind = tovo.Map.MapObjectsData.Type;
using March = tovo.Marches.March;

namespace Zund.Client.Tests.Marches;

public class MapMarchScenarios
{
    private static MarchManager Manager => MarchManager.Instance;

    [Scenario]
    public void AnAttackWalksRoundWhatIsInItsWayFightsAndGoesHome()
    {
        using var game = Play.From(Saves.Midgame);
        var home = ClearRoad(game);
        // The field lies exactly halfway on the straight line of 8 tiles to the castle, so the
        // army has to go round it.
        var (start, field) = (home - new Vector2(0, 8), home - new Vector2(0, 4));
        game.OnServer(player => Put(player, LandTable.Instance.Field(Play.TileOf(field), 1, 1)));
        game.Wait(1);
        var attack = new MapMarch(7, March.Type.Attack, start, home, 20);
        var march = game.PushMarch(attack)!;
        var (castle, obstacle) = (game.MapTile(home).CollisionHelper, game.MapTile(field).CollisionHelper);

        var nearest = float.MaxValue;
        // 39 steps of half a second make 19.5 of the 20 seconds, so the army is still walking when
        // its figures are checked below.
        for (var step = 0; step < 39; step++)
        {
            game.Wait(0.5);
            nearest = Math.Min(nearest, Distance(march, obstacle));
        }
        // The lower bound keeps the army's centre out of the obstacle; the upper one says that it
        // passes close by and takes no wide detour.
        Assert.InRange(nearest, obstacle.Radius, obstacle.Radius + march.CollisionHelper.Radius + 0.1f);
        Assert.All(Figures(march), figure => Assert.Equal(MapObject.State.Moving, figure.state));

        game.Wait(3);
        // The army halts where its circle touches the castle's, not at the castle's centre, and
        // stands idle until a fight is reported.
        Assert.Equal(castle.Radius + march.CollisionHelper.Radius, Distance(march, castle), 0.01);
        Assert.Equal((March.State.Idle, null), (march.MarchState, march.Node.GetInChildren<Ribbon>()));

        game.Push(
            "onRefreshFight",
            new
            {
                id = 1,
                attacker = attack.Side(25, 2000),
                defender = game.CastleSide(home),
            }
        );
        game.Frames(3).ShouldShow("-25").Wait(3).ShouldNotShow("-25");
        // The remaining troops told in the fight report replace the march's own count.
        Assert.Equal(2000, march.CacheResource!.TroopsCount);
        Assert.Equal(2 / 9f, march.Node.GetInChildren<UIMarchBattlePlate>()!.fillImage.FillAmount, 0.001);
        Assert.True(game.MapTile(home).uiBattlePlate.Node.Active);
        Assert.All(
            Figures(march),
            figure => Assert.Equal((MapObject.State.Battle, 0), (figure.state, figure.CurrentOrientation))
        );
        // The moment of the first shot is not fixed, so this waits for a projectile and does not
        // count frames.
        game.WaitUntil(() => march.Node.GetInChildren<Projectile>() != null);

        // This report carries only id and result. It must be enough to free the army's place at
        // the castle and hide the castle's battle plate.
        game.Push("onRefreshFight", new { id = 1, result = "defeat" }).Frames(3).ShouldShow("Defeated");
        Assert.False(castle.HasAnyRegisteredObject() || game.MapTile(home).uiBattlePlate.Node.Active);

        // The way home starts on paper at the castle's centre, but the army has to set out from
        // where it stood fighting, without a visible jump. The raised version makes the client
        // accept the new order for march 7, and without troops only the flag carrier is left to
        // walk.
        var stood = march.CurrentPosition;
        game.PushMarch(
            attack with
            {
                Type = March.Type.ReturningAttack,
                From = home,
                To = start,
                Version = 1,
                Troops = "{}",
            }
        );
        Assert.InRange(Vector3.Distance(stood, march.CurrentPosition), 0, 0.2f);
        Assert.Equal([Kind.FlagCarrier], Figures(march).Select(figure => figure.Kind));
        game.Wait(21);
        Assert.Empty(Manager.Marches);
    }

    [Scenario]
    public void OnlyANewVersionACancellationOrANewTargetChangesAMarch()
    {
        using var game = Play.From(Saves.Midgame);
        var home = ClearRoad(game);
        var attack = new MapMarch(7, March.Type.Attack, home - new Vector2(0, 8), home, 100) { SecondsLeft = 40 };
        // News of a march with no time left does not put one on the map.
        Assert.Null(game.PushMarch(attack with { SecondsLeft = 0 }));
        var march = game.PushMarch(attack)!;

        // Neither message may count: the first keeps the old version, the second has a new one but
        // no time left. The clock therefore stays just under 40.
        game.PushMarch(attack with { SecondsLeft = 5 });
        game.PushMarch(attack with { SecondsLeft = 0, Version = 1 });
        Assert.InRange(march.TimeLeft, 39, 40);

        var (stood, end) = (march.CurrentPosition, march.Helper.TargetPosition);
        // A new version with time left is taken over: the clock drops to 10 while position and end
        // point stay, so the army only walks faster from where it is.
        game.PushMarch(attack with { Seconds = 10, SecondsLeft = 10, Version = 1 });
        Assert.InRange(Vector3.Distance(stood, march.CurrentPosition), 0, 0.2f);
        Assert.InRange(Vector3.Distance(end, march.Helper.TargetPosition), 0, 0.01f);
        Assert.InRange(march.TimeLeft, 9, 10);

        // Another target with no time left removes the march even though its version is no higher.
        // Pushing the first order again then brings it back, ready for the cancellation.
        Assert.Null(game.PushMarch(attack with { SecondsLeft = 0, To = home + Vector2.One }));
        Assert.NotNull(game.PushMarch(attack));
        Assert.Null(game.PushMarch(attack with { SecondsLeft = 0, Reason = "cancelled" }));

        game.PushMarch(attack);
        game.Tap("City").Wait(1);
        Assert.Empty(Manager.Marches);
    }

    [Scenario]
    public void AFightInACellBringsItsMarchAndOneNeverSeenLeavesNoMark()
    {
        using var game = Play.From(Saves.Midgame);
        var home = ClearRoad(game);
        var rally = new MapMarch(7, March.Type.Rally, home + new Vector2(200, 0), home);
        var fight = new
        {
            id = 1,
            attacker = rally.Side(),
            defender = game.CastleSide(home),
        };

        // The fight is over before its rally, which sets out 200 tiles away, was seen as a march.
        // Nothing of it may remain, not even the word for a defeat.
        game.Push("onRefreshFight", fight)
            .Frames(3)
            .Push("onRefreshFight", new { id = 1, result = "victory" })
            .Frames(3);
        Assert.Empty(Manager.Marches);
        game.ShouldNotShow("Defeated");

        var fog = MapHelper.ZoneClearedFogSquares.Count;
        // The same fight now arrives as part of a cell's content, with a second one beside it. No
        // march was pushed for either, so both armies have to be made from the fights' attackers
        // alone.
        game.Push(
                "onMap",
                new
                {
                    zoneSubscribe = new
                    {
                        fights = new[] { fight, fight with { id = 2, attacker = (rally with { Id = 8 }).Side() } },
                    },
                }
            )
            .Wait(8);
        var castle = game.MapTile(home).CollisionHelper;
        // SlotFacing gives the number of a place round the castle, 45 degrees apart. 90 and 45
        // mean slots 2 and 1, so the second army stands next to the first and not on top of it.
        Assert.Equal([90, 45], Manager.Marches.Select(march => castle.SlotFacing(march.CurrentPosition) * 45));
        Assert.All(
            Manager.Marches,
            march =>
                Assert.Equal(
                    (March.State.Battle, March.MarchOwner.Enemy),
                    (march.MarchState, march.CacheResource!.Owner)
                )
        );
        Assert.Equal(fog, MapHelper.ZoneClearedFogSquares.Count);

        // The two ways out are tried one after the other: march 7 goes with the end of its fight,
        // march 8 by being cancelled in the midst of one. Both must give back their slots.
        game.Push("onRefreshFight", new { id = 1, result = "victory" }).Frames(3);
        game.PushMarch(rally with { Id = 8, SecondsLeft = 0, Reason = "cancel" });
        Assert.Empty(Manager.Marches);
        Assert.False(castle.HasAnyRegisteredObject());
    }

    [Scenario]
    public void AFightWhoseEndWasToldWhileItsCellWasGivenUpLeavesTheMap()
    {
        using var game = Play.From(Saves.Midgame).OpenMap();
        var news = new
        {
            id = 1,
            x = (int)game.Home.X,
            y = (int)game.Home.Y,
            attacker = new MapMarch(7, March.Type.Attack, game.Home + Vector2.One, game.Home).Side(),
            defender = game.CastleSide(game.Home),
        };
        game.Push("onRefreshFight", news);
        Assert.Single(MapBattleManager.Instance.Battles);

        // Old news, behind so much else that the cell's new content comes first.
        for (var i = 0; i < 100; i++)
            game.Server.Push("onRefreshFight", news with { id = 2 });
        CellSubscriptionManager.Instance.SubscribeAndUnsubscribeFromMap(game.Home);
        game.Wait(3);
        // Neither fight 1 nor the hundred repeats of fight 2 may be left once the cell's content
        // and the backlog have been worked through.
        Assert.Empty(MapBattleManager.Instance.Battles);

        // With no cell subscribed, content that still arrives for one must be dropped, or the
        // fight would stay on the map with nothing to end it.
        CellSubscriptionManager.Instance.LeaveAll(isLastUnsubscribe: false);
        game.Push("onMap", new { zoneSubscribe = new { fights = new[] { news } } });
        Assert.Empty(MapBattleManager.Instance.Battles);
    }

    [Scenarios]
    [InlineData(0)]
    [InlineData(0.97)]
    public void AnArmyWhoseNewsComesAfterItEndedUnseenLeavesTheMap(double shareOfWay)
    {
        using var game = Play.From(Saves.Midgame);
        var place = game.CastleOf("Morgause");
        // The lag lasts from before the order until the cell has been asked for again. In between
        // the army sets out, is hastened to the given share of its way and comes home, so the
        // client learns of it only when it is already over.
        game.LookAtTile(place).Server.Lags = true;
        game.Server.With(player =>
        {
            player.SendMarch(MarchType.Attack, Play.TileOf(place), player.Detach(count: 100));
            player.World.Open(player.World.MarchesOf(player.Id).Single()).Hasten(shareOfWay);
        });
        CellSubscriptionManager.Instance.LeaveAll(isLastUnsubscribe: false);
        game.Frames(3).Server.With(player => player.World.Open(player.World.MarchesOf(player.Id).Single()).ComeHome());
        CellSubscriptionManager.Instance.SubscribeAndUnsubscribeFromMap(place);
        game.Frames(3).Server.Lags = false;
        game.Wait(3);
        Assert.Empty(Manager.Marches);
    }

    [Scenario]
    public void ATapSelectsAMarchAndTheNextOnlyLetsItGo()
    {
        using var game = Play.From(Saves.Midgame);
        var home = ClearRoad(game);
        // Halfway through 100 seconds for 4 tiles the army barely moves, so the taps below can
        // find it.
        var attack = new MapMarch(7, March.Type.Attack, home - new Vector2(0, 4), home, 100) { SecondsLeft = 50 };
        var march = game.PushMarch(attack)!;

        game.TapMarch(march).Wait(1);
        Assert.Equal(
            (march, 95),
            (GameManager.Instance.LastSelectedMarch, MapController.Instance.MapCamera.FieldOfView)
        );
        Assert.Null(march.Node.GetInChildren<UIMarchIdlePlate>());

        // The tap lands on the castle but must only end the selection: no tile becomes active, and
        // the army's idle plate, hidden while it was selected, returns.
        game.TapAt(Play.ScreenPointOf(home));
        Assert.Equal((null, null), (GameManager.Instance.LastSelectedMarch, GameManager.Instance.activeKingdomTile));
        Assert.NotNull(march.Node.GetInChildren<UIMarchIdlePlate>());

        game.TapMarch(march).Wait(1).Escape().Wait(1);
        Assert.Equal((null, false), (GameManager.Instance.LastSelectedMarch, UIModal.Instance.HasDisplayedModals));

        // Cancelling the selected march must clear the selection too, or the manager would go on
        // pointing at an army that has left the map.
        game.TapMarch(march).PushMarch(attack with { SecondsLeft = 0, Reason = "cancel" });
        Assert.Null(GameManager.Instance.LastSelectedMarch);
    }

    [Scenario]
    public void AMarchThatWaitsForItsTurnUncoversItsTarget()
    {
        using var game = Play.From(Saves.Midgame);
        var (brenna, aldric) = (game.Lord("Brenna"), game.Lord("Aldric"));
        var castle = aldric.Summary.Castle;
        brenna.With(lord => lord.SendMarch(MarchType.Attack, castle, lord.Detach(count: 2000)));
        game.WaitUntil(() => game.OnServer(player => Fighting.At(player.World, castle) != null), 300);
        game.Server.With(player =>
        {
            // Covers the castle's cell with fog again; if it were already clear, the last check
            // would prove nothing.
            player.Get<ClearedFog>().Masks.Remove(castle.Cell.Id);
            player.SendMarch(MarchType.Attack, castle, player.Detach(count: 100));
            player.World.Open(player.World.MarchesOf(player.Id).Single()).Hasten(0.99);
        });

        game.Wait(1.2);

        // Brenna still leads the attack, which shows that the player's army is waiting behind
        // hers. The fog must be gone all the same.
        Assert.True(
            game.OnServer(player =>
                Fighting.At(player.World, castle) is { } fight
                && fight.Result.Attacker.Head.Fighter.PlayerId == brenna.Id
            )
        );
        Assert.True(game.OnServer(player => player.Get<ClearedFog>().IsClear(castle.Cell)));
    }

    [Scenario]
    public void AnArmyAndItsFightThatEndUnseenAreGoneWhenThePlayerLooksAgain()
    {
        using var game = Play.From(Saves.Midgame).OpenMap();
        var (home, castle) = (game.Home, game.Lord("Aldric").Summary.Castle);
        // Picks the side with more room, so that 150 tiles do not run off the map: to the left
        // from the right half of the kingdom, otherwise to the right.
        var elsewhere = home + (home.X > KingdomsHandler.KingdomWidth / 2 ? -1 : 1) * new Vector2(150, 0);
        game.Order(March.Type.Attack, Play.GridOf(castle), infantry: 1).LookAtTile(Play.GridOf(castle));
        game.WaitUntil(() => MapBattleManager.Instance.Battles.Count > 0, 60);

        game.LookAtTile(elsewhere).ShouldAgreeWithServer();
        Assert.Equal((0, 0), (Manager.Marches.Count, MapBattleManager.Instance.Battles.Count));
        game.Wait(180).LookAtTile(Play.GridOf(castle)).ShouldAgreeWithServer();
        Assert.Equal((0, 0), (Manager.Marches.Count, MapBattleManager.Instance.Battles.Count));

        // Its order to turn back comes while nobody looks at its new way, and so does its arrival.
        var hunt = new MapMarch(7, March.Type.AttackMonster, home, elsewhere, 20);
        Assert.NotNull(game.PushMarch(hunt));
        // The raised version makes the client take the new way, and both its ends lie far from
        // what is in view. Null shows that the march is dropped and does not linger on its old
        // way.
        var wayBack = hunt with { From = elsewhere, To = elsewhere + new Vector2(0, 60), Version = 1 };
        Assert.Null(game.PushMarch(wayBack));
    }

    [Scenario]
    public void AMarchKeepsStepWithTheHudThroughAStall()
    {
        using var game = Play.From(Saves.Midgame).OpenMap();
        game.Order(March.Type.Attack, game.CastleOf("Morgause")).Wait(2);

        game.Jump(TimeSpan.FromSeconds(20)).Frames();

        var timer = Game.Instance.MarchTimers.Single();
        // After a leap of 20 seconds the army on the map may differ from the HUD's timer by at
        // most 1 second less or 2 more.
        Assert.InRange(Manager.GetMarchById(timer.MarchID)!.TimeLeft, timer.TimeLeft - 1, timer.TimeLeft + 2);
    }

    [Scenario]
    public void AnOwnExplorerClearsTheFogOnItsWayAndTheFirstTwoAreFollowed()
    {
        using var game = Play.From(Saves.NewPlayer);
        var target = game.OpenMap().NearestFog();
        var explorer = new MapMarch(1, March.Type.Explore, game.Home, target, 5) { Troops = "{}" };
        game.PushMarch(explorer);
        game.Wait(6);
        // Despite its name, the check gives true where the fog is lifted. This explorer was pushed
        // without the player's id, so the ground at its target stays covered even after its
        // arrival.
        Assert.False(MapHelper.CheckFogOnGridPosition(target));

        for (var id = 2ul; id <= 4; id++)
        {
            MarchManager.centerOnNextExploreMarch = true;
            var march = game.PushMarch(explorer with { Id = id, UserId = game.PlayerId });
            // The wish to follow is set anew before each march, yet only 2 and 3 get selected;
            // march 4 is ignored.
            Assert.Equal(id < 4, GameManager.Instance.LastSelectedMarch == march);
            game.Wait(6);
        }
        Assert.All(
            Utils.GetIntermediatePointsOnLine(game.Home, target),
            tile => Assert.True(MapHelper.CheckFogOnGridPosition(tile))
        );

        // A scout who is seen only near the end of his way home has cleared all that lies behind him.
        var scouted = target * 2 - game.Home;
        Assert.False(MapHelper.CheckFogOnGridPosition(scouted));
        game.PushMarch(
            new(5, March.Type.ScoutReturn, scouted, game.Home, 5)
            {
                UserId = game.PlayerId,
                Troops = "{}",
                SecondsLeft = 1,
            }
        );
        // Checked without any wait: with 4 of its 5 seconds gone, the scout must clear the stretch
        // behind him as soon as he appears.
        Assert.True(MapHelper.CheckFogOnGridPosition(scouted));
    }

    [Scenarios]
    [InlineData(SiteKind.Rune, true)]
    [InlineData(SiteKind.Field, false)]
    public void GatherersWaitOnlyWhereTheyMayHaveToFight(SiteKind kind, bool waits)
    {
        using var game = Play.From(Saves.Midgame);
        var home = ClearRoad(game);
        var target = home - new Vector2(0, 4);
        game.OnServer(player => Put(player, new Site(Play.TileOf(target), kind, 1, 1, 100)));

        game.Wait(1).PushMarch(new(1, March.Type.Gather, home, target, 2));
        // The way takes 2 seconds, so after 3 the army has arrived. It is still on the map at the
        // rune and gone at the field.
        game.Wait(3);

        Assert.Equal(waits, Manager.Marches.Count > 0);
    }

    [Scenario]
    public void AFormationHasItsKindsInOrderAndLooksTheSameForTheSameMarch()
    {
        using var game = Play.From(Saves.Midgame);
        var home = ClearRoad(game);
        var army = new MapMarch(7, March.Type.Attack, home, home + new Vector2(8, 0), 100)
        {
            Troops = """{"1": {"3": 20000, "2": 20000, "1": 15000}, "5": {"1": 15000, "2": 90000}}""",
        };
        // Reduces an army to plain values, so that two separately built formations can be compared
        // by content, down to each figure's exact place.
        List<(Kind, int, Vector3)> Looks(March march) =>
            [
                .. Rows(march)
                    .SelectMany(row => row)
                    .Select(troop => (troop.type, troop.tier, troop.obj.Node.LocalPosition)),
            ];

        var march = game.PushMarch(army)!;
        var looks = Looks(march);
        Assert.Equal(
            [(Kind.FlagCarrier, 1), (Kind.Infantry, 6), (Kind.Ranged, 3), (Kind.Ranged, 3), (Kind.Cavalry, 3)],
            Rows(march).Select(row => (row[0].type, row.Count))
        );
        Assert.Equal(6, Figures(march).Count(figure => figure.CanSpawnProjectile));
        // The collision circle reaches just to the figure farthest from the middle, so a
        // formation's shape decides how close it can come to others.
        Assert.Equal(looks.Max(look => look.Item3.Length()), march.CollisionHelper.Radius, 0.001);
        Assert.True(Rows(march)[0][0].obj.Node.LocalPosition.X > 0, "The flag leads eastwards");

        game.Wait(2);
        var veteran = Rows(march)[1].First(troop => troop.tier == 5).obj.Node.GetInChildren<Quad>()!;
        Assert.Equal("figures_t4", veteran.Sprite!.Name);
        // Turns the relative texture position into a cell of a sheet with 5 columns and 24 rows.
        // Each animation takes 8 rows, so the walk starts at its number times 8.
        Assert.Equal((3, (int)AnimType.WALK * 8), ((int)(veteran.Uv.Center.X * 5), (int)(veteran.Uv.Center.Y * 24)));

        game.PushMarch(army with { SecondsLeft = 0, Reason = "cancel" });
        // The march was removed and is built anew from the same data, so any chance in the layout
        // has to repeat itself for the same march.
        Assert.Equal(looks, Looks(game.PushMarch(army)!));
    }

    /// <summary>Opens the map, with nothing but bare ground in sight round the castle.</summary>
    private static Vector2 ClearRoad(Play game)
    {
        game.OnServer(player =>
        {
            var land = player.World.Land;
            // ToList takes a copy first, because the loop removes sites from the very land that is
            // being searched. The castle is left out, as the armies need it as their target.
            foreach (
                var site in land.Near(player.Profile.Castle, 9).Where(site => site.Kind != SiteKind.Castle).ToList()
            )
                land.Remove(site.Tile);
            return true;
        });
        return game.OpenMap().LiftFog(Play.TileOf(game.Home), 10);
    }

    /// <summary>
    /// The result carries no news; it is there because OnServer is given functions that return a
    /// value.
    /// </summary>
    private static bool Put(Zund.LocalServer.Player player, Site site)
    {
        player.World.Land.Put(site);
        return true;
    }

    private static float Distance(March march, MapObjectCollisionHelper to) =>
        Vector3.Distance(march.CurrentPosition, to.Node.LocalPosition);

    private static IReadOnlyList<MapObject> Figures(March march) => march.Node.GetInChildren<MarchController>()!.Troops;

    private static List<List<MapObjectsGroupCreator.MapObjectWithType>> Rows(March march) =>
        [.. march.Node.GetInChildren<MarchCreator>()!.troopsGrid.Values];
}
