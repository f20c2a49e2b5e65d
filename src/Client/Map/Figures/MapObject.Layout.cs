/*
 * Builds the nodes of one figure of a formation and shows its picture apart from its place. The
 * figure's node keeps the place in the formation, while the stand and the ring under it both
 * follow PictureOffset. OnAttached must have run before an offset is set or FlagCarrier hangs its
 * flag on the animation's node.
 */
using tovo.Map.Animations;
using tovo.Map.Art;

namespace tovo.Map;

public sealed partial class MapObject
{
    /// <summary>The side of a frame in the world.</summary>
    private const float FrameSide = 1.35f;
    private const float RingWidth = 0.62f;

    private Node _stand = null!;
    private Quad? _ring;

    /// <summary>From the figure's place to where it is seen, on the map's axes.</summary>
    public Vector3 PictureOffset
    {
        get;
        private set
        {
            if (value == field)
                return;
            field = value;
            // The stand is a child of the figure, whose scale would stretch the offset, so it is
            // divided out: 0.34 on the map at scale 1.7 becomes 0.2 here.
            _stand.LocalPosition = value / Node.LocalScale;
            _ring?.Node.LocalPosition = _stand.LocalPosition;
        }
    }

    public static MapObject Troop()
    {
        var figure = Node.With<MapObject>();
        var projectiles = figure.Node.Add<MapObjectProjectileHelper>();
        // SetState raises OnExitBattle on entering any state but Battle, so StopProjectile must
        // bear being called when nothing flies.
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
        _stand = new Node("Stand", Node)
        {
            LocalEulerAngles = MapScene.CameraAngles,
            LocalScale = new Vector3(FrameSide, FrameSide, 0),
        };
        // The picture has a node of its own so that DoOrientationUpdate can turn it while the
        // stand keeps the camera's angles.
        var picture = new Node("Picture", _stand);
        picture.Add(new Quad { Pivot = new Vector2(0.5f, TroopSheets.Footroom), SortBy = _stand });
        _attachedAnimation = picture.Add<UVAnimation>();
    }

    private void ShowRing(Color color)
    {
        // No ring is made until a figure first needs a visible one; after that it is only hidden
        // and shown again.
        if (color.A == 0)
        {
            _ring?.SetActive(false);
            return;
        }
        _ring ??= new Node("Ring", Node) { LocalEulerAngles = MapScene.FlatAngles }.Add(
            new Quad
            {
                Sprite = Sprites.Get("battle_ring"),
                Size = new Vector2(RingWidth),
                SortingLayer = MapLayers.Objects,
                Order = -1,
            }
        );
        (_ring.Color, _ring.Node.LocalPosition) = (color, _stand.LocalPosition);
        _ring.SetActive(true);
    }
}
