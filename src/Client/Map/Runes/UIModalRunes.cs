/*
 * Shows a rune's bonus, place and remaining time, and offers to march on it, share it or bookmark
 * it. OnShow takes the tapped target, fills the view and starts two repeats: UpdateView fetches
 * the latest record and closes the popup once the rune is gone, and UpdateProgressbars runs the
 * countdown. OnHide stops both.
 */
namespace tovo.UI;

/// <summary>The popup of a rune, which players know as a chest that holds a boost.</summary>
[NamedScreen(Constants.MODAL_MAP_RUNES)]
public sealed partial class UIModalRunes : SimpleTweenScreen
{
    private Label _coordsLabel = null!;
    private Label _titleLabel = null!;
    private Label _bonusNameLabel = null!;
    private Label _bonusAmountLabel = null!;
    private Image _resourceImage = null!;
    private ProgressBar _progressBarHolder = null!;
    private Button _bookmarkButton = null!;

    private MarchTarget _target;

    /// <summary>
    /// Null as soon as the target's record is missing or is no rune, so it has to be checked at
    /// each use.
    /// </summary>
    private RuneCacheResource? _mapCache => _target.Record as RuneCacheResource;

    public void OnOccupyButton() => MilitaryManager.OrderMarch(_target);

    public void OnShareButton() => CastleActions.Share(_mapCache);

    public void OnBookmarkButton() => Bookmarking.Offer(_mapCache);

    public void OnInfoButton()
    {
        if (_mapCache != null)
            screenManager.Show<UIModalTextDisplay>().SetText(Localization.Get("WorldMapChestTooltipDescription"));
    }

    public void UpdateView()
    {
        // Must come first: the lines below read the record through the target, and an old target
        // would still show a rune that has been taken.
        _target = _target.Latest;
        _bookmarkButton.SetActive(!Bookmarking.IsSaved(_mapCache));
        if (_mapCache is not { } rune)
        {
            // Somebody has taken it.
            Close();
            return;
        }
        _titleLabel.Text = $"{rune.GetResourceName_Localized()} - {Utils.FormatLevel(rune.Level)}";
        _bonusNameLabel.Text = Bonuses.GetBonusLocalizedName((int)rune.Bonus);
        _bonusAmountLabel.Text = Utils.WithPercent($"{rune.BonusValue}");
        _coordsLabel.Text = KingdomsHandler.GetDisplayCoordinatesWithKingdomString(rune.GridPosition);
    }

    public void UpdateProgressbars()
    {
        if (_mapCache is not { } rune)
            return;
        // Whole seconds, cut off and not rounded: 59.9 shows as 59. A rune just past its expiry
        // shows 0 and not a negative time.
        var seconds = Math.Max(0, (int)(rune.RuneExpireAt - Game.Instance.CurrentUtcTime).TotalSeconds);
        // The bar stays full; only its text counts down.
        _progressBarHolder.Value = 1;
        _progressBarHolder.Text = Localization.Fact("TimeLeft", Utils.FormatTime(seconds));
    }

    protected override void OnShow()
    {
        MetricsManagerHandler.Log_ActionKingdomView("Rune Tile", "Open Runes Popup");
        // Without a tapped target the previous one stays.
        _target = MarchTarget.Tapped ?? _target;
        _resourceImage.SpriteName = _mapCache == null ? null : "Icon_Rune";
        UpdateView();
        // The view has just been filled, so its repeat starts at 1, while the countdown has had no
        // first call and starts at 0.
        Repeat(UpdateView, 1, 1);
        Repeat(UpdateProgressbars, 0, 0.1);
    }

    protected override void OnHide() => CancelInvoke();
}
