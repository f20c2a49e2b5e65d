/*
 * Lists the push settings in one run without categories, rebuilding the rows each time the screen
 * is shown. A row holds the very item from Game.Instance.PushSettings, so a press changes the
 * setting that UIPushSettingsView reads too.
 */
namespace tovo.Accounts;

/// <summary>A switch for each kind of notification.</summary>
[NamedScreen(Constants.PUSH_NOTIFICATIONS)]
public sealed class UnityUIPushNotifications : SimpleTweenScreen
{
    private ScrollView contentHolder = null!;

    protected override Node Build() =>
        Theme.Screen(
            "PushSettingsTitle",
            Close,
            Theme.Banner("banner_belfry"),
            contentHolder = Theme.List(),
            Theme.Caption("PushSettingsStandIn").Centered().Balanced()
        );

    protected override void OnShow() => UpdateDisplay(Game.Instance.PushSettings);

    private void UpdateDisplay(IEnumerable<PushSettingsItem> items)
    {
        // Rows of an earlier showing are still here, and without this each showing would add
        // another set.
        contentHolder.Content.DestroyChildren();
        foreach (var item in items)
        {
            var row = Node.With<UnityUINotificationRow>().In(contentHolder.Content);
            row.SetTitleAndDesc(item.Title, item.Description, item);
            row.SetSwitchState(item.Value);
        }
        contentHolder.ScrollToStart();
    }
}
