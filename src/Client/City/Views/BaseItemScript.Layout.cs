namespace tovo.City;

public sealed partial class BaseItemScript
{
    private const string FlagsAtlas = "Flags";

    private Quad? flagRenderer;

    public BoxCollider BoxCollider { get; private set; } = null!;
    public BaseItemRendererScript Renderer { get; private set; } = null!;
    public WalkerScript Walker { get; private set; } = null!;
    public UIScript UI { get; private set; } = null!;
    public ParticlesScript Particles { get; private set; } = null!;

    /// <summary>How tall the item is to a tap, in footprints. Low, so that it hides little of what stands behind it.</summary>
    public float Height =>
        building switch
        {
            null => 1.5f,
            Road => 0.01f,
            Farm or Graveyard or Quarry => 0.3f,
            Watchtower or Tree1 or Tree2 => 1.5f,
            Castle or Walls => 0.75f,
            _ => 0.55f,
        };

    protected override void OnAttached()
    {
        Node.Layer = CameraManager.BaseItemLayer;
        BoxCollider = Node.Add<BoxCollider>();
        Renderer = Node.Add(new BaseItemRendererScript(this));
        Walker = Node.Add<WalkerScript>();
        Particles = Node.Add<ParticlesScript>();
        UI = Node.AddChild(Node.With<UIScript>("UI"));
    }

    private void FitCollider()
    {
        var side = IsCharacter ? 0.7f : 1;
        (BoxCollider.Center, BoxCollider.Size) = (new Vector3(1, Height, 1) / 2, new Vector3(side, Height, side));
        BoxCollider.Enabled = true;
    }

    /// <summary>Hangs the country's flag on the castle's near corner; a country without a picture has none.</summary>
    private void ShowFlag(string? countryCode)
    {
        if (Sprites.TryGet(FlagsAtlas, countryCode, out var flag))
        {
            flagRenderer ??= new Node("Flag", Renderer.RenderQuadsContainer)
            {
                LocalPosition = new(0, -0.2f, -0.1f),
            }.Add(new Quad { Order = CityOrder.Sprites });
            flagRenderer.Size = flag.Size / flag.Size.X * 0.16f;
        }
        flagRenderer?.Sprite = flag;
    }
}
