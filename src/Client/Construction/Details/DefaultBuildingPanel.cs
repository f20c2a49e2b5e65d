namespace tovo.Construction;

/// <summary>The details of a building that has no panel of its own: what it is for.</summary>
public sealed class DefaultBuildingPanel : View
{
    private Label _description = null!;

    protected override Node Build() =>
        Theme
            .Parchment(Theme.Divider(), _description = Theme.Body().FontSize(36).Centered(), Theme.Divider())
            .Pad(60, 30)
            .AlignChildren(Align.Center);

    protected override void OnEnabled() => _description.Text = UIBuildingDetails.Shown.LongDescription;
}
