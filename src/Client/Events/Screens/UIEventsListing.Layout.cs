/*
 * Lays out the window of event kinds, with a card for each kind and the token shops below.
 * KindButton registers each card's two labels in _labels, and UpdateTimers fills them later.
 */
using static tovo.Events.GameEvent;

namespace tovo.Events;

public sealed partial class UIEventsListing
{
    protected override Node Build() =>
        Theme.Window(
            "EventsTitle",
            Theme.Banner("event_banner_challenge", Theme.Strong("EventsListingLead"), 340),
            Theme.List(
                KindButton(EventType.UserEvent, "icon_trophy"),
                KindButton(EventType.AllianceEvent, "icon_alliance"),
                KindButton(EventType.KVKEvent, "event_kingdoms"),
                KindButton(EventType.BattleRoyaleEvent, "event_arena"),
                Theme.Section("EventsTokenShops"),
                Node.With<UIShopEventsListing>()
            )
        );

    private Node KindButton(EventType kind, string icon)
    {
        var (name, timeLeft) = _labels[kind] = (Theme.Body(), Theme.Strong());
        var term = EventTexts.TitleTermOf(kind)!;
        var badge = new Node("Badge").Add(new UIEventBadge(kind)).Anchor(Align.TopLeft, 10, -6);
        var card = EventWidgets.Entrance(Theme.Icon(icon), Theme.Heading(term), name, timeLeft).With(badge).Named(term);
        // The picker on the same card tells the event window which kind to show, while Opens picks
        // the window to open. WindowOf is passed as a function, so that it need not be evaluated
        // while the card is built.
        card.Add(new UIEventTypePicker { GameEventType = kind });
        return card.Opens(() => WindowOf(kind));
    }
}
