/*
 * Gives access to the report details window through the shared Window lookup.
 */
namespace tovo.UI;

public sealed partial class UIScripts
{
    public UIReportDetails uiReportDetails => Window<UIReportDetails>();
}
