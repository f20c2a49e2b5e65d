/*
 * Keeps a column of timer rows sorted by the number in each row's name, and clips it to the first
 * few until the player unfolds it. Each change to the rows ends in CheckActiveProgressBars, which
 * sorts them, sets the panel's height and updates the button below. Subclasses add rows through
 * AddRow, which may be other things than timers, and choose the sort key by overriding KeyFor.
 */
namespace tovo.UI;

/// <summary>
/// A list of running timers, folded to its first rows. A row's name is its sort key: the seconds it had left, or a
/// small number while the player can act on it for free.
/// </summary>
public abstract partial class TimerQueue : View
{
    public const float RowWidth = 700;
    public const float progressBarHeight = 96;

    private const float ButtonDelay = 0.5f;

    private Node progressBarPanel = null!;
    private Node heightModifier = null!;
    private UIProgressBarGroupButton progressBarGroupButton = null!;
    private bool isProgressBarGroupExpanded;

    /// <summary>
    /// The number of rows left visible when folded. Setting it changes nothing on screen until the
    /// next CheckActiveProgressBars.
    /// </summary>
    public int activeProgressBarsDisplay { get; set; } = 2;

    /// <summary>Keeps it folded while something lies over all but its first rows.</summary>
    public bool IsCovered
    {
        get;
        set
        {
            field = value;
            CheckActiveProgressBars();
        }
    }

    /// <summary>Its children are the rows, in order.</summary>
    public Node queueGrid { get; private set; } = null!;

    /// <summary>The timers' rows, oldest first.</summary>
    protected List<UIQueueTimer> TimerRows { get; } = [];

    /// <summary>
    /// Counts all rows in the grid, including those that are not timers and so are missing from
    /// TimerRows.
    /// </summary>
    private int activeProgressBars => queueGrid.ChildCount;
    /// <summary>
    /// The player's choice is kept while the list is covered, and takes effect again once it is
    /// not.
    /// </summary>
    private bool IsUnfolded => isProgressBarGroupExpanded && !IsCovered;

    public virtual void DisplayTimer(QueueTimer queueTimer)
    {
        var row = UIQueueTimer.RowOf(this);
        // The name must be set before AddRow, whose sorting parses the name of every row.
        row.Node.Name = KeyFor(row, queueTimer);
        row.DisplayTimer(queueTimer);
        TimerRows.Add(row);
        AddRow(row);
    }

    /// <summary>Sorts and recounts the rows, and fits the list and its button to them.</summary>
    public void CheckActiveProgressBars()
    {
        // Rows that have left the grid are forgotten here, at the next recount. A row must
        // therefore be in the grid before this runs, as AddRow sees to.
        TimerRows.RemoveAll(row => row.Node.Parent != queueGrid);
        Reposition();
        progressBarPanel.SetActive(activeProgressBars > 0);
        // With five rows and a limit of two, three are hidden: folded, the button offers 3 more
        // and the panel is 2 * 96 = 192 high; unfolded, it is 480. With two rows or fewer this is
        // zero or negative, and the button goes.
        var hiddenRows = activeProgressBars - activeProgressBarsDisplay;
        Invoke(hiddenRows > 0 ? InvokeEnableMoreButton : InvokeDisableMoreButton, ButtonDelay);
        if (IsUnfolded)
            progressBarGroupButton.Show(Localization.Get("Close"), isExpanded: true);
        else if (hiddenRows > 0)
            progressBarGroupButton.Show(Localization.Get("QueueMore", ("AMOUNT", hiddenRows)), isExpanded: false);
        SetProgressBarPanelHeight(
            IsUnfolded ? activeProgressBars : Math.Min(activeProgressBars, activeProgressBarsDisplay)
        );
    }

    public void Reposition()
    {
        // Keys are compared as numbers, since as text "600" would come before "90"; a name that is
        // not a whole number throws. Moving each row in turn to the end of the children leaves the
        // smallest key first. The sorted list is complete before the first row moves.
        foreach (var row in queueGrid.Children.OrderBy(row => long.Parse(row.Name)).ToList())
            row.MoveToFront();
    }

    public void ToggleProgressBarsDisplay()
    {
        // Logged before the flip, so it names what the click asks for: "Less Bars" if the list was
        // unfolded.
        MetricsManagerHandler.Log_ActionCityView(
            "Progress Bar",
            isProgressBarGroupExpanded ? "Less Bars" : "More Bars"
        );
        isProgressBarGroupExpanded = !isProgressBarGroupExpanded;
        CheckActiveProgressBars();
    }

    public void ClearQueue()
    {
        if (GameManager.isShuttingDown)
            return;
        queueGrid.DestroyChildren();
        // Drops a delayed call that could otherwise bring the button back over an empty list.
        CancelInvoke();
        InvokeDisableMoreButton();
    }

    /// <summary>
    /// An override must return a whole number as text, or Reposition fails.
    /// </summary>
    protected virtual string KeyFor(UIQueueTimer row, QueueTimer timer) => $"{timer.TimeLeft}";

    protected void AddRow(Node row)
    {
        // The height is forced to the same value for every row, because the panel's height is
        // worked out as rows times progressBarHeight.
        queueGrid.AddChild(row.Height(progressBarHeight));
        CheckActiveProgressBars();
    }

    /// <summary>
    /// The panel starts hidden and with no height. Clipping at heightModifier is what folds the
    /// list: the rows beyond its height stay active, and are merely cut off.
    /// </summary>
    protected override Node Build() =>
        progressBarPanel = Ui.Column(
                heightModifier = Ui.Stack(queueGrid = Ui.Column().Anchor(Align.Top).FillWidth())
                    .Size(RowWidth, 0)
                    .Clip(),
                progressBarGroupButton = Node.With<UIProgressBarGroupButton>("Queue Button")
                    .OnClick(ToggleProgressBarsDisplay)
                    .Align(Align.Left)
                    .Margin(left: 4)
                    .Hidden()
            )
            .Hidden();

    private void InvokeEnableMoreButton() => progressBarGroupButton.SetActive(true);

    private void InvokeDisableMoreButton() => progressBarGroupButton.SetActive(false);

    private void SetProgressBarPanelHeight(int modifier)
    {
        // A resize still running is stopped first, so that two do not pull towards different
        // heights.
        heightModifier.KillTweens();
        heightModifier.TweenSize(new Vector2(RowWidth, progressBarHeight * modifier), 0.1f);
    }
}
