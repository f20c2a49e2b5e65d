/*
 * Builds the popup's node tree and, in the same expression, fills the fields that Describe and
 * ShowActions write to later, so neither may run before Build has.
 */
namespace tovo.UI;

public sealed partial class MonsterTileDetailsWindow
{
    /// <summary>
    /// Both action buttons and the gate label are laid out whatever the target is; ShowActions then
    /// hides those that don't apply.
    /// </summary>
    protected override Node Build() =>
        Theme.DialogBox(
            titleLabel = Theme.Title(),
            UIModal.Instance.HideLast,
            Ui.Row(
                Theme.Gap,
                _picture = Theme.Icon(size: 220),
                Ui.Column(4, kingdomLabel = Theme.Strong(), coordinatesLabel = Theme.Body()).Grow(),
                TileWidgets.Share(CopyCoordinates)
            ),
            descriptionLabel = Theme.Body().Centered().Balanced(),
            recommendedTroopsContainer = Theme.Card(reccommendedTroopsLabel = Theme.Strong().Centered()),
            Theme.Well(scrollView = Theme.List().Height(480)),
            monsterLevelNotReachedLabel = Theme.Strong().Tint(Palette.Danger).Centered(),
            attackButton = Theme.Button("TileAttack", ShowAttackSelectTroops, Tone.Red),
            rallyButton = Theme.Button("TileRally", OpenRally, Tone.Red)
        );
}
