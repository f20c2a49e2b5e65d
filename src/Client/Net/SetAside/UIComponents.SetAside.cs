/*
 * Gets the LoadingIndicator from the overlay layer and anchors it anew whenever the property is
 * read.
 */
namespace tovo.UI;

// What nothing calls now.
public sealed partial class UIComponents
{
    public LoadingIndicator bottomLeftPreloader =>
        layers.Overlays.Get<LoadingIndicator>().Anchor(Align.BottomLeft, 64, 620);
}
