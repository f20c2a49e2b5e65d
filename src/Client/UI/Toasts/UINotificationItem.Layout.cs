/*
 * Builds the toast's nodes and keeps those that Set fills.
 */
namespace tovo.UI;

public sealed partial class UINotificationItem
{
    protected override Node Build() =>
        ToastFrame.Build(out icon, out title, description = Theme.Body().FontSize(30).Balanced(), OnClick);
}
