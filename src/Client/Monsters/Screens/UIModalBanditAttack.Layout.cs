/*
 * Builds the popup's widgets and stores them in the fields that the rest of the class fills, so
 * Build has to run before OnShow or Clear touches them.
 */
namespace tovo.UI;

public sealed partial class UIModalBanditAttack
{
    /// <summary>
    /// One layout serves monsters and forts alike. Both order buttons are created here, and OnShow
    /// leaves at most one of them active, by the kind of sheet.
    /// </summary>
    protected override Node Build() =>
        TileWidgets.Popup(
            _nameLabel = Theme.Title(),
            Close,
            TileWidgets.Landscape("monster_lair").With(_image = Theme.Icon(size: 300).Anchor(Align.Bottom, 0, 12)),
            TileWidgets.Place(
                _coordsLabel = Theme.Strong(),
                TileWidgets.Bookmark(OnBookmarkButton),
                TileWidgets.Share(OnShareButton)
            ),
            _descriptionLabel = Theme.Body().Centered().Balanced(),
            _suggestedTroopsLabel = Theme.Strong().Centered(),
            _rating = Node.With<FightRating>().Align(Align.Center),
            Theme.Section(_kingdomLabel = Theme.Heading()),
            _rewardsArea = Ui.Grid(4, Theme.SmallGap).Width(700).MinHeight(324).Align(Align.Center),
            _levelNotReachedLabel = Theme.Strong().Tint(Palette.Danger).Centered(),
            _attackButton = Theme.Button("TileAttack", OnAttackButton, Tone.Red),
            _rallyButton = Theme.Button("TileRally", OnRallyButton, Tone.Red)
        );
}
