/*
 * Shows one of three views in the same place: the list of rallies, a note that there are none, or
 * a note that an alliance is needed. Subclasses supply the dictionary, the alliance rule and the
 * wording. SetActiveView makes the choice, and OnEnabled hands it to KeepUpToDate after emptying
 * the list.
 */
namespace tovo.Marches;

/// <summary>A tab of the hall of war: one side's rallies, each of which opens its window.</summary>
public abstract class RallyListView : View
{
    private ScrollView activeRallyView = null!;
    private SteadyRows<UIRallyListing> _rows = null!;
    private Node _footer = null!;
    private Node viewHolder = null!;
    private Node noRallyView = null!;
    private Node noAllianceView = null!;

    protected abstract ReactiveDictionary<uint, Rally> Rallies { get; }
    protected abstract bool LacksAlliance { get; }
    protected abstract string NoRallyTerm { get; }

    /// <summary>
    /// The alliance rule comes before the count, so a player who lacks an alliance sees that note
    /// even if rallies are held. The footer depends on membership alone, not on LacksAlliance,
    /// which a subclass may loosen.
    /// </summary>
    public void SetActiveView()
    {
        _footer.SetActive(Game.Instance.User.IsInAlliance);
        if (!LacksAlliance && Rallies.Count > 0)
        {
            GetBuildingDetails();
            return;
        }
        ClearList();
        ShowView(LacksAlliance ? noAllianceView : noRallyView);
    }

    /// <summary>Lists the rallies.</summary>
    public void GetBuildingDetails()
    {
        // Rows are keyed by rally id, because an update replaces the Rally object while the id
        // stays the same.
        _rows.Show(Rallies.Values, rally => rally.ID, (row, rally) => row.Set(rally));
        ShowView(activeRallyView);
    }

    public void ClearList() => _rows.Clear();

    /// <summary>
    /// The view must be a direct child of viewHolder. Anything else would hide all of them.
    /// </summary>
    public void ShowView(Node view)
    {
        foreach (var child in viewHolder.Children)
            child.SetActive(child == view);
    }

    protected override Node Build() =>
        Ui.Column(
            Theme.Gap,
            viewHolder = Ui.Stack(
                    activeRallyView = Theme.List(out _rows),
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
        ClearList();
        KeepUpToDate(SetActiveView);
    }
}
