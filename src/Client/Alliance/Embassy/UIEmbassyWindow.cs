/*
 * Shows one of three views: the allied troops, a note that there are none, or the way to find an
 * alliance. SetActiveView reads the embassy from Game, sets the bar, footer and button, and calls
 * GetBuildingStatus only when troops are present. GetBuildingStatus relies on the embassyDetails
 * field, so SetActiveView has to run before it. Sending troops home passes through a confirmation
 * and a routine, which ends in SetActiveView again.
 */
namespace tovo.Alliances;

/// <summary>The embassy's details: the allied troops that it holds, and the way to send them home.</summary>
public sealed class UIEmbassyWindow : View
{
    private ProgressBar troopCapacity = null!;
    private Button sendReinforcementsHome = null!;
    private Node _footer = null!;
    private Node viewHolder = null!;
    private ScrollView activeReinforcementsView = null!;
    private Node noReinforecementsView = null!;
    private Node noAllianceView = null!;
    private EmbassyBuildingDetails embassyDetails = null!;

    public void SetActiveView()
    {
        // A missing embassy is replaced by one built from null data, so the lines below need no
        // null checks.
        embassyDetails = Game.Instance.EmbassyDetails ?? new EmbassyBuildingDetails(data: null);
        var isMember = Game.Instance.User.IsInAlliance;
        troopCapacity.SetActive(isMember);
        _footer.SetActive(isMember);
        if (!isMember)
        {
            ShowView(noAllianceView);
            return;
        }
        troopCapacity.Show(embassyDetails.TotalReinforcementsReceived.Value, embassyDetails.TroopCapacity);
        // Wraps the text that the bar holds after Show. The order matters: without a fresh text,
        // each refresh would wrap the wrapped one again.
        troopCapacity.Text = Localization.Fact("ReinforceCapacity", troopCapacity.Text);
        sendReinforcementsHome.Interactable = embassyDetails.AreReinforcementsPresent;
        if (embassyDetails.AreReinforcementsPresent)
            GetBuildingStatus();
        else
            ShowView(noReinforecementsView);
    }

    /// <summary>Lists the allies' troops that stand here.</summary>
    public void GetBuildingStatus()
    {
        // Flattens tiers and types into one row per kind, largest count first. With 50 of tier 1,
        // type 2 and 80 of tier 3, type 1, the rows are (3, 1, 80) and (1, 2, 50).
        var groups =
            from tier in embassyDetails.ReinforcementsReceived.NumberedMembers()
            from type in tier.Value.NumberedMembers()
            orderby type.Value.AsLong() descending
            select (Tier: tier.Key, Type: type.Key, Count: type.Value.AsLong());
        // The index counts from 0 after sorting, so the first, third and fifth rows are shaded,
        // whatever troops they show.
        activeReinforcementsView.Content.FillRows(
            groups.Index(),
            (UITroopReinforcementListing row, (int Index, (int Tier, int Type, long Count) Group) entry) =>
                row.Set(entry.Group.Tier, entry.Group.Type, entry.Group.Count, isShaded: entry.Index % 2 == 0)
        );
        ShowView(activeReinforcementsView);
    }

    /// <summary>
    /// The view must be a direct child of viewHolder; with another node, all children would be
    /// hidden.
    /// </summary>
    public void ShowView(Node view)
    {
        foreach (var child in viewHolder.Children)
            child.SetActive(child == view);
    }

    public void ClearList() => activeReinforcementsView.Content.DestroyChildren();

    /// <summary>
    /// The routine runs on GameManager and not on this view, so closing the window does not cut the
    /// request off.
    /// </summary>
    public void SendReinforcementsHome() =>
        UIGeneralModalWithConfirmation.AskTerms(
            "Notice",
            "SendReinforcementsHomePopUpMessage",
            () => GameManager.Instance.StartRoutine(ISendHome())
        );

    protected override Node Build() =>
        Ui.Column(
            Theme.Gap,
            troopCapacity = Theme.ProgressBar(Tone.Blue),
            viewHolder = Ui.Stack(
                    activeReinforcementsView = Theme.List(),
                    noReinforecementsView = Theme.Empty("EmbassyNoReinforcements", "reinforce_icon"),
                    noAllianceView = AllianceWidgets.FindOne("EmbassyNeedsAlliance")
                )
                .Grow(),
            _footer = Theme.Footer(
                Theme.Buttons(
                    Theme.Button(
                        "MoreInformation",
                        () => BuildingScreens.OpenInformation(BuildingsTypes.EMBASSY),
                        Tone.Blue
                    ),
                    sendReinforcementsHome = Theme.Button("SendReinforcementsHome", SendReinforcementsHome, Tone.Red)
                )
            )
        );

    protected override void OnEnabled()
    {
        KeepUpToDate(SetActiveView);
        activeReinforcementsView.ScrollToStart();
    }

    /// <summary>
    /// The rows are dropped on closing; SetActiveView fills them in again from the current embassy.
    /// </summary>
    protected override void OnDisabled() => ClearList();

    private IEnumerator ISendHome()
    {
        // Off while the request runs, so that it cannot be pressed again. SetActiveView turns it
        // back on if troops are still present afterwards.
        sendReinforcementsHome.Interactable = false;
        yield return GameManager.Instance.ISendReinforcementsHome();
        // The window may have been closed during the wait, and then there is nothing to redraw.
        if (IsActiveAndEnabled)
            SetActiveView();
    }
}
