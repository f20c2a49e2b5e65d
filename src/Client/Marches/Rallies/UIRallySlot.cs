/*
 * Keeps one numbered slot of a rally in step with its member. Set stores the member and the rally,
 * switches the state and then fills the widgets which that state has built. While a member is
 * marching, a timer of one second moves his progress bar. A free slot's button leads through
 * ShowSendRallyTroops to joining or reinforcing.
 */
namespace tovo.Marches;

/// <summary>A numbered place in a rally: a member, whose troops a tap unfolds, or room for one.</summary>
public sealed partial class UIRallySlot(int number) : View
{
    public enum RallySlotState
    {
        /// <summary>
        /// The value before the first Set. It differs from the other states, so the first
        /// SetActiveState does not return early and builds a row.
        /// </summary>
        None,
        Joined,
        Free,
        Empty,
    }

    /// <summary>
    /// Null until Set, which must therefore run before the slot can become free or its button be
    /// pressed.
    /// </summary>
    private Rally _rally = null!;
    private RallyMember? _member;

    public RallySlotState State { get; private set; }

    /// <summary>Matters only while it is the free one.</summary>
    public bool CanJoin
    {
        // Does nothing in the other states, where there is no button.
        set => _joinButton?.Interactable = value;
    }

    public void Set(RallyMember? member, Rally rally)
    {
        (_member, _rally) = (member, rally);
        // Has to come first, as the joined state creates the labels written below. If the slot is
        // already joined, its widgets are kept and just refilled.
        SetActiveState(member == null ? RallySlotState.Empty : RallySlotState.Joined);
        if (member == null)
            return;
        _nameLabel.Text = DisplayName.Join(
            (rally.IsOffensive ? (RallyParty?)rally.Owner : rally.Target)?.AllianceAcronym,
            member.Name
        );
        _troopsLabel.Text = OwnMarches.TroopsText(member.GetTotalTroops());
        GetTroops(member);
        // A slot that was already joined still has its old timer, because SetActiveState returned
        // early.
        CancelInvoke();
        Repeat(UpdateMarchState, 1, 1);
        // Called after Repeat, so that it can cancel the timer at once for a member who has
        // arrived.
        UpdateMarchState();
    }

    /// <summary>The member has left. The place stays as high as he was, so that those under it do not move.</summary>
    public void Vacate()
    {
        // Measured before the state changes, which destroys the widgets that give the slot its
        // height.
        this.MinHeight(Node.Widget.Height);
        SetActiveState(RallySlotState.Empty);
    }

    // Most of a rally's fifty slots stay empty, so each holds only the widgets of its state.
    public void SetActiveState(RallySlotState state)
    {
        // Keeps the widgets, and with them the unfolded troops, when a member is merely updated.
        if (state == State)
            return;
        // The timer writes to widgets that are about to be destroyed.
        CancelInvoke();
        (State, _joinButton) = (state, null);
        _holder.DestroyChildren();
        _holder.With(
            state switch
            {
                RallySlotState.Joined => Joined(),
                RallySlotState.Free => Free(_rally.IsOffensive ? "Join" : "Reinforce"),
                _ => Empty(),
            }
        );
    }

    public void ToggleTroopDisplay()
    {
        _troopContainer.SetActive(!_troopContainer.Active);
        _arrow.SpriteName = _troopContainer.Active ? "small_arrow_90" : "small_arrow";
    }

    public void ShowSendRallyTroops()
    {
        // The rally may have changed since the slot was set. The stored one serves if it is no
        // longer found.
        var rally = Game.Instance.FindRally(_rally.ID) ?? _rally;
        if (rally.IsOwn || rally.HasPlayerAsMember)
        {
            UINotification.Instance.ShowTerms("ActionNotCompleted", "RallyJoinOnlyOnce");
            return;
        }

        // Lack of room stops only an offensive rally here; a defensive one goes on to the
        // reinforcement window.
        if (rally is { IsOffensive: true, Room: 0 })
        {
            UINotification.Instance.ShowFailure(
                "MarchSizeBiggerThanCapacityMessage",
                "MarchSizeBiggerThanCapacityTitle"
            );
            return;
        }

        Game.Instance.SelectedRally = rally;
        // Joining an attack asks for consent first. Reinforcing needs a target, and without one
        // nothing opens.
        if (rally.IsOffensive)
            UIGeneralModalWithConfirmation.AskTerms(
                "JoinRallyNoticeTroopsNoRecallTitle",
                "JoinRallyNoticeTroopsNoRecallMessage",
                () => MilitaryManager.ShowRallyJoinWindow(rally),
                replacing: true
            );
        else if (rally.Target is { } target)
            GameManager.Instance.uiModals.reinforceStatusModal.ShowReinforceModal(target.Coordinates);
    }

    protected override void OnDisabled() => CancelInvoke();

    private void GetTroops(RallyMember member)
    {
        // Emptied first, because every update of the member fills it again.
        _troopContainer.DestroyChildren();
        // The troops are nested by tier, then type, so a count of 500 under tier 2 and type 1
        // becomes one tile.
        foreach (var (tier, types) in member.Troops.Members())
        foreach (var (type, count) in types.Members())
            Node.With<UITroopDetailContainer>()
                .In(_troopContainer)
                .Set(
                    TroopTypes.GetNameFromTierAndType(JsonValue.Create(tier).AsInt(), JsonValue.Create(type).AsInt()),
                    count.AsLong()
                );
    }

    private void UpdateMarchState()
    {
        var march = _member?.March;
        // Without a march this is -1, which reads as arrived. Exactly 0 still counts as marching.
        var secondsLeft = march == null ? -1 : (float)(march.FinishAt - Game.Instance.CurrentUtcTime).TotalSeconds;
        _marchingStatus.SetActive(secondsLeft >= 0);
        _ralliedStatus.SetActive(secondsLeft < 0);
        // An arrived member needs no more ticks. Otherwise, with a RealTime of 600 and 150 seconds
        // left, the bar stands at 1 - 150 / 600 = 0.75; the lower bound of 1 prevents a division
        // by zero.
        if (march == null || secondsLeft < 0)
            CancelInvoke();
        else
            (_marchingStatus.Value, _marchingStatus.Text) = (
                1 - secondsLeft / Math.Max(1, march.RealTime),
                OwnMarches.TimeLeftText(secondsLeft)
            );
    }
}
