/*
 * Builds the window's nodes and assigns the labels, illustration and offer list that Init,
 * ReloadItems and ShowTime write to.
 */
namespace tovo.Events;

public sealed partial class UIShopEventWindow
{
    protected override Node Build()
    {
        var banner = Theme.Banner("event_shop_banner_None", timerLabel = Theme.Strong(), 340);
        // The illustration is found by the sprite name given to the banner above. Both names must
        // match, or First throws.
        eventIllustration = banner
            .GetAllInChildren<Image>(includeInactive: true)
            .First(image => image.SpriteName == "event_shop_banner_None");
        return Theme.Window(
            windowTitle = Theme.Title(),
            banner,
            Ui.Row(
                Theme.Gap,
                descriptionLabel = Theme.Body().Grow(),
                Theme.Button("EventHowItWorks", OnHowItWorksPressed, Tone.Blue).Small()
            ),
            _offers = Theme.List()
        );
    }
}
