/*
 * Gives access to the tutorial layer: the holder is created there on first use and kept, the
 * adviser is looked up each time.
 */
namespace tovo.UI;

public sealed partial class UIScripts
{
    public UIOnboardingHolder uiOnboardingHolder => field ??= Node.With<UIOnboardingHolder>().In(Layers.Tutorial.Node);

    public AdvisorNotification advisorNotification => Layers.Tutorial.Get<AdvisorNotification>();
}
