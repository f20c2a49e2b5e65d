/*
 * Lets the alliance be opened or closed with a single switch. ShowStatus copies Status into the
 * switch, and a flip by the player runs ToggleAllianceStatus, which hands the new choice to
 * SetAllianceStatus.
 */
namespace tovo.Alliances;

/// <summary>The older status page, which knows only open and closed.</summary>
public sealed class UIAllianceManagement : AllianceStatusPanel
{
    private Toggle _switch = null!;
    private UIToggleButtons allianceStatusToggle = null!;

    public void ToggleAllianceStatus()
    {
        // Asks for a change only when the switch disagrees with Status. Any status other than Open
        // counts as off, so an off switch then sends nothing.
        if (_switch.IsOn != (Status == Alliance.Open))
            SetAllianceStatus(_switch.IsOn ? Alliance.Open : Alliance.Closed);
    }

    protected override void ShowStatus()
    {
        // Set silently, as this only mirrors the status; CheckState is therefore called by hand
        // afterwards.
        _switch.SetSilently(Status == Alliance.Open);
        allianceStatusToggle.CheckState();
    }

    protected override Node Build()
    {
        var (closed, open) = (
            Theme.Outlined("AllianceStatusClosed").FontSize(40),
            Theme.Outlined("AllianceStatusOpen").FontSize(40)
        );
        _switch = Theme.Switch(_ => ToggleAllianceStatus());
        allianceStatusToggle = _switch.Node.Add(new UIToggleButtons(_switch, open, closed));
        return Ui.Column(
            Theme.Gap,
            Theme.Banner("alliance_gatehouse", height: null).Grow(),
            Theme.Section("AllianceStatusQuestion"),
            Theme.Slate(Ui.Row(Theme.Gap, closed.Centered().Grow(), _switch, open.Centered().Grow()).MinHeight(160)),
            AllianceWidgets.Explained("alliance_gate_open", "AllianceStatusOpen", 170),
            AllianceWidgets.Explained("alliance_gate_closed", "AllianceStatusClosed", 170)
        );
    }
}
