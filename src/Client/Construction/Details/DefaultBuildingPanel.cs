namespace tovo.Construction;

/// <summary>The details of a building that has no panel of its own: what it is for.</summary>
public sealed class DefaultBuildingPanel : View
{
    private Label _description = null!;

    protected override Node Build() => Theme.Parchment(_description = Theme.Body().Centered()).Pad(48, 36);

    protected override void OnEnabled() =>
        KeepUpToDate(() => _description.Text = UIBuildingDetails.Shown.LongDescription);
}
