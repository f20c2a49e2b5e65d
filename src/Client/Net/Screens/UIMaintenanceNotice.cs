/*
 * Covers the screen with a scrim and a notice with two links, and keeps the given loading bar
 * hidden for as long as the view is enabled.
 */
namespace tovo.Net;

/// <summary>Says that the server is down, in place of the loading bar.</summary>
public sealed class UIMaintenanceNotice(Node loadingBar) : View
{
    protected override Node Build() =>
        Theme.Scrim(
            Notice.Box(
                "construction_icon",
                "MaintenanceTitle",
                "MaintenanceDescription",
                Theme.Buttons(
                    Theme.LinkButton("MaintenanceNews", ZundEnvironment.Instance.SocialPageUrl),
                    Theme.LinkButton("MaintenanceCommunity", ZundEnvironment.Instance.CommunityChatUrl)
                )
            )
        );

    /// <summary>
    /// Only the bar's active state is touched. OnDisabled switches it on again without asking how
    /// it stood before.
    /// </summary>
    protected override void OnEnabled() => loadingBar.SetActive(false);

    protected override void OnDisabled() => loadingBar.SetActive(true);
}
