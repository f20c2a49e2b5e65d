/*
 * Draws up to four troop figures in the height left below the rows. Show is given the current rows
 * and recomputes the size, visibility and shading; the images are made once and reused.
 */
namespace tovo.Marches;

/// <summary>A picture of the chosen troops, which fills the room that a short list leaves.</summary>
public sealed class MusterYard : View
{
    private const int MostRows = 4;
    private const float RowHeight = 200;
    private const float LeastHeight = 190;

    private readonly Image[] _figures = [.. Enumerable.Range(0, MostRows).Select(_ => Ui.Image())];

    /// <param name="room">The height that it shares with the list.</param>
    public void Show(IReadOnlyList<(Troop Troop, uint Count)> rows, float room)
    {
        // Three rows in a room of 1000 leave 400, and each figure measures 288, the lesser of 0.72
        // × 400 and 1000 / 3. A room of 780 leaves 180, too little, so the yard hides.
        var height = Math.Min(860, room - rows.Count * RowHeight);
        SetActive(rows.Count is > 0 and <= MostRows && height >= LeastHeight);
        if (!Node.Active)
            return;
        Node.Height(height);
        foreach (var (index, figure) in _figures.Index())
        {
            figure.SetActive(index < rows.Count);
            if (index >= rows.Count)
                continue;
            figure.SpriteName = rows[index].Troop.SpriteName;
            // A kind with nobody chosen stays in place, faded and grey.
            figure.Size(Math.Min(height * 0.72f, 1000f / rows.Count)).Opacity(rows[index].Count > 0 ? 1 : 0.55f);
            figure.Grey = rows[index].Count == 0;
        }
    }

    protected override Node Build() =>
        Ui.Stack(
                Ui.Stack(Ui.Image("troop_yard").Cropped()).Cover(8).Clip(18),
                Ui.Row(-20, [.. _figures.Select(figure => figure.Node)]).Anchor(Align.Bottom, 0, 22)
            )
            .Background("frame_oak");
}
