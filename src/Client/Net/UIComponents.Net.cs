/*
 * Looks up the FullScreenPreloader in the overlay layer whenever the property is read.
 */
namespace tovo.UI;

public sealed partial class UIComponents
{
    public FullScreenPreloader fullScreenPreloader => layers.Overlays.Get<FullScreenPreloader>();
}
