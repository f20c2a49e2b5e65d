/*
 * Arranges children in rows of a set number of columns, sized by their contents. Each measuring or
 * arranging call starts from Rows, which cuts the sorted children into chunks; ColumnWidths and
 * RowHeight then size these, and Arrange places every cell and raises onReposition. The nested
 * PanelKeeper is a separate component on the same node that shifts the finished table back into
 * its clipping panel.
 */
namespace tovo.UI;

/// <summary>A table whose columns are as wide, and rows as tall, as their largest child.</summary>
public class UITablePivot : Layout
{
    public enum Direction
    {
        Down,
        Up,
    }

    public enum Sorting
    {
        None,
        Alphabetic,
        Horizontal,
        Vertical,
        Custom,
    }

    /// <summary>
    /// The numeric values count halves of the spare width in Arrange, so their order must stay.
    /// </summary>
    public enum Pivot
    {
        Left,
        Center,
        Right,
    }

    /// <summary>
    /// Raised at the end of every Arrange, once all cells are placed, even if there were none.
    /// </summary>
    public event Action? onReposition;

    /// <summary>0 or less means one row.</summary>
    public int columns
    {
        get;
        set => ChangeLayout(ref field, value);
    }
    public Direction direction
    {
        get;
        set => ChangeLayout(ref field, value);
    }
    public Sorting sorting
    {
        get;
        set => ChangeLayout(ref field, value);
    }
    public Pivot pivot
    {
        get;
        set => ChangeLayout(ref field, value);
    }

    /// <summary>Room on each side of every cell.</summary>
    public Vector2 padding
    {
        get;
        set => ChangeLayout(ref field, value);
    }

    /// <summary>Moves the table back inside the nearest panel that clips it.</summary>
    public bool keepWithinPanel
    {
        get => Get<PanelKeeper>() is { Enabled: true };
        // Writing either value adds the keeper if it is missing; reading never does.
        set => Node.GetOrAdd<PanelKeeper>().Enabled = value;
    }

    /// <summary>
    /// Horizontal runs from left to right and Vertical from top to bottom, by present positions;
    /// items at equal positions keep the order that Items gives them.
    /// </summary>
    public List<Widget> children =>
        sorting switch
        {
            Sorting.Alphabetic => ByName(Items()),
            Sorting.Horizontal => [.. Items().OrderBy(item => item.Node.LocalPosition.X)],
            Sorting.Vertical => [.. Items().OrderByDescending(item => item.Node.LocalPosition.Y)],
            Sorting.Custom => Sort(Items()),
            _ => Items(),
        };

    public override float NaturalWidth() => ColumnWidths(Rows()).Sum();

    public override float HeightFor(float width) => Rows().Sum(RowHeight);

    public override void Arrange(Rect area)
    {
        var rows = Rows();
        var widths = ColumnWidths(rows);
        // With an area 300 wide and columns of 200 in total, Left adds 0, Center 50 and Right 100.
        var left = area.X + (area.Width - widths.Sum()) * (int)pivot / 2;
        var passed = 0f;
        foreach (var row in rows)
        {
            var height = RowHeight(row);
            // Y grows upwards and a cell is placed by its lower edge, so going down must also
            // subtract the row's own height.
            var y = direction == Direction.Down ? area.Top - passed - height : area.Y + passed;
            for (var i = 0; i < row.Length; i++)
                row[i]
                    .Place(
                        new Rect(left + widths.Take(i).Sum() + padding.X, y, widths[i] - 2 * padding.X, height),
                        false,
                        false,
                        Align.Left
                    );
            passed += height;
        }
        onReposition?.Invoke();
    }

    /// <summary>
    /// The hook for Sorting.Custom; unless a subclass overrides it, Custom sorts by name like
    /// Alphabetic.
    /// </summary>
    protected virtual List<Widget> Sort(List<Widget> list) => ByName(list);

    private static List<Widget> ByName(List<Widget> list) =>
        [.. list.OrderBy(item => item.Node.Name, StringComparer.Ordinal)];

    /// <summary>
    /// Chunk throws on a size below 1, hence the minimum for a table without children, which then
    /// has no rows.
    /// </summary>
    private List<Widget[]> Rows() => [.. children.Chunk(columns > 0 ? columns : Math.Max(1, Node.ChildCount))];

    private float RowHeight(Widget[] row) => row.Max(item => item.HeightFor(item.NaturalWidth)) + 2 * padding.Y;

    /// <summary>
    /// The first row is the longest, since only the last chunk can be short, and a missing cell
    /// counts as 0. Natural widths of 50 and 80 over a single 70, with a padding of 5, give 80 and
    /// 90.
    /// </summary>
    private float[] ColumnWidths(List<Widget[]> rows) =>
        [
            .. Enumerable
                .Range(0, rows.FirstOrDefault()?.Length ?? 0)
                .Select(i => rows.Max(row => i < row.Length ? row[i].NaturalWidth : 0) + 2 * padding.X),
        ];

    private sealed class PanelKeeper : LayoutFollower
    {
        public override void Follow()
        {
            var panel = Node.Parent;
            // The search starts at the parent, so a panel on the table's own node does not count.
            while (panel != null && panel.Get<Panel>() is not { Clips: true })
                panel = panel.Parent;
            // A scroll view keeps its content within bounds by itself.
            if (panel == null || panel.Get<ScrollView>() != null)
                return;
            var (table, room) = (Widget.RectIn(Node.Parent!), panel.Widget.RectIn(Node.Parent!));
            var (toMin, toMax) = (room.Min - table.Min, room.Max - table.Max);
            // The two shifts would align the lower and the upper edges. A table from 0 to 100 in a
            // room from 20 to 220 gets 20 to 120, and so moves by 20. If the table is larger than
            // the room the two change places, hence Min and Max, and a table that covers the room
            // stays put.
            Widget.Offset += Vector2.Clamp(Vector2.Zero, Vector2.Min(toMin, toMax), Vector2.Max(toMin, toMax));
        }
    }
}
