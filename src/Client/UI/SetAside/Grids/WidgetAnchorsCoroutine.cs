namespace tovo.UI;

/// <summary>Once a row has found its height, at the frame's end: lays its list out again and scrolls that to its start.</summary>
public sealed class WidgetAnchorsCoroutine(Component monoHelper)
{
    private Routine? _waiting;

    public void Start(Node widget) => _waiting = monoHelper.StartRoutine(Settle(widget.Parent));

    public void Stop() => _waiting?.Stop();

    private static IEnumerator Settle(Node? list)
    {
        yield return Wait.EndOfFrame;
        list?.Get<UICustomGridList>()?.Reposition();
        list?.Parent?.Get<ScrollView>()?.ScrollToStart();
    }
}
