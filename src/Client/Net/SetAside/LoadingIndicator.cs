namespace tovo.Net;

/// <summary>A small spinner that signals work without blocking the screen.</summary>
public sealed class LoadingIndicator : View
{
    public bool on => Node.Active;

    public void Show(float pos_x = 0, float pos_y = 0) => Node.Children[0].Offset(pos_x, pos_y).Parent!.SetActive(true);

    public void Hide() => SetActive(false);

    protected override Node Build() => Theme.Spinner(96).Align(Align.Center).Node;
}
