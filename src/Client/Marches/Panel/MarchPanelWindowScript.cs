/*
 * Runs the marches strip: its folding, the create-march mode, and the popup that stands under a
 * chosen row. StartCreateMarchView stores the target, turns the mode on and either unfolds the
 * strip or waits briefly; both ways lead to ShowPopupOver on the first row that can serve.
 * ResetStartMarchState undoes the mode, and toggling, outside taps and opening the marches window
 * go through it. The routines share open, busy and marchesList, with one handle for folding and
 * one for the popup, so that a new request stops the old.
 */
namespace tovo.UI;

/// <summary>
/// The HUD's strip of all that the player has out in the world. In the create-march mode it offers the choice between a
/// new march and turning one of these.
/// </summary>
public sealed partial class MarchPanelWindowScript : WindowScript
{
    public enum CreateMarchType
    {
        Scout,
        Explore,
        Other,
    }

    private const float spawnWaitTimeSeconds = 0.2f;

    private readonly List<MarchPanelItem> marchesList = [];
    /// <summary>
    /// During a fold this holds the state being left, until IFold finishes.
    /// </summary>
    private bool open;
    private bool busy;
    private Routine? _folding;
    private Routine? _popupWait;

    public bool StartMarchStateEnabled { get; private set; }
    public CreateMarchType CreatedMarchType { get; private set; } = CreateMarchType.Other;

    /// <summary>The place that the choice is for.</summary>
    public MarchTarget Target { get; private set; }
    public bool IsStartMarchScoutExplore => CreatedMarchType != CreateMarchType.Other;

    private static GameManager Manager => GameManager.Instance;

    /// <summary>
    /// Takes the first match in list order; null when no row can serve, and then no popup opens.
    /// </summary>
    private MarchPanelItem? FirstChoice =>
        marchesList.Find(row => MarchPanelPopup.CanServe(row.attachedRss, CreatedMarchType, Target.Position));

    public override void Open()
    {
        (open, busy) = (true, false);
        marchesList.Clear();
        itemsRoot.DestroyChildren();
        scoutItemsRoot.DestroyChildren();
        SetArrow();
        ResetStartMarchState();
    }

    /// <summary>
    /// Rows are added before stale ones go, so that OfferNewMarch can take over a stale row; the
    /// sizes come last because they need the final count.
    /// </summary>
    public void UpdateMarchesPanel()
    {
        AddOrUpdateRows();
        RemoveStaleRows();
        FitToRows();
        marchesCountText.Text = Counter(MarchManager.MyActiveMarchesCapacity, MarchManager.NrOfAvailableMarchesLeft);
        scoutsCountText.Text = Counter(MarchManager.MyActiveScoutsCapacity, MarchManager.NrOfAvailableScouts);
    }

    public void StartCreateMarchView(CreateMarchType type, MarchTarget target)
    {
        Target = target;
        SetMode(isOn: true, type);
        // IFold opens the popup itself at its end, so this branch starts no wait. A fold that is
        // running is stopped and begun anew as an unfold.
        if (!open || busy)
            Fold(expand: true);
        else
            _popupWait = StartRoutine(ShowPopupSoon());
    }

    public void ResetStartMarchState()
    {
        marchPopup.Hide();
        SetMode(isOn: false, CreateMarchType.Other);
    }

    public void ToggleMarchPanel()
    {
        if (busy)
            return;
        // Ends the mode first, or IFold would select a first choice when it finishes.
        ResetStartMarchState();
        Fold(expand: !open);
    }

    public void OnTapOutside() => ResetStartMarchState();

    public void OpenPlayerMarchesWindow()
    {
        ResetStartMarchState();
        UIWindow.Show(Manager.uiWindows.uiMarchMenuPanel);
    }

    public void OnSelectMarchItem(MarchPanelItem itm, bool force)
    {
        // IFold forces its choice, because a popup already on that row may still carry an earlier
        // order type.
        if (!force && marchPopup.Node.Active && marchPopup.SelectedItem == itm)
            return;
        StopRoutine(_popupWait);
        _popupWait = StartRoutine(ShowPopupOver(itm));
    }

    // A march that turns changes no count, and so the manager does not hear of it.
    protected override void OnEnabled() =>
        WhileEnabled(GameManager.UpdateActiveMarchesViews.Subscribe(UpdateMarchesPanel));

    /// <summary>
    /// Shows used slots over capacity: a capacity of 5 with 2 free gives 3/5.
    /// </summary>
    private static string Counter(int capacity, int free) => $"<b>{capacity - free}</b>/<b>{capacity}</b>";

    private void SetMode(bool isOn, CreateMarchType type)
    {
        // A popup still waiting would otherwise open under the new mode.
        StopRoutine(_popupWait);
        (StartMarchStateEnabled, CreatedMarchType) = (isOn, type);
        Overlay.SetActive(isOn);
        UIManager.Instance.ShowGameOverlayWindow();
    }

    private void Fold(bool expand)
    {
        StopRoutine(_folding);
        _folding = StartRoutine(IFold(expand));
    }

    private IEnumerator IFold(bool expand)
    {
        (open, busy) = (!expand, true);
        SetArrow();
        // A copy, since rows may come or go during the waits. Folding starts from the last row;
        // five rows take about 5 × 0.2 = 1 second.
        foreach (var row in (expand ? marchesList : Enumerable.Reverse(marchesList)).ToList())
        {
            ShowRow(row, expand);
            yield return Wait.Seconds(spawnWaitTimeSeconds);
        }

        // Rows that came meanwhile must follow the rest.
        marchesList.ForEach(row => ShowRow(row, expand));
        (open, busy) = (expand, false);
        SetArrow();
        if (StartMarchStateEnabled && FirstChoice is { } first)
            OnSelectMarchItem(first, force: true);
    }

    private static void ShowRow(MarchPanelItem row, bool isShown)
    {
        // A row in the copy can have been destroyed during a wait.
        if (!row.IsAlive())
            return;
        if (isShown)
            row.Show();
        else
            row.Hide();
    }

    private void SetArrow() => arrowObject.LocalScale = new Vector3(open ? -1 : 1, 1, 1);

    private IEnumerator ShowPopupSoon()
    {
        // 1.5 × 0.2 gives 0.3 seconds; the first choice is looked up afterwards, so rows that
        // changed meanwhile count.
        yield return Wait.Seconds(1.5f * spawnWaitTimeSeconds);
        if (FirstChoice is { } first)
            yield return ShowPopupOver(first);
    }

    private IEnumerator ShowPopupOver(MarchPanelItem itm)
    {
        marchPopup.Hide();
        // Hide fades before the node goes inactive, and OnDisabled then clears SelectedItem, so
        // the next row is set after that.
        while (marchPopup.Node.Active)
            yield return Wait.EndOfFrame;
        // The row may have been removed during the fade.
        if (itm.IsAlive())
            marchPopup.Show(itm, CreatedMarchType);
    }
}
