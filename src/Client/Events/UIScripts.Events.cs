/*
 * Hands out event windows as their own view types, so that callers can use members such as Init,
 * whereas UIWindows returns its windows as plain nodes.
 */
namespace tovo.UI;

public sealed partial class UIScripts
{
    /// <summary>Null until the HUD has first been shown.</summary>
    public UIGameEventMainScreenButton? eventsButton { get; set; }
    public UIGameEventWindow uiGameEvent => Window<UIGameEventWindow>();
    public UIGameEventLeaderboardPrizes uiGameEventLeaderboardPrizes => Window<UIGameEventLeaderboardPrizes>();
    public UIGameEventHowItWorks uiKvKHowItWorks => Window<UIGameEventHowItWorks>();
    public UIShopEventHowItWorks uiShopEventHowItWorks => Window<UIShopEventHowItWorks>();
}
