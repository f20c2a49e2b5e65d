namespace tovo.City;

public sealed partial class BaseItemScript
{
    private Quad? flagRenderer;

    public BoxCollider BoxCollider { get; private set; } = null!;
    public BaseItemRendererScript Renderer { get; private set; } = null!;
    public WalkerScript Walker { get; private set; } = null!;
    public UIScript UI { get; private set; } = null!;
    public ParticlesScript Particles { get; private set; } = null!;

    /// <summary>About where the roof is, in footprints.</summary>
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

    // Taps go by the picture first, so a building's box is only its plot. A thin figure is given some slack.
    private void FitCollider()
    {
        var size = IsCharacter ? new Vector3(0.7f, Height, 0.7f) : new Vector3(1, 0.02f, 1);
        (BoxCollider.Center, BoxCollider.Size) = (new Vector3(1, size.Y, 1) / 2, size);
        BoxCollider.Enabled = true;
    }

    /// <summary>Hoists the country's flag beside the castle; a country without a picture has none.</summary>
    private void ShowFlag(string? countryCode)
    {
        if (CountryFlags.TryGetHoisted(countryCode, out var flag))
        {
            flagRenderer ??= new Node("Flag", Renderer.RenderQuadsContainer)
            {
                LocalPosition = new(0.7f, -0.02f, -0.1f),
            }.Add(new Quad { Order = CityOrder.Sprites });
            flagRenderer.Size = flag.Size / flag.Size.X * 0.28f;
        }
        flagRenderer?.Sprite = flag;
    }
}
