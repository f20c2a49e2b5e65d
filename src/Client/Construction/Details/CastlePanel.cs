/*
 * Shows what the castle's current level allows and, below that, a card whose button opens the
 * skins. Build creates the labels and keeps them in fields; OnEnabled hands Show to KeepUpToDate,
 * and Show writes new texts into those same labels. The level comes from UIBuildingDetails.Shown,
 * so the details window must have its tile set before this panel is enabled.
 */
namespace tovo.Construction;

/// <summary>The castle's details: what its level allows, and the way to its skins.</summary>
public sealed class CastlePanel : View
{
    private Label _marchSize = null!;
    private Label _marches = null!;
    private Label _helps = null!;
    private Label _commandersHint = null!;

    protected override Node Build() =>
        Ui.Column(
            Theme.Gap,
            Theme.Card(
                Theme.Body("CastleBuildingDetails"),
                Theme.Divider(),
                Theme.Stat("MarchCapacity", out _marchSize, "emblem_army"),
                Theme.Stat("TotalMarches", out _marches, "emblem_standard"),
                _commandersHint = Theme.Body("MarchNeedsCommander"),
                Theme.Stat("MaxAllianceHelp", out _helps, "help_icon")
            ),
            Theme
                .Slate(
                    Ui.Row(
                        8,
                        Theme.Icon("skin_winter", 280),
                        Theme.Icon("skin_royal", 360),
                        Theme.Icon("skin_autumn", 280)
                    ),
                    Theme.Body("CastleSkinItemDescription").Centered(),
                    Theme.Button("CastleSkinTabSkin", BuildingScreens.OpenCastleSkins, Tone.Blue)
                )
                .AlignChildren(Align.Center)
                .Grow()
        );

    protected override void OnEnabled() => KeepUpToDate(Show);

    private void Show()
    {
        // Level needs a building on the window's tile: Shown silences the null warning but does
        // not check.
        var (levels, level) = (Game.Instance.Requirements.ConstructionRequirements, UIBuildingDetails.Shown.Level);
        _marchSize.Text = Utils.FormatNumber(levels.GetMarchCapacity(level));
        _marches.Text = Utils.FormatNumber(levels.GetActiveMarchesCapacity(level));
        // Build leaves the hint visible, so it is hidden here when multiple heroes are off.
        _commandersHint.SetActive(Game.Instance.MultipleHeroesEnabled);
        _helps.Text = Utils.FormatNumber(levels.GetMaxAllianceHelp(level));
    }
}
