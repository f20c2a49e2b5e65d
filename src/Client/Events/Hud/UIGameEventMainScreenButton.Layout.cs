/*
 * Lays out the main screen's event button: a round picture with a counter, and a plate below for
 * status and time. Build assigns the fields that the rest of the class works with, and only the
 * trophy face starts visible.
 */
namespace tovo.Events;

public sealed partial class UIGameEventMainScreenButton
{
    protected override Node Build()
    {
        // The press is set on the view's own node and not on the round picture, so the plate
        // responds too.
        Theme.Pressable(Node, ShowEventsWindow);
        return Ui.Column(
                -12,
                Ui.Stack(
                        normalEventIcon = Face("icon_trophy"),
                        halloweenEventIcon = Face("shop_event_currency_common_halloween").Hidden(),
                        thanksgivingEventIcon = Face("shop_event_currency_rare_thanksgiving").Hidden(),
                        _notificationCounter = Theme.Badge().Offset(12, 4)
                    )
                    .Background("button_round_blue")
                    .Size(120),
                Theme.HudPlate(
                    "HudEvent",
                    eventStatus = Ui.Column(
                            Theme.HudLineGap,
                            statusLabel = Theme.HudLine(Theme.Body()),
                            timerLabel = Theme.HudLine(Theme.Body())
                        )
                        .Hidden()
                )
            )
            .AlignChildren(Align.Center);
    }

    /// <summary>
    /// The faces share one size and anchor, so changing which is visible doesn't shift the picture.
    /// </summary>
    private static Node Face(string icon) => Theme.Icon(icon, 84).Anchor(Align.Center, 0, 4);
}
