/*
 * Shows a resource field on the map and offers to occupy, recall from, attack or scout it.
 * OnEnabled takes the tapped tile as _target, and UpdateView then renews the target and derives
 * _state from it. The texts, buttons and bars are read from _state, so it must be renewed before
 * they are drawn. A second, separate repeat moves the bars between those looks. The popup closes
 * itself once the field has run out.
 */
namespace tovo.MapScreens;

/// <summary>The older twin of <see cref="UIModalResources"/>.</summary>
public sealed partial class KingdomTileGatheringWindow : View
{
    private static readonly Color ownerEnemyColor = Palette.BrightDanger;
    private static readonly Color ownerSelfColor = Palette.Cream;
    private static readonly Color ownerAllyColor = Color.Hex(0x8CC8FF);
    private static readonly Color ownerNoneColor = Palette.BrightGood;

    private MarchTarget _target;
    private FieldState _state;

    public void UpdateView()
    {
        // Without a field the texts keep what they last showed, yet SetupVisuals still runs, so
        // that buttons and bars follow the new state.
        _target = _target.Latest;
        _state = new FieldState(_target.Record);
        if (_state.Field is { } field)
        {
            title.Text = _state.Title;
            // An amount below zero is shown as 0.
            resourceQuantity.Text = Utils.FormatNumber(Math.Max(0, _state.AmountLeft));
            owner.Text = _state.Owner;
            totalLoadAvailable.Text = Utils.FormatNumber(FieldState.GetTotalTroopsLoadCapacity());
            coordinates.Text = KingdomsHandler.GetDisplayCoordinatesWithKingdomString(field.GridPosition);
            _field.SpriteName = WorldTile.ResourceSprite(field.MapResourceType);
        }
        SetupVisuals();
        if (_state.HasRunOut)
            CloseModal();
    }

    public void UpdateProgressbars()
    {
        // Reads the _state left by the last UpdateView. Without progress both bars are hidden and
        // their old values stay. The gold bar needs IsGoldGatherKVK as well.
        var progress = _state.Progress;
        progressBar.SetActive(progress != null);
        goldProgressbarLayout.SetActive(progress != null && _state.IsGoldGatherKVK);
        if (progress is { } own)
            (progressBar.Text, progressBar.Value, golgGatherProgressbar.Value) = (
                own.AmountText,
                own.Fraction,
                own.UnitFraction
            );
    }

    public void CloseModal() => UIModal.Instance.HideAll();

    public void OnOccupyButtonPressed() => _state.ChooseTroops();

    public void RecallGatheringTroops()
    {
        _state.Recall();
        CloseModal();
    }

    public void AttackGatheringTroops()
    {
        MilitaryManager.ShowAttackWindow(_target);
        CloseModal();
    }

    public void StartScout() => MilitaryManager.StartScout(_target);

    public void StartExplore() => MilitaryManager.StartExplore();

    public void OpenBookmarkModal() => Bookmarking.Offer(_state.Field);

    public void CopyCoordinates() => CastleActions.Share(_state.Field);

    protected override void OnEnabled()
    {
        // With no tapped tile the window goes on with the target it had before.
        _target = MarchTarget.Tapped ?? _target;
        // Started first: a look at a field that has run out closes the popup at once, which ends these too.
        Repeat(UpdateView, 0.0001, 1);
        Repeat(UpdateProgressbars, 0.1, 0.1);
        UpdateView();
        MetricsManagerHandler.Log_ActionKingdomView("Resource Tile", "Open Resource Popup");
    }

    /// <summary>
    /// Ends both repeats, or they would go on working on a closed popup.
    /// </summary>
    protected override void OnDisabled() => CancelInvoke();

    private void SetupVisuals()
    {
        _totalLoadRow.SetActive(_state.IsGatheringPoint);
        tipLabel.Term = _state.TipTerm;
        owner.Color = _state.OwnerColor(ownerNoneColor, ownerEnemyColor, ownerSelfColor, ownerAllyColor);
        bookmarkButton.SetActive(!Bookmarking.IsSaved(_state.Field));
        occupyButton.SetActive(_state.CanBeOccupied);
        attackGatheringTroopsButton.SetActive(_state.CanBeAttacked);
        scoutGatheringTroopsButton.SetActive(_state.CanBeAttacked);
        attackAlert.SetActive(_state.IsAttackable);
        recallGatheringTroopsButton.SetActive(_state.IsOccupiedByMe);
        // Called here too, so that the bars change together with the buttons rather than at their
        // own next turn.
        UpdateProgressbars();
    }
}
