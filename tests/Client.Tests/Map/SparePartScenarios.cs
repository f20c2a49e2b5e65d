/*
 * Exercises map components directly, since the game's own scenes do not bring them up: an object
 * that follows a tile on screen, pictures that turn to the camera, a tinted asset and a flat
 * grid's bounds. The first three scenarios need an open map for its camera and tiles, while the
 * grid is plain arithmetic and runs without a game.
 */
namespace Zund.Client.Tests.Map;

/// <summary>The map's components that no scene of the game uses.</summary>
public class SparePartScenarios
{
    [Scenario]
    public void AFollowerStaysOverItsObjectUntilItIsPutAway()
    {
        using var game = Play.From(Saves.NewPlayer).OpenMap();
        var (helper, castle) = (MapManager.Instance.UIHelper, game.MapTile(game.Home).Node);
        var follower = helper.RegisterObject<UIScaleBasedOnCameraFOV>(castle);
        (follower.scaleAtMinFOV, follower.scaleAtMaxFOV) = (1, 0.5f);

        // Looking two tiles aside puts the castle off centre, so a follower that merely stayed in
        // the middle would fail.
        game.LookAtTile(game.Home + new Vector2(2, 0), zoom: 114);

        Assert.InRange(Vector2.Distance(Play.ScreenPointOf(game.Home), follower.Node.Widget.ScreenRect.Center), 0, 2);
        // The scale runs from 1 at the narrowest view to 0.5 at the widest, and this zoom lies
        // near the wide end.
        Assert.InRange(follower.Node.LocalScale.X, 0.5f, 0.7f);
        helper.UnregisterObject(castle);
        Assert.False(follower.Node.ActiveInHierarchy);
    }

    [Scenario]
    public void AnAssetFacesTheCameraAndKeepsItsTintWhileItDissolves()
    {
        using var game = Play.From(Saves.NewPlayer).OpenMap();
        var asset = new Node("Asset").Add<MapAsset>();
        var picture = new Node("Picture", asset.Node).Add(new Quad());
        asset.Node.Add<LookAtCam>();
        asset.Set(Stage.Root, Vector3.UnitX);
        asset.SetColor(Color.Red);
        asset.SetVisibility(0.75f);
        game.Frames(2);

        // Visibility works as the degree of dissolving here: 0.75 leaves an alpha of 1 - 0.75 =
        // 0.25, and the red tint stays.
        Assert.Equal(Color.Red.WithAlpha(0.25f), picture.Color);
        var toCamera = Vector3.Normalize(Camera.Main!.Node.Position - asset.Node.Position);
        // Both are unit vectors, so a distance of 0.01 allows an angle of about half a degree.
        Assert.InRange(Vector3.Distance(toCamera, Vector3.Transform(Vector3.UnitZ, asset.Node.Rotation)), 0, 0.01f);
    }

    [Scenario]
    public void APictureTurnsToTheSkyOverTheCameraRoundItsFreeAxes()
    {
        using var game = Play.From(Saves.NewPlayer).OpenMap();
        var picture = new Node("Picture", Stage.Root) { LocalPosition = new Vector3(30, 0, 0) };
        var look = picture.Add(new LookAtCamera { lockRotationOnZ = true });
        look.UpdateRotation();
        // Without a camera to look at, the update leaves the rotation as it was.
        Assert.Equal(Vector3.Zero, picture.LocalEulerAngles);

        look.Set(MapController.Instance.MapCamera.Node);
        look.UpdateRotation();
        // The direction from the picture at X 30 to a point 100 above the camera and 20 back in Z,
        // hence -30, 100 and -20.
        var (aim, angles) = (look.cameraTransform!.Position + new Vector3(-30, 100, -20), picture.LocalEulerAngles);
        Assert.Equal((0, 0), (angles.X, angles.Z));
        // The remainder brings the difference into -180 to 180, so 359.5 against 0 counts as -0.5
        // and not as a full turn.
        Assert.InRange(MathF.IEEERemainder(angles.Y - float.RadiansToDegrees(MathF.Atan2(aim.X, aim.Z)), 360), -1, 1);
    }

    [Theory]
    [InlineData(1, false, false)]
    [InlineData(4, true, false)]
    [InlineData(40, true, true)]
    public void TheFlatGridsBufferReachesBeyondItsBounds(int tiles, bool isOutOfBounds, bool isOutOfBuffer)
    {
        var grid = new OldGridHelperClass(new(384, 192), new(720, 1280));
        // The point lies the given number of tiles beside the centre: 1 is within the bounds, 4 is
        // outside them but within the buffer, and 40 is beyond both.
        var (point, centre) = (grid.GridToWorld(100 + tiles, 100), new Vector2(100, 100));
        Assert.Equal(
            (isOutOfBounds, isOutOfBuffer),
            (grid.IsOutOfBounds(point, centre), grid.IsOutOfBuffer(point, centre))
        );
    }
}
