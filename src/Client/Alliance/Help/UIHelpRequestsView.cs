/*
 * Lists open help requests, the player's own before those of allies, above a bar for the loyalty
 * points earned by helping. Signals lead to UpdateView, which puts off the rebuild to the end of
 * the frame, and to UpdateAlliancePoints, which draws at once. Helping one ally removes a single
 * row, while helping all empties the list and rebuilds it. ShowWhetherAnyWait follows each of
 * these and sets the notice and buttons from what Game still holds.
 */
namespace tovo.Alliances;

/// <summary>The player's own requests for help, those of his allies, and what helping has earned him today.</summary>
public sealed class UIHelpRequestsView : View
{
    private const int alliancePointsLimit = 10_000;

    private SteadyRows<UIHelpRequest> _rows = null!;
    private Node NoUsersToHelpContainer = null!;
    private ProgressBar alliancePointsProgressBar = null!;
    private Button _helpAll = null!;
    /// <summary>
    /// The rebuild that was last started, kept so that a newer call can stop it; null before the
    /// first.
    /// </summary>
    private Routine? _rebuild;

    /// <summary>Brings the list up to date at the end of the frame, once for any number of calls.</summary>
    public void UpdateView()
    {
        StopRoutine(_rebuild);
        _rebuild = StartRoutine(IUpdateView());
    }

    public void UpdateAlliancePoints()
    {
        var points = Game.Instance.HelpAlliancePoints;
        // Above the limit the bar keeps what it last showed. Below it, 2,500 points fill a
        // quarter.
        if (points > alliancePointsLimit)
            return;
        alliancePointsProgressBar.Text = Localization.Fact(
            "DailyLoyaltyPoints",
            $"{Utils.FormatNumber(points)}/{Utils.FormatNumber(alliancePointsLimit)}"
        );
        alliancePointsProgressBar.Value = (float)points / alliancePointsLimit;
    }

    public void OnRefreshAlliancePoints() => UpdateAlliancePoints();

    public void HelpAllUsers()
    {
        // The requests must be sent before Game's list is emptied in the next step, and that must
        // happen before ShowWhetherAnyWait reads it.
        GameManager.Instance.HelpUsers(Game.Instance.getHelpRequests());
        Game.Instance.setHelpsRequested([]);
        ShowWhetherAnyWait();
        ClearList();
        // Clearing took the player's own requests off the screen as well; this brings them back at
        // the end of the frame.
        UpdateView();
    }

    public void ClearList() => _rows.Clear();

    /// <summary>
    /// Takes away the row alone; the caller must already have removed the request from Game, or the
    /// notice and buttons would still count it.
    /// </summary>
    public void Remove(UIHelpRequest row)
    {
        _rows.Remove(row);
        ShowWhetherAnyWait();
    }

    public void ShowWhetherAnyWait()
    {
        var anyWait = Game.Instance.showHelpAll();
        NoUsersToHelpContainer.SetActive(!anyWait);
        _helpAll.Interactable = anyWait;
        // Hides the help button outside this window too, but does not bring it back when requests
        // wait.
        if (!anyWait)
            GameManager.Instance.uiComponents.helpAllButton.SetActive(false);
    }

    protected override Node Build() =>
        Theme.Window(
            "HelpAllTitleWindow",
            Theme.Banner("alliance_raising", Theme.Strong("HelpRequestsBanner"), 320),
            Ui.Row(
                Theme.SmallGap,
                Theme.Icon("alliance_points", 72),
                alliancePointsProgressBar = Theme.ProgressBar(Tone.Gold).Grow()
            ),
            NoUsersToHelpContainer = Theme.Advice(Theme.Body("NoUsersToHelp")),
            Theme.List(out _rows),
            Theme.Footer(_helpAll = Theme.Button("HelpAllButton", HelpAllUsers))
        );

    protected override void OnEnabled()
    {
        WhileEnabled(GameManager.UpdateHelpRequestsView.Subscribe(UpdateView));
        WhileEnabled(GameManager.UpdateAlliancePoints.Subscribe(OnRefreshAlliancePoints));
        // Signals fired while the window was closed were missed, so both parts are drawn afresh on
        // opening.
        UpdateView();
        UpdateAlliancePoints();
    }

    protected override void OnDisabled() => ClearList();

    private IEnumerator IUpdateView()
    {
        yield return Wait.EndOfFrame;
        // User and type together identify a request, the same pair by which GameManager replaces
        // an older copy. The lists are read after the wait, so changes made later in the same
        // frame are included.
        _rows.Show(
            Game.Instance.UserHelpRequests.Concat(Game.Instance.getHelpRequests()),
            request => (request.Int("userId"), request.Text("type")),
            (row, request) => row.Set(request!)
        );
        ShowWhetherAnyWait();
    }
}
