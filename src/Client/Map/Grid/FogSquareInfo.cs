namespace tovo.Map;

/// <summary>A tile as the fog tables know it: its bit in the mask of its cell.</summary>
public readonly record struct FogSquareInfo(int Id, int CellId)
{
    public static FogSquareInfo At(Vector2 gridPosition) =>
        new(MapHelper.GetFogSquareIndex(gridPosition), MapHelper.GetCellId(MapHelper.GridToCell(gridPosition)));
}
