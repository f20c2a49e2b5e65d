/*
 * Builds the promotion button with its countdown and sets the fields that the rest of the class
 * works on. Two icon holders share one stack, and ShowIcon shows one at a time. The button stays
 * hidden until Check finds a promotion.
 */
namespace tovo.Store;

public sealed partial class UIEventPackButton
{
    /// <summary>
    /// In the order of IconTypeIndex, which counts from 1; the first six go in the red frame.
    /// </summary>
    private static readonly string[] IconName =
    [
        "troopAttack",
        "constructionSpeed",
        "emblem_learning",
        "emblem_monster",
        "speedup_l",
        "crates-large-resources",
        "promo_hoard",
        "promo_crown",
    ];

    protected override Node Build() =>
        _button = Ui.Column(
                -16,
                Ui.Stack(
                        _composedIconContainer = Ui.Stack(_icon = Theme.Icon(size: 88).Anchor(Align.Center, 0, 4))
                            .Background("button_round_red")
                            .Size(120),
                        _completeIconContainer = Ui.Stack(_completeIcon = Theme.Icon(size: 140))
                    )
                    .Size(140, 132),
                Theme.HudTimer("HudOffer", out _timer)
            )
            .AlignChildren(Align.Center)
            .OnClick(OpenStoreWindow)
            .Named("Promo Button")
            .Hidden();
}
