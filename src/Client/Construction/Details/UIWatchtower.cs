namespace tovo.Construction;

/// <summary>The watchtower's details: the marches that are on their way to the player.</summary>
public sealed class UIWatchtower : View
{
    private SteadyRows<UIIncomingMarchMenuItem> _rows = null!;
    private Node noMarches = null!;
    private Routine? _rebuild;

    /// <summary>Brings the list up to date at the end of the frame, once for any number of calls.</summary>
    public void UpdateView()
    {
        StopRoutine(_rebuild);
        _rebuild = StartRoutine(IUpdateView());
    }

    public void ClearList() => _rows.Clear();

    protected override Node Build() =>
        Ui.Column(
            Theme.SmallGap,
            Theme.Section("WatchtowerIncomingMarches"),
            Ui.Stack(Theme.List(out _rows), noMarches = Theme.Empty("WatchtowerNoMarches", "scouting").Hidden()).Grow()
        );

    protected override void OnEnabled()
    {
        ClearList();
        WhileEnabled(GameManager.UpdateIncomingMarches.Subscribe(UpdateView));
        KeepUpToDate(UpdateView);
    }

    private IEnumerator IUpdateView()
    {
        yield return Wait.EndOfFrame;
        var marches = GameManager.Instance.PlayerIncomingMarches;
        _rows.Show(marches, march => (march.MarchType, march.Id), (row, march) => row.Set(march));
        noMarches.SetActive(marches.Count == 0);
    }
}
