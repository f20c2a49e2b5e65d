/*
 * Shows a shop's name, icon and countdown, and leads to its window. Init sets the texts and the
 * shop, ShopCountdown then drives ShowTime, and a click hands the shop to UIShopEventWindow.
 */
namespace tovo.Events;

/// <summary>The way to one token shop.</summary>
public sealed class UIShopEventPicker : ShopCountdown
{
    private readonly Image icon = Theme.Icon();
    private readonly Label eventNameLabel = Theme.Heading();
    private readonly Label timerLabel = Theme.Strong();

    public void Init(ShopEvent shop)
    {
        // A repeated Init with the same shop leaves the running countdown and its text alone.
        if (shopEvent == shop)
            return;
        icon.SpriteName = $"shop_{SpecialEventHandler.GetEventShopTypeName(shop.SpecialEventType)}_icon";
        timerLabel.Term = "ShopEventClosed";
        eventNameLabel.Text = SpecialEventHandler.GetTermTranslation("ShopEventTitle", shop.SpecialEventType);
        // The setter restarts the countdown of an active view, so the closed text has to be in
        // place before it. For a shop that has ended, ShowTime is not called and that text stays.
        shopEvent = shop;
    }

    protected override Node Build() =>
        EventWidgets
            .Entrance(icon, eventNameLabel, Theme.Body("ShopEventLead"), timerLabel)
            .OnClick(() => Window().Require<UIShopEventWindow>().Init(shopEvent!))
            .Opens(Window);

    protected override void ShowTime(ShopEvent shop, DateTime currentTime) =>
        timerLabel.Tint(shop.StartDate > currentTime ? Palette.Blue : Palette.Good).Text = EventTexts.Countdown(
            shop.CountdownAt(currentTime)
        );

    private static Node Window() => GameManager.Instance.uiWindows.shopEventWindow;
}
