using tovo.Map.Animations;
using tovo.Map.Art;

namespace tovo.Map;

public sealed partial class MapObject
{
    /// <summary>The side of a frame in the world.</summary>
    private const float FrameSide = 1.35f;

    public static MapObject Troop()
    {
        var figure = Node.With<MapObject>();
        var projectiles = figure.Node.Add<MapObjectProjectileHelper>();
        figure.OnEnterBattle += projectiles.StartProjectile;
        figure.OnExitBattle += projectiles.StopProjectile;
        return figure;
    }

    public static MapObject FlagCarrier()
    {
        var figure = Node.With<MapObject>("FlagCarrier");
        var flag = figure._attachedAnimation.Node.AddChild(Node.With<FlagCarrierHelper>());
        figure.OnOrientationUpdate += flag.UpdatePosition;
        return figure;
    }

    protected override void OnAttached()
    {
        // The stand faces the camera and is flat, so turning the picture on it narrows it and never makes it lean.
        var stand = new Node("Stand", Node)
        {
            LocalEulerAngles = MapScene.CameraAngles,
            LocalScale = new Vector3(FrameSide, FrameSide, 0),
        };
        var picture = new Node("Picture", stand);
        picture.Add(new Quad { Pivot = new Vector2(0.5f, TroopSheets.Footroom), SortBy = Node });
        _attachedAnimation = picture.Add<UVAnimation>();
    }
}
