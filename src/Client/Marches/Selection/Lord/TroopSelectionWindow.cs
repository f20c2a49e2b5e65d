namespace tovo.Marches;

/// <summary>What the lord's troop selection shares with the arena's: rows that add up to at most the march size, and the lord.</summary>
public abstract partial class TroopSelectionWindow : View
{
    private readonly List<UISelectMarchTroopsItem> listOfItems = [];
    private float marchDuration;
    private bool queueMaxUsed;
    private bool _isLocked;

    public March.Type marchType { get; protected set; }

    /// <summary>The most that the target takes; 0 for no cap.</summary>
    protected uint maxMarchSizeTarget { get; set; }

    public uint totalTroops => (uint)listOfItems.Sum(row => row.SelectedNrOfSoldiers);

    protected bool TakesLord => lordSelector.Node.Active && lordSelector.TakeLordInBattle;

    protected abstract IEnumerable<Troop> Definitions { get; }

    /// <summary>In the form {tier: {kind: count}}.</summary>
    protected abstract JsonNode? TroopsAtHome { get; }

    /// <summary>With the bonuses that count at the moment.</summary>
    protected abstract float MarchSize { get; }

    private uint maxMarchSize => SelectionRules.RoomFor(MarchSize, marchType, maxMarchSizeTarget);

    private bool CouldTakeLord => lordSelector is { Node.Active: true, CanGo: true, TakeLordInBattle: false };

    private List<Troop> KindsAtHome =>
        [
            .. Definitions
                .Where(troop => troop.CountIn(TroopsAtHome) > 0)
                .OrderByDescending(troop => troop.Tier)
                .ThenBy(troop => troop.Type),
        ];

    private List<(Troop Troop, uint Count)> Selection =>
        listOfItems.ConvertAll(row => (row.GetTroop(), row.SelectedNrOfSoldiers));

    /// <summary>Takes the excess from the counts in equal shares; odd units come from the last ones.</summary>
    public static void HandleOverflow(uint[] counts, long diff)
    {
        while (
            diff > 0
            && Enumerable
                .Range(0, counts.Length)
                .Where(i => counts[i] > 0)
                .TakeLast(int.CreateSaturating(diff))
                .ToList()
                is [_, ..] givers
        )
        {
            var share = diff / givers.Count;
            foreach (var giver in givers)
            {
                var given = (uint)Math.Min(share, counts[giver]);
                counts[giver] -= given;
                diff -= given;
            }
        }
    }

    public JsonObject GetSelectedTroops() => SelectionRules.ToTroopsObject(Selection);

    public void ClearView()
    {
        listOfItems.Clear();
        scrollView.Content.DestroyChildren();
    }

    /// <summary>Brings the march back within its size after the player has changed a row.</summary>
    public void CheckTroops(UISelectMarchTroopsItem row)
    {
        queueMaxUsed = false;
        CheckOverflow(listOfItems, row, maxMarchSize);
        UpdateDisplay();
    }

    public virtual void UpdateDisplay()
    {
        var selection = Selection;
        var load = ShownLoad(SelectionRules.RawLoad(selection));
        marchDuration = SelectionRules.TravelTime(selection, GetFinishCoordinates(), RealSpeed);
        marchSizeLabel.Text = $"{Utils.FormatNumber(totalTroops)} / {Utils.FormatNumber(maxMarchSize)}";
        marchLoadLabel.Text = Utils.FormatNumber(load);
        marchTimer.Text = Utils.FormatTime(marchDuration);
        startMarchButton.Interactable = SelectionRules.IsOfUse(marchType, totalTroops, load);
        _yard.Show(selection, _yard.Node.Parent!.Widget.Height);
    }

    /// <summary>Fills the march from the top of the list, with the lord if he can go.</summary>
    public void QueueMax()
    {
        listOfItems.ForEach(row => row.SelectedNrOfSoldiers = 0);
        if (CouldTakeLord)
            lordSelector.OnLordSelectorClick();
        foreach (var row in listOfItems)
        {
            row.SelectedNrOfSoldiers = maxMarchSize - totalTroops;
            if (Surplus(SelectionRules.RawLoad(Selection), row.GetTroop()) is not { } surplus)
                continue;
            row.SelectedNrOfSoldiers -= Math.Min(surplus, row.SelectedNrOfSoldiers);
            break;
        }
        UpdateDisplay();
        queueMaxUsed = true;
        MetricsManagerHandler.Log_ActionKingdomView("Troop Selector", $"Queue Max {marchType}");
    }

    public void BeginMarch()
    {
        GameManager.Instance.ExecuteAfterHideAll = GameManager.QueueAction.None;
        if (MarchManager.NrOfAvailableMarchesLeft >= 1 && totalTroops != 0)
            Permit(BeginMarchHandler);
    }

    protected abstract Vector2 GetFinishCoordinates();

    protected abstract float RealSpeed(float slowest);

    protected abstract int ShownLoad(int rawLoad);

    /// <summary>How many of the troop that auto-select added last are not needed; null while more are.</summary>
    protected virtual uint? Surplus(int rawLoad, Troop last) => null;

    /// <summary>Lets the march set off, unless something speaks against it.</summary>
    protected virtual void Permit(Action setOff) => setOff();

    protected virtual void Send(JsonObject troops, bool usedQueueMax) =>
        GameManager.Instance.StartMarch(
            GetFinishCoordinates(),
            marchType,
            marchDuration,
            troops,
            usedQueueMax,
            TakesLord,
            leave: Leave
        );

    protected void Leave()
    {
        if (UIWindow.current == Node)
            UIWindow.GoBack();
        // The target's popup has only stepped aside, and would cover the march as it leaves.
        GameManager.Instance.ScreenManager.HideAllNow();
    }

    /// <summary>A row for each kind at home, the highest tier first.</summary>
    protected void ListRows(Func<Troop, uint> selected, bool isLocked = false)
    {
        _isLocked = isLocked;
        ClearView();
        ShowRows(selected);
        queueMaxUsed = false;
        scrollView.ScrollToStart();
        FitTroops();
    }

    /// <summary>
    /// Troops may fall or return, a boost end, and the lord join or stay, while the player chooses. What still can go stays
    /// chosen.
    /// </summary>
    protected void RefreshTroops()
    {
        ShowRows(_ => 0);
        FitTroops();
    }

    /// <summary>Rows that are there stay: the player may be typing in one.</summary>
    private void ShowRows(Func<Troop, uint> selected)
    {
        var kinds = KindsAtHome;
        foreach (var row in listOfItems.FindAll(row => !kinds.Contains(row.GetTroop())))
        {
            listOfItems.Remove(row);
            row.Node.DetachAndDestroy();
        }
        foreach (var (index, troop) in kinds.Index())
        {
            var count = troop.CountIn(TroopsAtHome);
            if (listOfItems.ElementAtOrDefault(index) is { } known && known.GetTroop() == troop)
                known.Limit(count, maxMarchSize);
            else
                AddRow(index, troop).SetData(count, troop, CheckTroops, maxMarchSize, selected(troop), _isLocked);
        }
        troopSelectorOverlay.SetState(
            kinds.Count == 0 ? UITroopSelectorOverlay.State.NoTroops : UITroopSelectorOverlay.State.None
        );
    }

    private UISelectMarchTroopsItem AddRow(int index, Troop troop)
    {
        var row = Node.With<UISelectMarchTroopsItem>($"{9 - troop.Tier}_{troop.Type}").In(scrollView.Content);
        row.Node.SiblingIndex = index;
        listOfItems.Insert(index, row);
        return row;
    }

    protected override void OnCreated() => lordSelector.OnSelectorChanged += RefreshTroops;

    protected override void OnDisabled()
    {
        if (!GameManager.isShuttingDown)
            ClearView();
    }

    private void FitTroops()
    {
        CheckOverflow(listOfItems, null, maxMarchSize);
        UpdateDisplay();
    }

    /// <summary>The row that was moved gives way last: only when it is too large on its own.</summary>
    internal static void CheckOverflow(List<UISelectMarchTroopsItem> rows, UISelectMarchTroopsItem? moved, uint limit)
    {
        var excess = rows.Sum(row => row.SelectedNrOfSoldiers) - limit;
        if (excess <= 0)
            return;
        var others = rows.FindAll(row => row != moved);
        var counts = others.Select(row => row.SelectedNrOfSoldiers).ToArray();
        HandleOverflow(counts, excess);
        foreach (var (row, count) in others.Zip(counts))
            row.SelectedNrOfSoldiers = count;
        moved?.SelectedNrOfSoldiers = Math.Min(moved.SelectedNrOfSoldiers, limit);
    }

    private void BeginMarchHandler()
    {
        if (CouldTakeLord)
            StartRoutine(WarnOfNoLord());
        else
            ContinueWithBeginMarch();
    }

    // The same dialog may just have asked about the shield, and takes a frame to close.
    private IEnumerator WarnOfNoLord()
    {
        yield return null;
        UIGeneralModalWithConfirmation.Ask(
            Localization.Get("Warning"),
            $"{Localization.Get("LordInfo")}\n\n{Localization.Get("MarchWithNoLord")}",
            ContinueWithBeginMarch,
            () => lordSelector.OnLordPreset(heroActive: true)
        );
    }

    private void ContinueWithBeginMarch()
    {
        if (UIWindow.current != Node)
            return;
        if (marchType is March.Type.Gather or March.Type.Reinforce)
            SoundManager.Instance.PlayGatherMarchSound();
        else
            SoundManager.Instance.PlayAttackMarchSound();
        Send(GetSelectedTroops(), queueMaxUsed);
    }
}
