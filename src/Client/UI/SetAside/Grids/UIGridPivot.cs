/*
 * Lays children out in cells of one size, placed around the node's origin as the pivot asks.
 * Arrange works out the first column and row from the pivot, then hands each item's cell centre to
 * MoveTo, which places it at once or lets it glide there.
 */
namespace tovo.UI;

/// <summary>A block of fixed cells that hangs from its node's origin by a corner, an edge or its centre.</summary>
public sealed class UIGridPivot : CellGrid
{
    /// <summary>
    /// The order of the values matters: Arrange takes the column from the value modulo 3 and the
    /// row from the value divided by 3, so MiddleRight, 5, gives column 2 and row 1.
    /// </summary>
    public enum Pivot
    {
        TopLeft,
        TopCenter,
        TopRight,
        MiddleLeft,
        MiddleCenter,
        MiddleRight,
        BottomLeft,
        BottomCenter,
        BottomRight,
    }

    public Pivot pivot
    {
        get;
        set => ChangeLayout(ref field, value);
    }

    /// <summary>Children that change their cell glide there.</summary>
    public bool animateSmoothly { get; set; }

    public override void Arrange(Rect area)
    {
        var items = Items();
        var perLine = PerLine(items.Count);
        var lines = Lines(items.Count, perLine);
        var last = items.Count <= perLine ? items.Count - 1 : perLine;
        var firstColumn = ((int)pivot % 3) switch
        {
            0 => 0,
            1 => -last / 2f,
            _ => -last - 1,
        };
        // With three lines a middle pivot gives -1, so the lines lie at one cell height above the
        // origin, on it and one below; a top pivot gives 0 and a bottom pivot -2.
        var firstRow = (1 - lines) * ((int)pivot / 3) / 2f;
        for (var i = 0; i < items.Count; i++)
            MoveTo(
                items[i],
                new Vector2(cellWidth * (firstColumn + i % perLine), -cellHeight * (firstRow + i / perLine))
            );
    }

    private void MoveTo(Widget item, Vector2 centre)
    {
        var from = item.Node.LocalPosition;
        item.Place(new Rect(centre.X - cellWidth / 2, centre.Y - cellHeight / 2, cellWidth, cellHeight));
        // Measured after placing: the offset first puts the item back where it was, then shrinks
        // to zero. An item that stood exactly at the origin goes to its cell without a glide.
        var jump = (from - item.Node.LocalPosition).AsVector2();
        if (!animateSmoothly || from == Vector3.Zero || jump == Vector2.Zero)
            return;
        item.Node.KillTweens();
        item.Offset += jump;
        item.Node.TweenOffset(Vector2.Zero, 0.3f).SetEase(Ease.OutExpo);
    }
}
