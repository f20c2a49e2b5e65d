/*
 * Offers the three statuses as toggles of one group and matches them to the alliance by node name.
 * A choice runs from OnChanged through ToggleAllianceStatus to SetAllianceStatus in the base
 * class, whose reply handler calls ShowStatus, so a refused choice falls back to the stored
 * status.
 */
namespace tovo.Alliances;

/// <summary>The alliance's status as a choice of three. Each toggle is named after its status.</summary>
public sealed class UIAllianceRecruitment : AllianceStatusPanel
{
    private readonly ToggleGroup toggles = new();

    // A toggle also reports the state that it starts in, which is no choice.
    public void ToggleAllianceStatus()
    {
        // With nothing selected the pattern fails, and a status equal to the stored one sends no
        // request.
        if (toggles.Selected?.Node.Name is { } status && status != Status)
            SetAllianceStatus(status);
    }

    protected override void ShowStatus()
    {
        // Setting silently matters: a reported change would come back through OnChanged and could
        // send another request.
        foreach (var toggle in toggles.Toggles)
            toggle.SetSilently(toggle.Node.Name == Status);
    }

    protected override Node Build() =>
        Ui.Column(
            Theme.Gap,
            Theme.Banner("alliance_gatehouse", height: null).Grow(),
            Theme.Section("AllianceStatusQuestion"),
            Choice(Alliance.Open, "AllianceStatusOpen"),
            Choice(Alliance.ByApplication, "AllianceStatusJoin"),
            Choice(Alliance.Closed, "AllianceStatusClosed")
        );

    private Toggle Choice(string status, string term)
    {
        var tick = Theme.Icon("mark_check", 84).Anchor(Align.Center, 6, 6);
        var toggle = Ui.Toggle(null, null, OnChanged, toggles)
            .With(
                AllianceWidgets.Explained($"alliance_gate_{status}", term, 170, Theme.Icon("toggle_box", 80).With(tick))
            );
        toggle.OnLook = tick;
        return toggle.Sound(ButtonSound.Type.Tap).Named(status);
    }

    /// <summary>
    /// A new choice also switches the former toggle off; ignoring that report leaves one call for
    /// each choice.
    /// </summary>
    private void OnChanged(bool isOn)
    {
        if (isOn)
            ToggleAllianceStatus();
    }
}
