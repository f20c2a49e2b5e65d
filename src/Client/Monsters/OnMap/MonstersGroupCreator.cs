/*
 * Lays out a monster's figures in rows whose length comes from the composition's armySize. The
 * count of figures and the filling of rows must agree, and SetupTroopsPositions then breaks up the
 * straight lines.
 */
namespace tovo.Monsters;

/// <summary>Builds a monster's group: a staggered block, with one more figure in every second row.</summary>
public sealed class MonstersGroupCreator : MapObjectsGroupCreatorWithSeed
{
    private const float addZ = 0.2f;

    private int ArmySize => ((MonstersComposition)compData).armySize;

    /// <summary>
    /// Must match what AddRow puts in: 5 rows of 3 give 15 + 2 = 17, as rows 0 to 4 hold 3, 4, 3, 4
    /// and 3.
    /// </summary>
    protected override int GetTotalCountForTroop(MapObjectsData.Type type, int rows) => rows * ArmySize + rows / 2;

    protected override void AddRow(int row, MapObjectsData.Type troopType, List<TroopsData.ToupleHelper> weightList) =>
        AddRowToGrid(row, troopType, ArmySize + row % 2, weightList);

    protected override void SetupTroopsPositions()
    {
        base.SetupTroopsPositions();
        foreach (var (row, figures) in troopsGrid)
        foreach (var (index, figure) in figures.Index())
        {
            // Moves every other figure forward by 0.2, in a chequered pattern, as the odd sums of
            // row and index alternate.
            figure.obj.Node.LocalPosition += Vector3.UnitZ * addZ * ((row + index) % 2);
            // Comes after the shift, so that the position registered includes it.
            figure.obj.RegisterPosition();
        }
    }

    public sealed class MonstersComposition : CompositionWithTroops
    {
        /// <summary>The figures in an even row.</summary>
        public int armySize { get; init; }
    }
}
