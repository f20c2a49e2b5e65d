using static Zund.Engine.Ui;

namespace tovo.Net;

/// <summary>Says that the server is down, in place of the loading bar.</summary>
public sealed class UIMaintenanceNotice(Node loadingBar) : Component
{
    protected override void OnAttached() =>
        Notice
            .Over(
                LoadingOrder.Maintenance,
                Notice.Card(
                    "construction_icon",
                    Term("MaintenanceTitle"),
                    Term("MaintenanceDescription"),
                    Notice.Action(Term("MaintenanceNews"), () => Utils.OpenUrl(ZundEnvironment.Instance.SocialPageUrl)),
                    Notice.Action(
                        Term("MaintenanceCommunity"),
                        () => Utils.OpenUrl(ZundEnvironment.Instance.CommunityChatUrl)
                    )
                )
            )
            .In(Node);

    protected override void OnEnabled() => loadingBar.SetActive(false);

    protected override void OnDisabled() => loadingBar.SetActive(true);
}
