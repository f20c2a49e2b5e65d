/*
 * Pictures the city itself: its buildings, countryside, work in progress, small overlay pieces and
 * the clouds of a transition. The camera is moved with LookAt, where a larger zoom value shows
 * more of the ground. Tour is the common route, run on three saves so that the same views can be
 * compared at each stage of the game. Animations and effects are set by hand where waiting for
 * them would make the picture a matter of luck.
 */
namespace Zund.Harness;

internal static class CityGallery
{
    [Gallery(Saves.NewPlayer)]
    public static void NewPlayer(Play game) => Tour(game);

    [Gallery(Saves.Midgame)]
    public static void Midgame(Play game) => Tour(game);

    [Gallery(Saves.Maxed)]
    public static void Maxed(Play game) => Tour(game);

    [Gallery(Saves.NewPlayer)]
    public static void Countryside(Play game)
    {
        var middle = GroundManager.instance.Center;
        // Offsets are given as seen on the screen and turned into ground axes below. For the Lake,
        // right -37 and up 2 give x = -26.16 + 2 = -24.16 and z = 2 + 26.16 = 28.16 from the
        // middle.
        foreach (
            var (name, right, up) in ((string, float, float)[])
                [
                    ("Lake", -37, 2),
                    ("River", -33, 22),
                    ("Bridge", -33, -15),
                    ("Village", 36, -13),
                    ("Fields", 38, 6),
                    ("Mill", 32, 22),
                    ("Hill", 30, 44),
                ]
        )
            // The view rises by half of each cell's sides.
            game.LookAt(middle + new Vector3(right * 0.7071f + up, 0, up - right * 0.7071f), zoom: 14).Picture(name);
    }

    [Gallery(Saves.Midgame)]
    public static void Work(Play game)
    {
        var farm = game.Building(BuildingsTypes.FARM, 2);
        GameManager.Instance.CreateBuilding(BuildingsTypes.FARM, 0, 0, farm.instanceId);
        game.Wait(25).LookAt(farm.GetCenterPosition(), zoom: 12).Picture();
        game.LookAt(farm.GetCenterPosition(), zoom: 29).Picture("Far");
        var quarry = game.Building(BuildingsTypes.QUARRY);
        game.LookAt(quarry.GetCenterPosition(), zoom: 16).TapBuilding(quarry).TapBuilding(quarry);
        // With hold the building stays in hand, so the picture catches it in mid drag. Release
        // below must follow, or the later steps would run with the drag still going on.
        game.DragBuilding(quarry, quarry.GetPositionX() - 1, quarry.GetPositionZ() - 2, hold: true)
            .Frames(10)
            .Picture("Drag");
        game.Release().TapGround();
        // The effect is started directly, so no building has to be finished for it.
        quarry.Particles.ShowConstructionCompletedParticle();
        game.Picture("Finished");
    }

    [Gallery(Saves.Midgame)]
    public static void OlderPieces(Play game)
    {
        // Made into a list because the tiles are walked, indexed and then shown, and a lazy query
        // would make new nodes each time. Zip stops at the shorter side, so with fewer than nine
        // building types the last tiles get none.
        var tiles = Enumerable.Range(0, 9).Select(_ => Node.With<UICityTile>()).ToList();
        foreach (var (tile, building) in tiles.Zip(GameManager.buildingTiles.Values.DistinctBy(it => it.Type)))
            tile.SetAnimator(building);
        // Comes after the loop, which would otherwise put a building back on this tile.
        tiles[4].SetTileEmpty();
        tiles[2].SetFreeButton(true);
        var bars = new[] { 0.9f, 0.6f, 0.3f }.Select(it =>
            Node.With<BaseItemEnergyBarUIScript>().Do(bar => bar.SetProgress(it))
        );
        var notice = Node.With<BaseItemCollectNotificationUIScript>().Do(it => it.SetIcon("gold"));
        game.Show(Theme.Page(null, Ui.Grid(3, 16).With(tiles), Ui.Row(24, notice).With(bars).Align(Align.Center)))
            .Picture("Tiles");
    }

    [Gallery(Saves.Midgame)]
    public static void Clouds(Play game)
    {
        CameraManager.instance.Node.Require<TransitionAnimationTrigger>().Enabled = false;
        var clouds = TransitionAnimationController.Instance.Node.Require<Animator>();
        // With the trigger off and the speed at zero, the animation stays at the point given to
        // Play: 0.5 is half way and 1 is the end.
        clouds.Speed = 0;
        clouds.Play("Forward", 0.5f);
        game.Picture("Closing");
        clouds.Play("Forward", 1);
        game.Picture("Shut");
    }

    private static void Tour(Play game)
    {
        game.Wait(6).Picture();
        game.LookAt(GroundManager.instance.Center, zoom: 43).Picture("Far");
        game.LookAt(game.Building(BuildingsTypes.CASTLE).GetCenterPosition(), zoom: 12).Picture("Near");
        game.LookAt(game.Building(BuildingsTypes.WALLS).GetCenterPosition(), zoom: 14).Picture("Gate");
    }
}
