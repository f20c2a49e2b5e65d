/*
 * Offers to copy a place's coordinates or to take the map there. SetInfo has to come first; it
 * keeps the place in two forms, because copying needs a grid position and the jump needs the
 * numbers that players see.
 */
namespace tovo.MapScreens;

/// <summary>Copies a place that a report or a letter names, or goes there.</summary>
public sealed class UIModalCoordinatesOptions : View
{
    private Label coordonatesTitle = null!;
    private Vector2 coordinates2D;
    private Vector3 coordinates3D;

    /// <param name="coordinates">x, y and the kingdom, as players see them.</param>
    public void SetInfo(Vector3 coordinates)
    {
        (coordinates2D, coordinates3D) = (KingdomsHandler.GetGridPosition(coordinates), coordinates);
        // The casts drop any fraction. If k is a known kingdom the title holds a text such as
        // "[F:12 X:30 Y:45]"; otherwise the place is titled as an arena, without k.
        var (x, y, k) = ((int)coordinates.X, (int)coordinates.Y, (int)coordinates.Z);
        coordonatesTitle.Text = KingdomsHandler.IsKingdomDefinedUsingDisplayKingdomId(k)
            ? Localization.Fact("KingdomCoord", $"[F:{k} X:{x} Y:{y}]")
            : Localization.Fact("ArenaTitle", $"[X:{x} Y:{y}]");
    }

    public void CopyCoordinates()
    {
        GameManager.Instance.CopyCoordinates(coordinates2D);
        Close();
    }

    /// <summary>
    /// Uses the coordinates as they were given, with no conversion, and does not close the dialog
    /// itself as copying does.
    /// </summary>
    public void GoToMap() =>
        GameManager.Instance.GoToMapCoordinates((int)coordinates3D.X, (int)coordinates3D.Y, (int)coordinates3D.Z);

    protected override Node Build() =>
        Theme.DialogBox(
            Theme.Title("CoordinatesOptionsTitle"),
            Close,
            Theme.Banner("bookmarks_chart"),
            TileWidgets.Place(coordonatesTitle = Theme.Strong()),
            Theme.Buttons(
                Theme.Button("CoordinatesCopy", CopyCoordinates, Tone.Blue),
                Theme.Button("CoordinatesGo", GoToMap)
            )
        );

    private void Close() => UIModal.Instance.Hide(Node);
}
