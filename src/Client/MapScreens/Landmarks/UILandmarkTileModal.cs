/*
 * Resolves the tapped tile's record to one of the kingdom's landmarks each time the view is
 * enabled, then fills the labels and picture from it. Build must have run first, because it
 * creates the controls that OnEnabled writes to. GetLandmarkTileBonus is static and needs no open
 * view, so TerrainTileDetailsWindow uses it too.
 */
namespace tovo.MapScreens;

/// <summary>Names the landmark on the tapped tile, and its bonus.</summary>
public sealed class UILandmarkTileModal : View
{
    private Label modalTitle = null!;
    private Label modalBonus = null!;
    private Image _picture = null!;
    private Landmark activeLandmark;

    /// <summary>Empty for a landmark without a known bonus.</summary>
    public static string GetLandmarkTileBonus(uint landmarkID) =>
        Game.LandmarkBonuses.TryGetValue(landmarkID, out var bonus)
        && Bonuses.Names.ElementAtOrDefault((int)bonus.BonusID) is { Length: > 0 } name
            ? Localization.Fact("Bonus", $"+{Utils.FormatPercent(bonus.BonusValue)} {name}")
            : "";

    protected override void OnEnabled()
    {
        GetLandmark();
        (modalTitle.Text, modalBonus.Text) = (activeLandmark.Name ?? "", GetLandmarkTileBonus(activeLandmark.ID));
        _picture.SpriteName = activeLandmark.ID == 0 ? null : activeLandmark.Picture;
    }

    protected override Node Build() =>
        TileWidgets.OlderPopup(
            modalTitle = Theme.Title(),
            TileWidgets.Scene(out _picture),
            Theme.DarkWell(modalBonus = Theme.Strong().Tint(Palette.Good).Centered())
        );

    /// <summary>
    /// The last landmark with the record's coordinates wins. Without a match the previous one
    /// stays, and without a record nothing changes.
    /// </summary>
    private void GetLandmark()
    {
        if (TappedTile.Record is { } record)
            activeLandmark = Game.KingdomLandmarks.LastOrDefault(
                landmark => landmark.Coordinates == record.GridPosition,
                activeLandmark
            );
    }
}
