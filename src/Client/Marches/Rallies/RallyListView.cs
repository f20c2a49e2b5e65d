namespace tovo.Marches;

/// <summary>A tab of the hall of war: one side's rallies, each of which opens its window.</summary>
public abstract class RallyListView : View
{
    private ScrollView activeRallyView = null!;
    private Node _footer = null!;
    private Node viewHolder = null!;
    private Node noRallyView = null!;
    private Node noAllianceView = null!;

    protected abstract ReactiveDictionary<uint, Rally> Rallies { get; }
    protected abstract bool LacksAlliance { get; }
    protected abstract string NoRallyTerm { get; }

    private static UIScripts Scripts => GameManager.Instance.uiScripts;

    public void SetActiveView()
    {
        _footer.SetActive(Game.Instance.User.IsInAlliance);
        if (LacksAlliance)
            ShowView(noAllianceView);
        else if (Rallies.Count == 0)
            ShowView(noRallyView);
        else
            GetBuildingDetails();
    }

    public void GetBuildingDetails()
    {
        ClearList();
        activeRallyView.ScrollToStart();
        foreach (var rally in Rallies.Values)
            Node.With<UIRallyListing>($"{rally.ID}")
                .OnClick(() => Scripts.uiRally.OpenRallyDetailsByID(rally.ID, rally))
                .In(activeRallyView.Content)
                .Set(rally);
        ShowView(activeRallyView);
    }

    public void ClearList() => activeRallyView.Content.DestroyChildren();

    public void ShowView(Node view)
    {
        foreach (var child in viewHolder.Children)
            child.SetActive(child == view);
    }

    protected override Node Build() =>
        Ui.Column(
            Theme.Gap,
            viewHolder = Ui.Stack(
                    activeRallyView = Theme.List(),
                    noRallyView = Theme.Empty(NoRallyTerm, "rally_icon"),
                    noAllianceView = Theme.Empty("HallOfWarNoAlliance", "icon_alliance")
                )
                .Grow(),
            _footer = Theme.Footer(
                Theme.Button(
                    "MoreInformation",
                    () => BuildingScreens.OpenInformation(BuildingsTypes.HALL_OF_WAR),
                    Tone.Blue
                )
            )
        );

    protected override void OnEnabled()
    {
        SetActiveView();
        WhileEnabled(GameManager.UpdateRally.Subscribe(SetActiveView));
    }
}
