namespace tovo.Net;

/// <summary>Turns its picture for as long as it shows.</summary>
public sealed class LoadingIndicator : Component
{
    /// <summary>Degrees a second, clockwise.</summary>
    public float speedFactor { get; set; } = 300;
    public bool on => Node.Active;

    public static LoadingIndicator Spinner(float size) => Ui.Image("spinner").Size(size).Node.Add<LoadingIndicator>();

    public void Show(float pos_x = 0, float pos_y = 0) => this.Offset(pos_x, pos_y).SetActive(true);

    public void Hide() => SetActive(false);

    protected override void OnUpdate() => this.Rotate((float)(-Clock.PreciseTime * speedFactor % 360));
}
