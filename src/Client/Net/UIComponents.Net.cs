namespace tovo.UI;

public sealed partial class UIComponents
{
    public FullScreenPreloader fullScreenPreloader => layers.Overlays.Get<FullScreenPreloader>();
    public LoadingIndicator bottomLeftPreloader =>
        layers.Overlays.Get<LoadingIndicator>().Anchor(Align.BottomLeft, 64, 620);
}
