namespace tovo.Construction;

/// <summary>The watchtower's details: the marches that are on their way to the player.</summary>
public sealed class UIWatchtower : View
{
    private ScrollView scrollview = null!;
    private Node noMarches = null!;
    private Routine? _rebuild;

    /// <summary>Rebuilds the list at the end of the frame, once for any number of calls.</summary>
    public void UpdateView()
    {
        StopRoutine(_rebuild);
        _rebuild = StartRoutine(IUpdateView());
    }

    public void ClearList() => scrollview.Content.DestroyChildren();

    protected override Node Build() =>
        Ui.Column(
            Theme.SmallGap,
            Theme.Section("WatchtowerIncomingMarches"),
            Ui.Stack(scrollview = Theme.List(), noMarches = Theme.Empty("WatchtowerNoMarches", "scouting").Hidden())
                .Grow()
        );

    protected override void OnEnabled()
    {
        WhileEnabled(GameManager.UpdateIncomingMarches.Subscribe(UpdateView));
        UpdateView();
    }

    private IEnumerator IUpdateView()
    {
        yield return Wait.EndOfFrame;
        ClearList();
        var marches = GameManager.Instance.PlayerIncomingMarches;
        foreach (var march in marches)
            Node.With<UIIncomingMarchMenuItem>().In(scrollview.Content).Set(march);
        scrollview.ScrollToStart();
        noMarches.SetActive(marches.Count == 0);
    }
}
