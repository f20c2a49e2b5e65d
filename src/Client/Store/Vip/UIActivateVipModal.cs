/*
 * Explains that VIP is inactive and offers to activate it. The button closes the dialog and then
 * opens the list of items that add VIP time, so the dialog does not stay over it.
 */
namespace tovo.Store;

/// <summary>Answers a tap on what only an active VIP may do.</summary>
public sealed class UIActivateVipModal : View
{
    protected override Node Build() =>
        Theme.DialogBox(
            Theme.Title("VipInactivePopupTitle"),
            UIModal.Instance.HideAll,
            Ui.Stack(Theme.Rays(320).Anchor(Align.Center), Theme.Icon("icon_vip", 220)).Height(250),
            Theme.Body("VipInactivePopupText").Balanced().Centered(),
            Theme.Button("VipActivateButton", Activate)
        );

    private static void Activate()
    {
        UIModal.Instance.HideAll();
        GameManager.Instance.uiScripts.uiShowItems.ShowVipItems("vipTime");
    }
}
