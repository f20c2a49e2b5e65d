namespace tovo.UI;

// What nothing calls now.
public sealed partial class UIWindows
{
    public Node joinAllianceTab => joinAlliance.Require<UIJoinAllianceWindow>().JoinTab;
}
