/*
 * Shows the tapped wonder and offers the actions that the player may take there. OnShow takes the
 * target, looks up its definition and fills the fixed parts, then hands the changing parts to
 * ShowState and the countdown to UpdateTimer. The popup is bound to the status it was opened with:
 * once that changes or runs out, it closes instead of turning into another view. The button
 * handlers pass the same target on to the military and castle code.
 */
using static WonderCacheResource;

namespace tovo.UI;

/// <summary>The popup of a wonder: who holds it, until when, and what it gives.</summary>
[NamedScreen(Constants.MODAL_MAP_WONDER)]
public sealed partial class UIModalWonderDetails : SimpleTweenScreen
{
    private MarchTarget _target;
    private WonderDefinition? _wonderDefinition;
    /// <summary>
    /// The status at opening. ShowState and UpdateTimer compare the record with it.
    /// </summary>
    private WonderStatus _shownStatus;

    /// <summary>
    /// Worked out at each read, and null when the target's record is not a wonder, so callers test
    /// it every time.
    /// </summary>
    private WonderCacheResource? _wonderCacheResource => _target.Record as WonderCacheResource;

    public void ShowInfo() =>
        screenManager.Show<UIModalTextDisplay>().SetText(_wonderDefinition?.GetLocalizedInfo() ?? "");

    /// <summary>
    /// MayBeRallied itself tells the player about a protected wonder, so a refusal needs no message
    /// here. A missing record counts as a refusal.
    /// </summary>
    public void OnRallyButton()
    {
        if (_wonderCacheResource?.MayBeRallied() == true)
            MilitaryManager.ShowRallyWindow(_target);
    }

    public void OnAttackButton() => MilitaryManager.OrderMarch(_target);

    public void OnScoutButton() => MilitaryManager.StartScout(_target);

    public void OnReinforceButton() => CloseAnd(() => CastleActions.Reinforce(_target));

    public void OnShareButton() => CloseAnd(() => CastleActions.Share(_wonderCacheResource));

    /// <summary>
    /// The player's own wonder is offered as a friend's mark even when it lies in another kingdom.
    /// </summary>
    public void OnBookmarkButton() =>
        CloseAnd(() =>
            Bookmarking.OfferByKingdom(_wonderCacheResource, _wonderCacheResource?.KingId == Game.Instance.User.Id)
        );

    protected override void OnShow()
    {
        // Without a newly tapped tile the earlier target stays, so the popup can be shown again.
        _target = MarchTarget.Tapped ?? _target;
        _coordinatesLabel.Text = KingdomsHandler.GetDisplayCoordinatesWithKingdomString(_target.Position);
        if (_wonderCacheResource is not { } wonder)
            return;
        _wonderDefinition = Game.Instance.GetWonderDefinition(wonder.WonderType);
        if (_wonderDefinition == null)
            return;
        (_avatar.SpriteName, _nameLabel.Text) = (
            _wonderDefinition.GetSpriteName(),
            _wonderDefinition.GetLocalizedName()
        );
        // Must be set before KeepUpToDate and Repeat, since both callbacks compare against it.
        _shownStatus = wonder.Status;
        KeepUpToDate(ShowState);
        // The popup is reused, so the rows of the previous wonder have to go first.
        _bonusesHolder.DestroyChildren();
        foreach (var (bonus, value) in _wonderDefinition._bonuses)
            Node.With<WonderBonusRowDetails>()
                .In(_bonusesHolder)
                .Set(Bonuses.GetBonusLocalizedName(bonus), $"+{Utils.WithPercent($"{value}")}");
        Repeat(UpdateTimer, 0, 1);
    }

    /// <summary>
    /// Stops the one-second timer that OnShow starts, which would otherwise go on running for a
    /// hidden popup.
    /// </summary>
    protected override void OnHide() => CancelInvoke();

    private void ShowState()
    {
        // After a change of status the old view stays as it is until UpdateTimer closes the popup
        // at its next tick. For example, a wonder opened as PROTECTED that turns CONTESTED is not
        // redrawn with attack buttons enabled.
        if (_wonderCacheResource is not { } wonder || wonder.Status != _shownStatus)
            return;
        ShowStatus(wonder);
        ShowButtons(wonder);
    }

    private void ShowStatus(WonderCacheResource wonder)
    {
        _unoccupiedStatusHolder.SetActive(wonder.KingId < 1);
        _occupiedStatusHolder.SetActive(wonder.KingId > 0);
        // A contested wonder without an expiry reads as open, one with an expiry as contested.
        _allianceText.Text = wonder.AllianceAcronym + wonder.AllianceName;
        (_statusImage.SpriteName, _statusBackgroundImage.Color, _statusName.Term) =
            wonder.Status == WonderStatus.PROTECTED
                ? (_protectedSprite, _protectedColor, "WonderStatusProtected")
                : (_contestedSprite, _contestedColor, wonder.HasExpiry ? "WonderStatusContested" : "WonderStatusOpen");
    }

    private void ShowButtons(WonderCacheResource wonder)
    {
        var (isInSameAlliance, isSameKingdom) = (
            wonder.IsHeldByMyAlliance,
            TappedTile.IsInMyKingdom(wonder.GridPosition)
        );
        foreach (var button in (Button[])[_scoutButton, _rallyButton, _attackButton])
        {
            button.SetActive(!isInSameAlliance);
            // Outsiders still see the three buttons in a foreign kingdom or during protection, but
            // can't press them.
            button.Interactable = isSameKingdom && wonder.Status == WonderStatus.CONTESTED;
        }
        _reinforceButton.SetActive(isInSameAlliance);
        _reinforceButton.Interactable = isSameKingdom;
        _garrisonButton.SetActive(isInSameAlliance);
        _titlesButton.SetActive(wonder.IsThrone);
    }

    private void UpdateTimer()
    {
        if (_wonderCacheResource is not { } wonder)
            return;
        // The end of its protection, or of the fight for it, leaves nothing here that is still true.
        if (wonder.HasExpired || wonder.Status != _shownStatus)
            Close();
        else
            _timerText.Text = wonder.TimeLeftText ?? Localization.Get("MiniWonderConsteded");
    }

    private void CloseAnd(Action action)
    {
        Close();
        action();
    }
}
