/*
 * Plays fights on the map and checks what the player sees of them: where fighters and their plates
 * stand, how the camera moves, and which result appears. A scenario sets up a lair, fort or
 * castle, sends a march with Order or as another lord on the server, and waits for Battles to fill
 * and then to empty, or for an outcome to reach the stage. Many checks compare rectangles on the
 * screen, so they depend on window size, field of view and the moment they are read.
 */
using Zund.LocalServer;
using Zund.LocalServer.Marches;
using March = tovo.Marches.March;

namespace Zund.Client.Tests.Map;

public class FightScenarios
{
    private static MapBattleManager Battles => MapBattleManager.Instance;
    private static Camera Camera => MapController.Instance.MapCamera;

    [Scenarios]
    [InlineData(4, 0)]
    [InlineData(0, -4)]
    public void AHuntShowsTwoSidesAndThenWhoWonAndWhatItBrought(int x, int y)
    {
        using var game = Play.From(Saves.NewPlayer);
        var lair = Lair(game, new(x, y));
        game.Order(March.Type.AttackMonster, lair, infantry: 20).LookAtTile(lair, zoom: 85);
        game.WaitUntil(() => Battles.Battles.Count > 0, 60).Wait(3);

        var (attacker, defender) = (Battles.Battles[0].Attacker!, Battles.Battles[0].Defender!);
        var apart = Vector3.Distance(attacker.Node.Position, defender.Node.Position);
        // The sides stand edge to edge: the distance between their centres is the sum of their
        // radii.
        Assert.Equal(attacker.Radius + defender.Radius, apart, 0.1);
        Rect[] boxes = [attacker.Fighter!.ScreenBox(Camera), defender.Fighter!.ScreenBox(Camera)];
        Rect[] plates = [attacker.Fighter.BattlePlate.ScreenRect, defender.Fighter.BattlePlate.ScreenRect];
        Assert.False(boxes[0].Overlaps(boxes[1]) || plates[0].Overlaps(plates[1]));
        Assert.DoesNotContain(plates, plate => boxes.Any(plate.Overlaps));
        game.TapAt(boxes[0].Center).Wait(1);
        Assert.Equal(attacker, GameManager.Instance.LastSelectedMarch?.CollisionHelper);

        game.WaitUntil(() => Battles.Battles.Count == 0, 60).Wait(0.5).ShouldShow("Victory", "YourArmy", "EnemyArmy");
        var speedUp = game.Find<Button>("SpeedUp").Node.Widget.ScreenRect;
        Assert.False(Outcome.Node.Widget.ScreenRect.Overlaps(speedUp));
        // Whatever it does lie over stays in reach.
        var figures = game.Find<Label>("YourArmy").Node.Widget.ScreenRect.Center;
        // The tap may hit nothing, which gives null and passes; it must not land on the result.
        Assert.NotEqual(true, HitTest.At(figures)?.IsWithin(Outcome.Node));
        var loot = game.OnServer(player =>
            player.PeekAll<LocalServer.Reports.Report>().Single().Details["loot"]!["items"]!.AsArray().Count
        );
        // The result may show fewer icons than the loot has entries, but at least one and never
        // more.
        Assert.InRange(
            Outcome.Node.GetAllInChildren<Image>().Count(image => image.Node.Parent!.Name == "IconAmount"),
            1,
            loot
        );
        var sacks = Outcome
            .Node.GetAllInChildren<Image>()
            .Where(image => ResourcesTypes.InOrder.Select(ResourcesTypes.IconOf).Contains(image.SpriteName));
        Assert.NotEmpty(sacks);
        Assert.All(sacks, sack => Assert.EndsWith(",000", sack.Node.Parent!.GetInChildren<Label>()!.Text));
        // Its time stands still under a page.
        game.OpenMail().Wait(8).Escape().ShouldShow("Victory").Wait(5).ShouldNotShow("Victory");
    }

    [Scenario]
    public void InAWideWindowTheResultLiesBesideTheArmysWayHome()
    {
        using var game = Play.From(Saves.Midgame).Resize(1600, 900).OpenMap();
        // An empty garrison leaves the army alive to walk home, which the loop below needs.
        game.Lord("Morgause").With(lord => lord.Get<LocalServer.City.Army>().Home.Clear());
        var castle = game.CastleOf("Morgause");
        game.Order(March.Type.Attack, castle, infantry: 3000).LookAtTile(castle, zoom: 85);
        game.WaitUntil(() => Stage.Root.GetInChildren<MapBattleOutcome>() != null, 90).Wait(0.5);
        for (var second = 0; second < 4; second++)
        {
            // Single also requires that the march is still on its way at each of the four samples,
            // taken one second apart.
            var army = MarchManager.Instance.Marches.Single().CollisionHelper.Fighter!;
            Assert.False(Outcome.Node.Widget.ScreenRect.Overlaps(army.ScreenBox(Camera)));
            game.Wait(1);
        }
    }

    [Scenarios]
    [InlineData(1080, 1920, 4, 1)]
    [InlineData(1600, 900, 4, 2)]
    [InlineData(1600, 900, 6, 2)]
    public void NoResultHidesAnother(int width, int height, int distance, int room)
    {
        using var game = Play.From(Saves.Midgame).Resize(width, height).OpenMap();
        var lairs = Array.ConvertAll([distance, distance + 1], apart => game.PutSite(SiteKind.Monster, 1, 1, apart));
        foreach (var lair in lairs)
            game.Order(March.Type.AttackMonster, lair, infantry: 200);
        // The 35 seconds under the mail let both fights finish, so their results compete for room
        // when the page closes.
        game.LookAtTile(lairs[0], zoom: 85).OpenMail().Wait(35).Escape();

        var results = Stage.Root.GetAllInChildren<MapBattleOutcome>().Select(it => it.Node.Widget.ScreenRect).ToList();
        // With room for one, the second result is left out altogether, and the overlap check below
        // has nothing to compare.
        Assert.Equal(room, results.Count);
        Assert.DoesNotContain(results.Skip(1), result => result.Overlaps(results[0]));
    }

    [Scenario]
    public void TheResultFollowsAGlidingViewWhileANewLogInBegins()
    {
        using var game = Play.From(Saves.NewPlayer);
        var lair = Lair(game, new(4, 0));
        game.Order(March.Type.AttackMonster, lair, infantry: 20).LookAtTile(lair, zoom: 85);
        game.WaitUntil(() => Stage.Root.GetInChildren<MapBattleOutcome>() != null, 90).Wait(0.5);

        GameManager.Instance.InitGame();
        // Changing the field of view shifts the map on the screen, so the result has to be placed
        // anew in the next frame, with the log-in already under way.
        Camera.FieldOfView -= 5;
        game.Frames().ShouldShow("Victory").LogIn().ShouldRecover();
    }

    [Scenario]
    public void AsManyFiguresStandAsTheBarHasLeftAndTheResultCountsThoseWhoOnlyFell()
    {
        using var game = Play.From(Saves.NewPlayer);
        var lair = Lair(game, new(-4, 0));
        game.Order(March.Type.AttackMonster, lair, infantry: 20).LookAtTile(lair, zoom: 85);
        game.WaitUntil(() => Battles.Battles.Count > 0, 60).Frames();
        // The figures are counted through Troops, so both fighters must be groups; the cast fails
        // for a castle wall.
        var army = (MapObjectsGroupController)Battles.Battles[0].Attacker!.Fighter!;
        var goblins = (MapObjectsGroupController)Battles.Battles[0].Defender!.Fighter!;

        // Waits for a share between nothing and 0.8, so that some figures should have fallen while
        // others still stand. The half second lets the figures catch up with the bar.
        game.WaitUntil(() => goblins.BattlePlate.ShareLeft is > 0 and < 0.8f, 20).Wait(0.5);
        // Rounding up keeps the last figure standing while anything is left: a share of 0.3 of 5
        // figures is 1.5, so 2 stand.
        Assert.Equal(
            Math.Ceiling(goblins.BattlePlate.ShareLeft * goblins.Troops.Count),
            goblins.Troops.Count(troop => !troop.HasFallen)
        );
        Assert.True(army.IsStriking);
        game.WaitUntil(() => goblins.BattlePlate.ShareLeft == 0, 20).Wait(0.5);
        Assert.All(goblins.Troops, goblin => Assert.True(goblin.HasFallen));
        Assert.False(army.IsStriking);

        game.WaitUntil(() => Battles.Battles.Count == 0, 20).Frames();
        // The defeated stay down even after their battle has left the list.
        Assert.All(goblins.Troops, goblin => Assert.True(goblin.HasFallen));
        game.Wait(0.5);
        var report = game.OnServer(player => player.PeekAll<LocalServer.Reports.Report>().Single().Details);
        // Makes sure that there is a number above zero to look for in the result, although the
        // army's figures all stand at the end.
        Assert.True((int)report["troopsSlightlyWounded"]! > 0);
        game.ShouldShow("TroopsSlightlyWounded", $"{report["troopsSlightlyWounded"]}");
        Assert.All(army.Troops, soldier => Assert.False(soldier.HasFallen));
    }

    [Scenario]
    public void ARallysEndNamesThePlayersOwnLosses()
    {
        using var game = Play.From(Saves.Midgame).OpenMap();
        var fort = game.PutSite(SiteKind.Fort, 1, distance: 5);
        game.CallRally(fort, infantry: 2000).Lord("Corwin").JoinsRally();
        game.LookAtTile(fort).Wait(TimeSpan.FromSeconds(302)).WaitUntil(() => game.Shows("YourArmy"), 90).Wait(1);

        var army = game.OnServer(player =>
            player.PeekAll<LocalServer.Reports.Report>().Last(report => report.Type == "rally").Details["attacker"]!
        );
        var own = army["members"]!.AsArray().Single(member => (int)member!["player"]!["id"]! == game.PlayerId)!;
        // The player's losses must be at least 1 and smaller than the whole rally's. If both were
        // equal, the number on the screen could not show whose losses it names.
        Assert.InRange((int)own["troopsLostAmount"]!, 1, (int)army["troopsLostAmount"]! - 1);
        game.ShouldShow($"-{own["troopsLostAmount"]:n0}");
    }

    [Scenario]
    public void TheViewGlidesInOnTheFightersAndBackUnlessThePlayerTakesIt()
    {
        using var game = Play.From(Saves.NewPlayer).Resize(1600, 900);
        var lair = Lair(game, new(-4, 0));
        game.Order(March.Type.AttackMonster, lair, infantry: 20).LookAtTile(lair, zoom: 85);
        // Noted before the fight, as the place the view has to come back to.
        var place = MapController.Instance.MapParent.LocalPosition;
        game.WaitUntil(() => Battles.Battles.Count > 0, 60).Wait(1.5);

        var sides = new[] { Battles.Battles[0].Attacker!.Fighter!, Battles.Battles[0].Defender!.Fighter! };
        // Measured 1.5 seconds into the fight, when the glide has to have brought both sides into
        // the free part of the screen at a readable size.
        Assert.All(sides, side => Assert.True(FightRoom.Free.Contains(side.ScreenBox(Camera).Center)));
        Assert.All(sides, side => Assert.True(side.ScreenBox(Camera).Height > Screen.Height / 8));
        // They stand side by side, clear of the cave.
        Assert.Equal(sides[0].Ground.Z, sides[1].Ground.Z, 0.1);
        Assert.DoesNotContain(
            sides,
            side => side.ScreenBox(Camera).Contains(Camera.WorldToScreen(game.MapTile(lair).Node.Position).AsVector2())
        );

        // The 6.5 seconds cover the result and the way back. Field of view and place are then
        // compared without tolerance, so the view must end where it began and not merely near it.
        game.WaitUntil(() => Battles.Battles.Count == 0, 60).Wait(6.5);
        Assert.Equal((85, place), (Camera.FieldOfView, MapController.Instance.MapParent.LocalPosition));
    }

    [Scenario]
    public void WhateverThePlayerDoesWithTheViewEndsTheCamerasOwnWay()
    {
        using var game = Play.From(Saves.Midgame).Resize(1600, 900).OpenMap();
        var map = MapController.Instance;

        // The wheel, which does not lead into the city either before he has zoomed in himself.
        Besiege();
        var near = Camera.FieldOfView;
        // The view was set to 85 before the siege, so a smaller value shows that the camera has
        // moved in by itself.
        Assert.InRange(near, 30, 80);
        game.Wheel(1).Wheel(1).Wait(1);
        Assert.False(FightCamera.Instance.IsWatching);
        Assert.True(GameManager.Instance.isKingdomViewActive);
        // More than 10 wider after three notches out shows that the wheel has hold of the view and
        // nothing pulls it back in.
        game.Wheel(-1).Wheel(-1).Wheel(-1);
        Assert.True(Camera.FieldOfView > near + 10);
        game.Wheel(1).Wheel(1).Wheel(1).Wheel(1).Wheel(1).WaitUntil(() => GameManager.Instance.isCityViewActive);

        // A jump, also if it comes as the fight begins.
        game.OpenMap();
        // Returns as soon as the battle is listed, so the jump falls together with the start of
        // the camera's glide.
        Besiege(seconds: 0);
        var elsewhere = game.Home + new Vector2(20, 0);
        GameManager.Instance.GoToMapGridPosition(elsewhere, smooth: true);
        game.Wait(3);
        Assert.Equal(elsewhere, map.GridPositionUnderView);
        Assert.Equal(85, Camera.FieldOfView, 0.1);

        // Under an open page it does not move at all, and the result is still to be read.
        Besiege(seconds: 1.5);
        // The short wait lets the page open before the place is noted. The comparison then spans
        // the rest of the fight and the 8 seconds after it.
        game.Tap("Mail").Wait(0.1);
        var place = map.MapParent.LocalPosition;
        game.WaitUntil(() => Battles.Battles.Count == 0, 60).Wait(8);
        Assert.Equal(place, map.MapParent.LocalPosition);
        game.Escape().ShouldShow("Victory").Wait(6);
        Assert.Equal(85, Camera.FieldOfView, 0.1);

        // Has Aldric attack the player's castle and returns the given seconds after the battle
        // appears, with the view set to 85 beforehand. A battle still running is waited out first,
        // so that Battles does not already hold one when the new march is awaited. The map must be
        // open.
        void Besiege(double seconds = 2)
        {
            game.WaitUntil(() => Battles.Battles.Count == 0, 60).Wait(TimeSpan.FromMinutes(5));
            game.Lord("Aldric")
                .With(lord => lord.SendMarch(MarchType.Attack, Play.TileOf(game.Home), lord.Detach(count: 100)));
            game.LookAtTile(game.Home, zoom: 85).WaitUntil(() => Battles.Battles.Count > 0, 300).Wait(seconds);
        }
    }

    [Scenarios]
    [InlineData(1080, 1920)]
    [InlineData(1600, 900)]
    public void ZoomingInLeadsIntoTheCityOnceTheSiegeThereIsOver(int width, int height)
    {
        using var game = Play.From(Saves.Midgame).Resize(width, height).OpenMap();
        game.Lord("Aldric")
            .With(lord => lord.SendMarch(MarchType.Attack, Play.TileOf(game.Home), lord.Detach(count: 100)));
        game.LookAtTile(game.Home, zoom: 85).WaitUntil(() => Battles.Battles.Count > 0, 300).Wait(2);
        // Six notches in do not open the city during the siege, while a single one does once the
        // battle and the seven seconds after it are over.
        for (var notch = 0; notch < 6; notch++)
            game.Wheel(1);
        Assert.True(GameManager.Instance.isKingdomViewActive);

        game.WaitUntil(() => Battles.Battles.Count == 0, 60).Wait(7).Wheel(1);
        Assert.True(GameManager.Instance.isCityViewActive);
    }

    [Scenario]
    public void ASiegesPlatesStandApartAndItsMarkLeavesTheCastleInSightAndStaysOnTheScreen()
    {
        using var game = Play.From(Saves.Midgame).OpenMap();
        var castle = game.CastleOf("Aldric");
        // A single soldier loses against the castle, which brings up the defeat checked below.
        game.Order(March.Type.Attack, castle, infantry: 1).LookAtTile(castle, zoom: 85);
        game.WaitUntil(() => Battles.Battles.Count > 0, 60).Wait(1);
        var (army, wall) = (Battles.Battles[0].Attacker!.Fighter!, Battles.Battles[0].Defender!.Fighter!);
        Assert.False(army.BattlePlate.ScreenRect.Overlaps(wall.BattlePlate.ScreenRect));

        game.WaitUntil(() => Stage.Root.GetInChildren<MapBattleOutcome>() != null, 60).Wait(0.6).ShouldShow("Defeat");

        var mark = Outcome.Node.Widget.ScreenRect;
        Assert.False(mark.Overlaps(((IFighter)game.MapTile(castle)).ScreenBox(Camera)));
        // The part of the mark that lies on the screen is as large as the mark itself, so nothing
        // of it is cut off.
        Assert.Equal(0, Vector2.Distance(mark.Size, mark.Intersect(Screen.Rect).Size), 0.1f);
    }

    [Scenario]
    public void TheDefenderSeesHisOwnOutcomeAndAPasserByWhoWasDefeated()
    {
        using var game = Play.From(Saves.Midgame).OpenMap();
        // The 100 attackers fail, and since the player is the defender, their failure reads as his
        // victory.
        Attack("Aldric", Play.TileOf(game.Home), 100);
        game.LookAtTile(game.Home, zoom: 85).WaitUntil(() => Battles.Battles.Count > 0, 300).Wait(2);
        var walls = ((IFighter)game.MapTile(game.Home)).ScreenBox(Camera);
        Assert.False(Battles.Battles[0].Attacker!.Fighter!.BattlePlate.ScreenRect.Overlaps(walls));
        game.WaitUntil(() => Stage.Root.GetInChildren<MapBattleOutcome>() != null, 300).Wait(0.6).ShouldShow("Victory");

        var castle = game.CastleOf("Aldric");
        // A fight between two other lords: the player has no army in it, so he gets the line about
        // the defeated and no figures of his own.
        Attack("Brenna", Play.TileOf(castle), 2000);
        game.LookAtTile(castle)
            .WaitUntil(() => Stage.Root.GetInChildren<MapBattleDefeatedText>() != null, 300)
            .ShouldShow("MapBattleDefeated")
            .ShouldNotShow("YourArmy");

        void Attack(string lord, Tile target, int troops) =>
            game.Lord(lord).With(player => player.SendMarch(MarchType.Attack, target, player.Detach(count: troops)));
    }

    [Scenario]
    public void AfterAWeekWithoutARestartABlowIsStillSmooth()
    {
        // Eight days are 691,200 seconds, where neighbouring float values lie 0.0625 apart. A blow
        // timed with such a clock would move in visible jumps.
        using var game = Play.Blank().Jump(TimeSpan.FromDays(8));
        var stance = new FightStance();
        stance.Take(Vector3.Zero, Vector3.UnitX, atWall: false);
        stance.Update(Vector3.Zero, isFighting: true);
        var steps = new HashSet<float>();
        for (var frame = 0; frame < 42; frame++)
        {
            game.Frames();
            // The set drops repeated values, so its size is the number of different positions
            // within 42 frames. A coarse clock would repeat positions and leave too few.
            steps.Add(stance.Lunge(0).X);
        }
        Assert.InRange(steps.Count, 17, 20);
    }

    /// <summary>
    /// There is no result until a fight has ended, so callers wait for one on the stage before
    /// reading this.
    /// </summary>
    private static MapBattleOutcome Outcome => Stage.Root.GetInChildren<MapBattleOutcome>()!;

    /// <summary>
    /// Puts a monster site on the tile at the given offset from the player's home and returns its
    /// place for Order and LookAtTile. It opens the map itself, so callers need not. Other sites
    /// near the tile are removed first, except castles, and after a second's wait the fog around
    /// the lair is lifted.
    /// </summary>
    private static Vector2 Lair(Play game, Vector2 side)
    {
        var lair = Play.TileOf(game.OpenMap().Home + side);
        game.Server.With(player =>
        {
            var land = player.World.Land;
            // ToList completes the query before the loop removes sites from the land being
            // searched.
            foreach (var site in land.Near(lair, 3).Where(site => site.Kind != SiteKind.Castle).ToList())
                land.Remove(site.Tile);
            land.Put(new Site(lair, SiteKind.Monster, 1, 1));
        });
        return game.Wait(1).LiftFog(lair, 8);
    }
}
