/*
 * Builds a scene of ground, ribbons, fog and upright pictures, and steps a camera through views of
 * it. Views is a lazy iterator: it aims the camera, yields a name and goes on only when asked for
 * the next, so a caller must take its picture before advancing, as Cameras does. Collecting the
 * names first would leave just the last view to draw. The perspective views come first, and the
 * orthographic ones then add their own pictures to the scene.
 */
namespace Zund.Harness;

/// <summary>Every kind of world graphic in one scene, from the angles that are hard to draw.</summary>
public static class WorldGallery
{
    private const float GroundSide = 2000;
    private const float TileSide = 3;

    /// <summary>
    /// A quarter turn about the x axis, which lays an upright quad flat on the ground.
    /// </summary>
    private static readonly Vector3 Level = new(90, 0, 0);

    /// <summary>Builds the scene, and yields each view's name once the camera is aimed.</summary>
    public static IEnumerable<string> Views()
    {
        var (scene, camera) = (new Node("World", Stage.Root), Stage.Root.AddChild(Node.With<Camera>()));
        camera.Background = Color.Hex(0x9CC4E4);
        Populate(scene);
        // The fog comes back inactive, so the first four views are drawn without it.
        var fog = Fogged(scene);

        yield return Aim("Close", pitch: 55, yaw: 0, fieldOfView: 60, distance: 8);
        yield return Aim("Wide", pitch: 70, yaw: 45, fieldOfView: 135, distance: 4);
        yield return Aim("Horizon", pitch: 30, yaw: 20, fieldOfView: 95, distance: 4);
        // The same view as Horizon but for the near plane. At 3 it lies just short of the origin,
        // which is 4 away, and so cuts through the ground and ribbons in front. It is put back
        // before the next view.
        camera.Near = 3;
        yield return Aim("NearPlane", pitch: 30, yaw: 20, fieldOfView: 95, distance: 4);
        camera.Near = 0.05f;
        fog.SetActive(true);
        yield return Aim("Fog", pitch: 55, yaw: 0, fieldOfView: 95, distance: 6);
        fog.SetActive(false);

        // In the city's view a ground quad's diagonal and a picture's sides are vertical but for rounding.
        camera.Orthographic = true;
        // Called only to place the camera, so its name is dropped. It must come before
        // StandAtTheEdges, which reads the camera's axes and rotation.
        Aim("", pitch: 45, yaw: 45, fieldOfView: 60, distance: 100);
        StandAtTheEdges(scene, camera);
        // Only the size changes from here, so pictures placed once stay aligned with the camera.
        // The names are rounded: 18.4 gives Orthographic18 and 27.8 gives Orthographic28.
        foreach (var size in (float[])[7, 18.4f, 27.8f, 37.2f])
        {
            camera.OrthographicSize = size;
            yield return $"Orthographic{size:0}";
        }

        string Aim(string name, float pitch, float yaw, float fieldOfView, float distance)
        {
            (camera.Node.LocalEulerAngles, camera.FieldOfView) = (new Vector3(pitch, yaw, 0), fieldOfView);
            // Stepping back along the view direction keeps the world's origin in the centre at any
            // angle. Forward follows from the rotation, so the angles must be set first.
            camera.Node.Position = -camera.Node.Forward * distance;
            return name;
        }
    }

    [Gallery]
    internal static void Cameras(Play game)
    {
        foreach (var view in Views())
            game.Picture(view);
    }

    private static void Populate(Node scene)
    {
        var ground = Flat<Quad>(scene, "ground_grass", Vector3.Zero, GroundSide, order: -2);
        // The texture repeats about 667 times along each side, 2000 over 3, and starts off a
        // tile's corner.
        ground.Uv = new Rect(0.3f, 0.6f, GroundSide / TileSide, GroundSide / TileSide);
        Flat<Quad>(scene, "icon_shield", new Vector3(0.5f, 0, -3.5f), 3, order: -1);

        var arrows = new Node("Arrows", scene).Add(new Ribbon { Sprite = Sprites.Get("icon_shield"), Width = 0.5f });
        // The ends lie some 500 away on either side, so the ribbon runs past the camera and has to
        // be clipped in most views.
        arrows.Points.AddRange([new(-150, 0, -500), new(1, 0, 0), new(60, 0, 500)]);
        (arrows.TileLength, arrows.Scroll) = (0.5f, 0.25f);
        var line = new Node("Line", scene).Add(new Ribbon { Color = Color.Red.WithAlpha(0.6f) });
        line.Points.AddRange([new(-500, 0, 1), new(500, 0, 3)]);

        var standing = new Node("Standing", scene) { LocalPosition = new Vector3(-1, 0, 1) };
        standing.Add(
            new Quad
            {
                Sprite = Sprites.Get("icon_shield"),
                Pivot = new Vector2(0.5f, 0),
                Order = 1,
            }
        );
    }

    private static void StandAtTheEdges(Node scene, Camera camera)
    {
        // Sets 25 pictures in a slanting pattern facing the camera. They are 3.1 apart along its
        // up axis, so the outermost lie 37.2 from the centre, which is also the largest
        // orthographic size used.
        for (var i = -12; i <= 12; i++)
        {
            // The remainder keeps the sign of i, so there are five columns and not three: i = -2
            // gives -4.9 and i = 2 gives 8.3.
            var place = camera.Node.Up * i * 3.1f + camera.Node.Right * (i % 3 * 3.3f + 1.7f);
            var picture = new Node("Picture", scene) { LocalPosition = place, Rotation = camera.Node.Rotation };
            // The side grows from 3.16 to 4.84 over the loop, so that no two pictures have edges
            // at quite the same offsets.
            picture.Add(
                new Quad
                {
                    Sprite = Sprites.Get("icon_shield"),
                    Size = new Vector2(4 + i * 0.07f),
                    Order = -1,
                }
            );
        }
    }

    private static Node Fogged(Node scene)
    {
        // The fog has the highest order in the scene, 2, and its masks have 0.
        var fog = Flat<Fog>(scene, "ground_trodden", Vector3.Zero, GroundSide, order: 2);
        (fog.Uv, fog.Color) = (new Rect(0, 0, GroundSide / TileSide, GroundSide / TileSide), Color.Grey);
        Flat<FogMask>(scene, null, new Vector3(0, 0, -1), 3, order: 0).IsSolid = true;
        Flat<FogMask>(scene, "icon_shield", new Vector3(1, 0, 2), 6, order: 0);
        fog.SetActive(false);
        return fog.Node;
    }

    /// <summary>
    /// Names the node after the graphic's type and returns the graphic, so that a caller can set
    /// what is particular to it.
    /// </summary>
    private static T Flat<T>(Node scene, string? sprite, Vector3 place, float side, int order)
        where T : Quad, new() =>
        new Node(typeof(T).Name, scene) { LocalPosition = place, LocalEulerAngles = Level }.Add(
            new T
            {
                Sprite = Sprites.Get(sprite),
                Size = new Vector2(side),
                Order = order,
            }
        );
}
