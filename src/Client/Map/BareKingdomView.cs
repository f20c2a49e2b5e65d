/*
 * Builds a small world with a camera, a tiled meadow and a castle picture, and a note whose button
 * calls SwitchGameView. OnCreated puts the world under the given scene, not under this component's
 * own node, so OnEnabled and OnDisabled have to switch it along with the view.
 */
namespace tovo.Map;

/// <summary>The open country around the castle, shown while the kingdom view's window is.</summary>
// TODO(map): replace this with the world map
public sealed class BareKingdomView(Node scene) : Component
{
    private const float GroundSide = 120;
    private const float MeadowSide = 10;
    private const float Pitch = 50;

    private Node? _world;

    protected override void OnCreated()
    {
        _world = BuildWorld().In(scene);
        this.With(BuildNote());
    }

    protected override void OnEnabled() => _world?.SetActive(true);

    protected override void OnDisabled()
    {
        // The scene may have been destroyed first and the world with it, so a null check alone
        // would not do.
        if (_world.IsAlive())
            _world.SetActive(false);
    }

    private static Node BuildWorld()
    {
        var world = new Node("Kingdom");
        var camera = new Node("Kingdom Camera", world) { LocalEulerAngles = new Vector3(Pitch, 0, 0) };
        // Needs the angles set above, since Forward follows from them. Backing off 20 along it
        // keeps the origin, where the castle stands, in the middle of the view.
        camera.LocalPosition = camera.Forward * -20;
        camera.Add(
            new Camera
            {
                FieldOfView = 50,
                Background = Palette.Grass,
                World = world,
            }
        );

        // 120 / 10 = 12 tiles each way, so the Uv rectangle runs past 1 to repeat the sprite.
        const float repeats = GroundSide / MeadowSide;
        new Node("Ground", world) { LocalEulerAngles = new Vector3(90, 0, 0) }.Add(
            new Quad
            {
                Sprite = Sprites.Get("kingdom_meadow"),
                Size = new Vector2(GroundSide),
                Uv = new Rect(0, 0, repeats, repeats),
                Order = -1,
            }
        );
        // Shares the camera's tilt so that the flat picture faces it squarely.
        new Node("Castle", world) { LocalEulerAngles = camera.LocalEulerAngles }.Add(
            new Quad
            {
                Sprite = Sprites.Get("icon_castle"),
                Size = new Vector2(3),
                Pivot = new Vector2(0.5f, 0.1f),
            }
        );
        return world;
    }

    /// <summary>
    /// The button looks up GameManager when it is pressed, not when the note is built.
    /// </summary>
    private static Node BuildNote() =>
        Theme
            .Parchment(
                Ui.Row(
                    Theme.Gap,
                    Theme.Icon("1_advisor_circle", 170),
                    Ui.Column(
                            4,
                            Theme.Heading("KingdomUnchartedTitle"),
                            Theme.Body("KingdomUnchartedText").FontSize(30)
                        )
                        .Grow()
                ),
                Theme.Button("KingdomReturnToCity", () => GameManager.Instance.SwitchGameView())
            )
            .Pad(40, 32, 40, 40)
            .Width(780)
            .Anchor(Align.Bottom, 0, 440);
}
