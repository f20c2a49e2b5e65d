/*
 * Manages the troop rows of the selection window and the totals drawn from them. BuildRows lists
 * the troops at home and makes a first choice through Fill; RefreshTroops later adapts the rows to
 * changed numbers and keeps the choice where it can. A change by the player goes to
 * OnUserChangedTroopCount, which takes any excess over maxTroopsInMarch from the rows. These paths
 * end in RefreshLabels. While code changes counts, busyChangingCount keeps the rows' events from
 * starting the balancing again.
 */
namespace tovo.UI;

// The rows, and what the labels make of them.
public sealed partial class UIWindowSelectTroops
{
    /// <summary>
    /// A template: the placeholders survive Pair and are filled by string.Format in RefreshLabels.
    /// </summary>
    private static string unitsCountFormat => Localization.Pair("{0}", "<b>{1} / {2}</b>");
    private static string troopsPowerFormat => Localization.Pair("{0}", "<b>{1}</b>");
    private static string unitsLoadFormat => troopsPowerFormat;

    private readonly List<TroopTypeWithSliderComponent> visibleTroopList = [];
    private uint maxTroopsInMarch;
    /// <summary>
    /// Set around each loop that changes several rows. RefreshLabels must follow its reset, because
    /// the events ignored meanwhile have updated nothing.
    /// </summary>
    private bool busyChangingCount;

    private long selectedMarchSize => visibleTroopList.Sum(row => row.CurrentTroopCount);

    /// <summary>
    /// Follows the order of the rows and includes those with a count of 0.
    /// </summary>
    private List<(Troop Troop, uint Count)> Selection =>
        visibleTroopList.ConvertAll(row => (row.AttachedTroop, row.CurrentTroopCount));

    /// <summary>0 where the march is not out to empty a field.</summary>
    private long LoadToCarry =>
        marchType == March.Type.Gather && _target.Record is GatherPointCacheResource point
            ? (long)point.ResourceQuantity * _target.LoadPerUnit
            : 0;

    /// <summary>
    /// Clears if anything is chosen, and otherwise fills up to the room. The load of 0 means no
    /// load target, so a gathering march is filled beyond what the field needs.
    /// </summary>
    public void OnClearButtonPressed() => Fill(selectedMarchSize > 0 ? 0 : maxTroopsInMarch, load: 0);

    /// <summary>
    /// Strongest carriers first for gathering, highest tier first otherwise, with ties in order of
    /// type. Fill relies on this, as it serves the top rows first. Entries without a matching troop
    /// definition drop out of the join.
    /// </summary>
    private List<(Troop Troop, uint Count)> AtHome() =>
        (
            from entry in Game.Instance.UserTroopsData.troops
            join troop in GameManager.Instance.troops on (entry.tier, entry.type) equals (troop.Tier, troop.Type)
            where entry.count > 0
            orderby marchType == March.Type.Gather ? troop.Load : troop.Tier descending, troop.Type
            select (Troop: troop, Count: (uint)entry.count)
        ).ToList();

    private void BuildRows()
    {
        MakeRows(AtHome());
        _list.ScrollToStart();
        SelectAutomatically();
    }

    /// <summary>Troops may fall or return, and a boost end, while the player chooses. What still can go stays chosen.</summary>
    private void RefreshTroops()
    {
        if (!_page.Active)
            return;
        if (AttachedCommander == null)
            AttachFreeCommander();
        else
            MeasureMarch();
        // The choice must be read before MakeRows, which throws the old rows away.
        var (owned, chosen) = (AtHome(), Selection.ToDictionary());
        // Rows are rebuilt only if the kinds or their order differ. Either way the rows then match
        // the owned list place by place, which the Zip below depends on.
        if (!owned.Select(entry => entry.Troop).SequenceEqual(visibleTroopList.Select(row => row.AttachedTroop)))
        {
            var position = _list.Position;
            MakeRows(owned);
            _list.ScrollTo(position);
        }
        busyChangingCount = true;
        foreach (var (row, (troop, count)) in visibleTroopList.Zip(owned))
        {
            row.Limit(count, maxTroopsInMarch);
            // Limit comes first, so the old choice is measured against the new maximum. A kind
            // that was not listed before gets 0.
            row.SetTroopCount(chosen.GetValueOrDefault(troop));
        }
        busyChangingCount = false;
        // The room may have shrunk below the kept choice. Passing a row as changed starts the
        // balancing; without rows there is just the text to refresh.
        if (visibleTroopList is [var first, ..])
            OnUserChangedTroopCount(first);
        else
            RefreshLabels();
    }

    private void MakeRows(List<(Troop Troop, uint Count)> owned)
    {
        // List and content are emptied together, so that no total counts a destroyed row.
        visibleTroopList.Clear();
        _list.Content.DestroyChildren();
        foreach (var (troop, count) in owned)
        {
            var row = Node.With<TroopTypeWithSliderComponent>($"Troop {troop.Tier}_{troop.Type}").In(_list.Content);
            row.Setup(troop, maxTroopsInMarch, count);
            row.OnUserChangedTroopCount += OnUserChangedTroopCount;
            visibleTroopList.Add(row);
        }
        _noTroops.SetActive(owned.Count == 0);
    }

    private void SelectAutomatically() => Fill(maxTroopsInMarch, LoadToCarry);

    /// <summary>Fills the rows from the top, until the room is used up or a load other than 0 can be carried.</summary>
    private void Fill(long room, long load)
    {
        // Remembered up front, because the load runs down to 0 or below in the loop and would then
        // look like no target.
        var hasLoad = load != 0;
        busyChangingCount = true;
        foreach (var row in visibleTroopList)
        {
            var unit = row.AttachedTroop.Load;
            // Without a target a row may use all the remaining room; once the target is met it
            // gets 0. The conversion caps a load above the int range at 2,147,483,647 instead of
            // wrapping round.
            var needed =
                !hasLoad ? room
                : load <= 0 ? 0
                : Bonuses.GetRealTroopFromLoad(int.CreateSaturating(load), unit, AttachedCommander);
            row.UpdateMaxSliderCount(maxTroopsInMarch);
            row.SetTroopCount(Math.Min(room, needed));
            // Subtracts what the row really took, which may be less than asked. With room for
            // 1,000 and rows of 600 and 700 at home, they get 600 and 400.
            room -= row.CurrentTroopCount;
            load -= (long)(Bonuses.GetRealTroopLoad((int)unit, AttachedCommander) * row.CurrentTroopCount);
        }
        busyChangingCount = false;
        RefreshLabels();
    }

    /// <summary>An excess comes from the other rows in equal shares, then from the top, and last from the changed row.</summary>
    private void OnUserChangedTroopCount(TroopTypeWithSliderComponent changed)
    {
        if (busyChangingCount)
            return;
        busyChangingCount = true;
        var others = visibleTroopList.FindAll(row => row != changed && row.CurrentTroopCount > 0);
        // With a limit of 1,000 and rows of 500, 300 and 200, raising the last to 500 gives an
        // excess of 300, so the other two lose 150 each. The lower bound of 1 prevents a division
        // by zero when no other row has troops.
        var share = Excess() / Math.Max(1, others.Count);
        foreach (var row in others)
            row.SetTroopCount(row.CurrentTroopCount - share);
        // Takes what the shares left over, such as the 1 that remains of an excess of 5 split
        // between two rows. Excess is computed anew for each row, so the reductions end once the
        // sum fits, and the changed row comes last.
        foreach (var row in others.Append(changed))
            row.SetTroopCount(row.CurrentTroopCount - Excess());
        busyChangingCount = false;
        RefreshLabels();

        long Excess() => Math.Max(0, selectedMarchSize - maxTroopsInMarch);
    }

    private void RefreshLabels()
    {
        var selection = Selection;
        // Multiplied as long, since power times count could exceed 32 bits.
        var power = selection.Sum(entry => (long)entry.Troop.Power * entry.Count);
        // A joining march shows its load undivided; others show it in units of the target.
        var perUnit = marchType == March.Type.RallyJoin ? 1 : _target.LoadPerUnit;
        // If the march type costs stamina, that cost replaces the load, both in the label and in
        // the IsOfUse check below.
        var (loadTerm, load) = marchType.StaminaCost(IsRallyFort) is { } stamina
            ? ("StaminaCost", stamina)
            : (
                "TroopLoadKey",
                (long)Bonuses.GetRealTroopLoad(SelectionRules.RawLoad(selection), AttachedCommander) / perUnit
            );

        selectedUnitsCount.Text = string.Format(
            unitsCountFormat,
            Localization.Get("UnitsKey"),
            Utils.FormatNumber(selectedMarchSize),
            Utils.FormatNumber(maxTroopsInMarch)
        );
        selectedTroopPower.Text = string.Format(
            troopsPowerFormat,
            Localization.Get("TroopPowerKey"),
            Utils.FormatNumber(power)
        );
        selectedTroopLoad.Text = string.Format(unitsLoadFormat, Localization.Get(loadTerm), Utils.FormatNumber(load));
        _loadIcon.SpriteName = loadTerm == "StaminaCost" ? "icon_stamina" : "icon_bag";
        marchTime.Text = Utils.FormatTimeHours(TravelTime);
        // Uses the same condition as OnClearButtonPressed, so the text agrees with the action.
        clearMaxButtonLabel.Term = selectedMarchSize > 0 ? "ClearButton" : "MaxButton";
        SelectionRules.WarnOfFullHospital(_hospitalWarning, marchType);
        marchButton.Interactable =
            AttachedCommander != null && SelectionRules.IsOfUse(marchType, selectedMarchSize, load);

        // The march type decides whether the rating shows, while its content is renewed only for a
        // monster target.
        _rating.SetActive(marchType == March.Type.AttackMonster);
        if (_target.Record is MonsterCacheResource monster)
            _rating.Show(selection.Select(entry => (entry.Troop.Tier, entry.Troop.Type, (long)entry.Count)), monster);
        _yard.Show(selection, _yard.Node.Parent!.Widget.Height);
    }
}
