// What nothing calls now.
public partial class VillageCacheResource
{
    /// <summary>
    /// Worked out on each read from the fog square's position, so nothing here has to be refreshed.
    /// </summary>
    public Vector2 BottomLeftSquareCell => MapHelper.GridToCell(GetBottomLeftFogSquarePosition);
    public Vector2 BottomRightSquareCell => MapHelper.GridToCell(GetBottomRightFogSquarePosition);
    public int BottomLeftSquareCellId => MapHelper.GetCellId(BottomLeftSquareCell);
    public int BottomRightSquareCellId => MapHelper.GetCellId(BottomRightSquareCell);
    /// <summary>
    /// Takes the square's own grid position, not the cell that GetCellId takes above.
    /// </summary>
    public int BottomLeftFogSquareIndex => MapHelper.GetFogSquareIndex(GetBottomLeftFogSquarePosition);
    public int BottomRightFogSquareIndex => MapHelper.GetFogSquareIndex(GetBottomRightFogSquarePosition);
}
