namespace tovo.Tutorial;

/// <summary>Waits for the press of one entry of a list, which it frames with blockers and points at.</summary>
public abstract class HighlightAction : PressAction
{
    private const float ArrowHeight = 126;

    /// <summary>An entry further down its list than this is pointed at from above.</summary>
    private const float LowEntry = -350;

    public required Func<Node?> parent { get; init; }

    /// <summary>Without one, there are no blockers either.</summary>
    public Image? arrow { get; init; }
    public Blockers? blockers { get; init; }

    protected Node? child { get; set; }

    protected void Take(Node? entry) => Listen((child = entry)?.Get<Button>());

    protected void ShowArrow()
    {
        if (arrow == null || child is not { Parent: { } list } entry)
            return;
        var isUp = entry.Widget.RectIn(list).Center.Y - list.Widget.Rect.Top >= LowEntry;
        arrow.SpriteName = isUp ? "arrow_up" : "arrow_down";
        GameManager.Instance.StartRoutine(SetCollidersAnchors(entry));
        GameManager.Instance.StartRoutine(SetArrowPosition(entry, isUp, () => arrow.SetActive(true)));
    }

    private IEnumerator SetCollidersAnchors(Node entry)
    {
        yield return Wait.EndOfFrame;
        blockers?.Surround(entry);
    }

    private IEnumerator SetArrowPosition(Node entry, bool isUp, Action onCompleted)
    {
        yield return Wait.EndOfFrame;
        var inset = (int)entry.Widget.Width / 2 - (int)arrow!.Node.Widget.Width / 2;
        var edges = arrow.Node.GetOrAdd<EdgeAnchors>();
        (edges.Left, edges.Right) = (new(entry, 0, inset), new(entry, 1, -inset));
        edges.Bottom = isUp ? new(entry, 0, -ArrowHeight) : new(entry, 1);
        edges.Top = isUp ? new(entry, 0) : new(entry, 1, ArrowHeight);
        edges.Follow();
        onCompleted();
    }
}
