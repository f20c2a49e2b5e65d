/*
 * Shows one rally in a window: its texts, portraits, countdown and a numbered list of slots.
 * OpenRallyDetails stores the rally and shows the node, and OnEnabled then looks the rally up
 * again by its ID, draws it and builds the slots. After that, OnUpdateRally refreshes the texts,
 * OnUpdateRallyMember moves members in and out of slots, and a timer runs the countdown. The slots
 * are shared by _slots, in display order, and _filledSlots, by member ID. When the lookup finds
 * nothing, _rally becomes null and ShowEnded takes over.
 */
using static tovo.Marches.UIRallySlot;

namespace tovo.Marches;

/// <summary>
/// One rally, with its members and its free places. It follows the rally's changes while it shows, and then none of its
/// slots moves: whoever joins sits down below the place that is offered to the player.
/// </summary>
public sealed partial class UIRally : View
{
    /// <summary>
    /// The list is topped up to this many rows. Members are added first and without a limit, so a
    /// larger rally would still show them all.
    /// </summary>
    private const int SlotCount = 50;
    private static readonly Color Yellow = Color.Hex(0xFFEB04);

    /// <summary>Darkens the yellow bar under the yellow text.</summary>
    private static readonly Color Shade = Color.Hex(0x70604A);

    /// <summary>
    /// Maps a member's ID to his slot. A vacated slot leaves this map but stays in _slots.
    /// </summary>
    private readonly Dictionary<uint, UIRallySlot> _filledSlots = [];
    /// <summary>
    /// Kept from top to bottom, so a slot's index plus 1 is its number, and First finds the highest
    /// place on the screen.
    /// </summary>
    private readonly List<UIRallySlot> _slots = [];

    /// <summary>Null before the first rally, and once the one shown has ended.</summary>
    private Rally? _rally;
    /// <summary>
    /// Copied from the rally on opening, so GoToUser still has a place to go to after _rally has
    /// become null.
    /// </summary>
    private Vector2 _target;

    /// <summary>Asking does not build the window.</summary>
    public static bool IsShowing(Rally rally) =>
        GameManager.Instance.uiLayers.Windows.Existing<UIRally>() is { } window
        && UIWindow.current == window.Node
        && window._rally?.ID == rally.ID;

    private static uint MyId => (uint)Game.Instance.User.Id;

    /// <summary>The place that is offered to the player.</summary>
    private UIRallySlot? FreeSlot => First(RallySlotState.Free);

    public void OpenRallyDetails(Rally rally)
    {
        (_rally, _target) = (rally, rally.Target?.Coordinates ?? default);
        // The rally has to be stored before this, because OnEnabled draws whatever _rally refers
        // to.
        UIWindow.Show(Node);
    }

    /// <summary>
    /// The selected rally only decides which dictionary is searched; what opens is the entry found
    /// there. If the ID is no longer listed, no window opens.
    /// </summary>
    public void OpenRallyDetailsByID(uint rallyID, Rally selectedRally)
    {
        if (
            (selectedRally.IsOffensive ? Game.Instance.Rallies : Game.Instance.DefensiveRallies).TryGetValue(
                rallyID,
                out var rally
            )
        )
            OpenRallyDetails(rally);
    }

    public void GoToUser() => GameManager.Instance.GoToMapGridPosition(_target);

    public void CancelRallyMarch() =>
        UIGeneralModalWithConfirmation.AskTerms(
            "Notice",
            "CancelRallyMessage",
            () =>
            {
                // Blocked until the answer arrives, so a second tap cannot send the request twice.
                // Both outcomes unblock it, but the window closes only on success.
                _cancelButton.Interactable = false;
                OwnMarches.CancelOwnRally(hasSucceeded =>
                {
                    _cancelButton.Interactable = true;
                    if (hasSucceeded)
                        UIWindow.CheckAndHideWindow(Node);
                });
            }
        );

    protected override void OnEnabled()
    {
        WhileEnabled(GameManager.UpdateRally.Subscribe(OnUpdateRally));
        WhileEnabled(GameManager.UpdateRallyMember.Subscribe(OnUpdateRallyMember));

        // It is also shown again on the way back from choosing troops, by when the rally has changed.
        if (LookUpAgain() is not { } rally)
        {
            // Returning here also means that no countdown timer is started for a rally that is
            // gone.
            ShowEnded();
            return;
        }

        // From here to the fill colour, this undoes what ShowEnded may have left on the same
        // widgets: a hidden button, locked scrolling and a yellow bar.
        _cancelButton.SetActive(rally.IsOwn);
        (_scrollView.Enabled, _countdown.Label.Color, _countdown.Fill.SpriteName) = (
            true,
            Color.White,
            "progress_bar_green"
        );
        _countdown.Fill.Color = Color.White;
        _scrollView.ScrollToStart();
        Repeat(UpdateRallyTimer, 0, 1);
        DisplayRallyDetails(rally);
        GetRallySlots(rally);
    }

    protected override void OnDisabled() => CancelInvoke();

    /// <summary>Whoever called it, or against the other side whom it threatens.</summary>
    private static bool IsPrincipal(Rally rally) => MyId == (rally.IsOffensive ? rally.ID : rally.Target?.ID);

    /// <summary>No march leads to another kingdom.</summary>
    private static bool IsInReach(Rally rally) =>
        (rally.IsOffensive ? (RallyParty?)rally.Owner : rally.Target) is { } host
        && TappedTile.IsInMyKingdom(host.Coordinates);

    /// <summary>
    /// At the exact start time the rally no longer counts as preparing.
    /// </summary>
    private static bool IsPreparing(Rally rally) => Game.Instance.CurrentUtcTime < rally.StartTime;

    /// <summary>
    /// Replaces _rally with the current object of the same ID. Once the result is null the ID is
    /// lost, so later lookups stay null until OpenRallyDetails sets a new rally.
    /// </summary>
    private Rally? LookUpAgain() => _rally = _rally == null ? null : Game.Instance.FindRally(_rally.ID);

    private static string Line(string term, string value) =>
        Localization.Pair($"[b]{Localization.Get(term)}[/b]", value);

    private void DisplayRallyDetails(Rally rally)
    {
        _targetLabel.Text = Line("RallyTargetLabel", $"[38FFCE]{RallyLooks.TargetName(rally.Target)}[-]");
        _troopsLabel.Text = Line(rally.IsOffensive ? "Troops" : "TroopsReinforced", RallyLooks.Fullness(rally));
        _ownerLabel.Text = Line("RallyOwnerLabel", Markup.Escape(RallyLooks.Tagged(rally.Owner)));
        (_ownerPortrait.SpriteName, _targetPortrait.SpriteName) = (
            RallyLooks.Portrait(rally.Owner),
            RallyLooks.Portrait(rally.Target)
        );
    }

    /// <summary>
    /// Rebuilds the whole list. With 3 members a preparing rally gets 3 joined and 47 empty rows;
    /// one that has started gets just the 3.
    /// </summary>
    private void GetRallySlots(Rally rally)
    {
        _scrollView.Content.DestroyChildren();
        // Both collections must be emptied together with the content, or they would keep slots
        // whose nodes are destroyed.
        _filledSlots.Clear();
        _slots.Clear();
        foreach (var member in rally.Members.Values)
            _filledSlots[member.ID] = AddSlot(member, rally);
        while (IsPreparing(rally) && _slots.Count < SlotCount)
            AddSlot(null, rally);
        CheckActionButtonState(rally);
    }

    private UIRallySlot AddSlot(RallyMember? member, Rally rally)
    {
        // Taken before the slot is added, so the first one gets number 1.
        var number = _slots.Count + 1;
        var slot = new Node($"{number}").Add(new UIRallySlot(number)).In(_scrollView.Content);
        slot.Set(member, rally);
        _slots.Add(slot);
        return slot;
    }

    private UIRallySlot? First(RallySlotState state) => _slots.Find(slot => slot.State == state);

    private void CheckActionButtonState(Rally rally)
    {
        var mayJoin = IsPreparing(rally) && !IsPrincipal(rally) && !rally.HasPlayerAsMember && IsInReach(rally);
        // A place is offered only if none is yet, which keeps the free slots at one. An existing
        // free slot stays where it is; CheckForMaxCapacity decides whether its button works.
        if (FreeSlot == null && mayJoin)
            First(RallySlotState.Empty)?.SetActiveState(RallySlotState.Free);
        CheckForMaxCapacity(rally);
    }

    private void CheckForMaxCapacity(Rally rally)
    {
        // Reaching the capacity exactly counts as full. For the principal the rally never counts
        // as full, so his label stays white.
        var isFull = !IsPrincipal(rally) && rally.TroopsRallied >= rally.TroopCapacity;
        // A full rally blocks the button in both kinds. With room left, an offensive rally can be
        // joined until its start time, a defensive one also afterwards.
        FreeSlot?.CanJoin = !isFull && (IsPreparing(rally) || !rally.IsOffensive);
        _troopsLabel.Color = isFull ? Yellow : Color.White;
    }

    private void UpdateRallyTimer()
    {
        // When ShowCountdown returns false, the button is judged again, so that of an offensive
        // rally goes dead at the start without any update event.
        if (_rally != null && !RallyLooks.ShowCountdown(_rally, _countdown))
            CheckForMaxCapacity(_rally);
    }

    /// <summary>
    /// Leaves the slots alone, since membership arrives through OnUpdateRallyMember.
    /// </summary>
    private void OnUpdateRally()
    {
        if (LookUpAgain() is { } rally)
        {
            DisplayRallyDetails(rally);
            CheckForMaxCapacity(rally);
        }
        else
            ShowEnded();
    }

    private void OnUpdateRallyMember(uint id)
    {
        if (LookUpAgain() is not { } rally || !rally.Members.TryGetValue(id, out var member))
            return;
        // A member who leaves is still listed, marked as removed, when the event comes; this
        // handler takes him out of the rally and empties his slot. Anyone else keeps his slot or
        // is given one by SlotFor, and if there is none he gets no row.
        if (member.IsRemoved)
        {
            rally.Members.Remove(id);
            if (_filledSlots.Remove(id, out var left))
                left.Vacate();
        }
        else if ((_filledSlots.GetValueOrDefault(id) ?? SlotFor(id)) is { } slot)
            (_filledSlots[id] = slot).Set(member, rally);
        // The free slot may just have been taken, or an empty one gained, so the offer is worked
        // out again.
        CheckActionButtonState(rally);
    }

    /// <summary>
    /// With slots 1 to 3 joined, 4 free and 5 empty, the player sits down in 4 and anybody else in
    /// 5. Others get the free slot only when no empty one is left.
    /// </summary>
    private UIRallySlot? SlotFor(uint id) => (id == MyId ? FreeSlot : null) ?? First(RallySlotState.Empty) ?? FreeSlot;

    private void ShowEnded()
    {
        // Stopped first, so that the timer does not write over the closing text.
        CancelInvoke();
        _cancelButton.SetActive(false);
        _troopsLabel.Text = "";
        (_countdown.Text, _countdown.Label.Color) = (Localization.Get("RallyCancelledOrFinished"), Yellow);
        (_countdown.Value, _countdown.Fill.SpriteName) = (1, "progress_bar_yellow_bg");
        _countdown.Fill.Color = Shade;
        _scrollView.ScrollToStart();
        _scrollView.Enabled = false;
        // Leaving the joined state also ends each slot's own march timer.
        foreach (var slot in _slots)
            slot.SetActiveState(RallySlotState.Empty);
    }
}
