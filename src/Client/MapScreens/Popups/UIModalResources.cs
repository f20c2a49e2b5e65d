/*
 * Shows a resource field and follows it while the popup is open. OnEnabled takes the tapped
 * target, draws it once and starts two repeating calls: UpdateView, which builds a new FieldState
 * from the latest record and refreshes the whole popup, and the more frequent UpdateProgressbars,
 * which touches only the bar. What is visible and what the buttons do comes from _state, so it is
 * replaced before anything is drawn. OnDisabled ends the repeats and the fading.
 */
using static MapCacheResource;

namespace tovo.MapScreens;

/// <summary>A resource field, free or being gathered.</summary>
[NamedScreen(Constants.MODAL_MAP_RESOURCES)]
public sealed partial class UIModalResources : SimpleTweenScreen
{
    /// <summary>
    /// The time from one change of the bar's texts to the next. The amount fades out from 0 to 0.3
    /// and back in from 3 to 3.3; the interval appended after that makes a round of 6.3.
    /// </summary>
    private const float _sequenceTime = 3;
    private const float FadeTime = 0.3f;
    /// <summary>
    /// Turns the troops' load into an amount of gold: a load of 25000 is shown as 25.
    /// </summary>
    private const int LoadPerGold = 1000;

    private static readonly Color ownerEnemyColor = Palette.Danger;
    private static readonly Color ownerSelfColor = Palette.Ink;
    private static readonly Color ownerAllyColor = Palette.Good;
    private static readonly Color ownerNoneColor = Palette.Good;

    private MarchTarget _target;
    private FieldState _state;
    private Tween? _sequence;

    /// <summary>
    /// The range relies on the order of the enum's members, so a type placed between STONE and
    /// SILVER would get a sprite name too. STONE gives "stone_l", and a type without a case gives
    /// an empty name.
    /// </summary>
    public static string GetSpriteName(ResourceType type) =>
        type switch
        {
            >= ResourceType.STONE and <= ResourceType.SILVER => $"{type}_l".ToLowerInvariant(),
            ResourceType.GOLD_KVK => "gold_l",
            _ => "",
        };

    public void UpdateView()
    {
        // Has to be read before _state is replaced. A field that was being gathered and is now
        // gone closes the popup, while one that was missing from the start does not.
        var wasGathered = _state.Gathering != null;
        _target = _target.Latest;
        _state = new FieldState(_target.Record);
        if (_state.Field is { } field)
            Describe(field);
        SetupVisuals();
        // The server may have cleared an exhausted field before the count here reached its end.
        if (_state.HasRunOut || (wasGathered && _state.Field == null))
            Close();
    }

    public void UpdateProgressbars()
    {
        var progress = _state.Progress;
        // Without progress the bar is hidden and its texts stay as they were, unseen.
        _progressBarHolder.SetActive(progress != null);
        if (progress is not { } own)
            return;
        _progressBarLabel.Text = own.AmountText;
        _progressBarTimer.Text = Localization.Fact("TimeLeft", Utils.FormatTime(own.SecondsLeft));
        _progressBarHolder.Value = own.Fraction;
        _progressBarHolder.Fill.SpriteName = _state.IsGoldGatherKVK ? "bar_gold" : "bar_green";
    }

    public void OnAttackButton() => OnOccupyButton();

    public void OnScoutButton() => MilitaryManager.StartScout(_target);

    public void OnInfoButton()
    {
        // Without a field there is nothing to explain, so the popup stays open.
        if (_state.Field is not { } field)
            return;
        var general = Localization.Get("WorldMapResourceTooltipGeneralDescription");
        screenManager.Show<UIModalTextDisplay>().SetText($"{DescriptionOf(field.MapResourceType)}\n\n{general}");
        Close();
    }

    protected override void OnEnabled()
    {
        MetricsManagerHandler.Log_ActionKingdomView("Resource Tile", "Open Resource Popup");
        (_target, _state) = (MarchTarget.Tapped ?? _target, default);
        UpdateView();
        Repeat(UpdateView, 1, 1);
        Repeat(UpdateProgressbars, 0.1, 0.1);
        AlternateBarTexts();
    }

    protected override void OnDisabled()
    {
        // CancelInvoke is for the two repeats. The sequence loops without end, so it has to be
        // killed separately.
        CancelInvoke();
        _sequence?.Kill();
    }

    private static string DescriptionOf(ResourceType type) =>
        type switch
        {
            ResourceType.STONE => Localization.Get("WorldMapStoneResourceTooltipDescription"),
            ResourceType.WOOD => Localization.Get("WorldMapWoodResourceTooltipDescription"),
            ResourceType.IRON => Localization.Get("WorldMapIronResourceTooltipDescription"),
            ResourceType.FOOD => Localization.Get("WorldMapFoodResourceTooltipDescription"),
            ResourceType.SILVER => Localization.Get("WorldMapSilverResourceTooltipDescription"),
            ResourceType.GOLD_KVK => Localization.Get("WorldMapGoldResourceTooltipDescription"),
            _ => "",
        };

    private void Describe(MapCacheResource field)
    {
        var load = FieldState.GetTotalTroopsLoadCapacity();
        _titleLabel.Text = _state.Title;
        _qtyLabel.Text = Utils.FormatNumber(Math.Max(0, _state.AmountLeft));
        _ownerLabel.Text = _state.Owner;
        _availableLabel.Text = Utils.FormatNumber(_state.IsGoldGatherKVK ? load / LoadPerGold : load);
        _coordsLabel.Text = KingdomsHandler.GetDisplayCoordinatesWithKingdomString(field.GridPosition);
        SetImages(field.MapResourceType);
    }

    private void SetImages(ResourceType type) =>
        (_resourceImage.SpriteName, _fieldImage.SpriteName) = (GetSpriteName(type), WorldTile.ResourceSprite(type));

    private void SetupVisuals()
    {
        _availableHolder.SetActive(_state.IsGatheringPoint);
        _tipLabel.Term = _state.TipTerm;
        _ownerLabel.Color = _state.OwnerColor(ownerNoneColor, ownerEnemyColor, ownerSelfColor, ownerAllyColor);
        // A field that is already saved isn't offered for bookmarking again.
        _bookmarkButton.SetActive(!Bookmarking.IsSaved(_state.Field));
        _occupyButton.SetActive(_state.CanBeOccupied);
        _tipHolder.SetActive(_state.CanBeOccupied);
        _attackButton.SetActive(_state.CanBeAttacked);
        _scoutButton.SetActive(_state.CanBeAttacked);
        _sparedHolder.SetActive(_state.IsSpared);
        _attackAlertHolder.SetActive(_state.IsAttackable);
        _recallButton.SetActive(_state.IsOccupiedByMe);
        // Has to come after the buttons above are switched, as it asks which of them are active.
        _buttonsHolder.SetActive(_buttonsHolder.Children.Any(button => button.Active));
        UpdateProgressbars();
    }

    private void AlternateBarTexts()
    {
        // The timer starts out transparent and the amount opaque, so each round begins by swapping
        // the amount for the time left.
        _sequence = Tween
            .Sequence()
            .Insert(0, _progressBarLabel.Opacity(1).Fade(0, FadeTime))
            .Insert(0, _progressBarTimer.Opacity(0).Fade(1, FadeTime))
            .Insert(_sequenceTime, _progressBarLabel.Fade(1, FadeTime))
            .Insert(_sequenceTime, _progressBarTimer.Fade(0, FadeTime))
            .AppendInterval(_sequenceTime)
            .SetLoops(-1);
    }

    private void OnOccupyButton() => AndClose(_state.ChooseTroops);

    private void OnRecallButton() => AndClose(_state.Recall);

    private void OnShareButton() => AndClose(() => CastleActions.Share(_state.Field));

    private void OnBookmarkButton() => AndClose(() => Bookmarking.Offer(_state.Field));

    /// <summary>
    /// Runs the action while the popup is still open, so it works on the state that was on show. If
    /// the action throws, the popup stays open.
    /// </summary>
    private void AndClose(Action action)
    {
        action();
        Close();
    }
}
