/*
 * Draws a troop tile as a stack of images whose colours tell whether it is locked or selected. Set
 * fills in the troop and applies the lock, and SetCount can later change the number alone.
 * Selection is held in IsSelected, which owners may set at any time; the subscription made on
 * creation redraws the highlight whenever it changes.
 */
namespace tovo.Troops;

/// <summary>A tile with a troop's picture, tier and count.</summary>
public sealed class UITroopTrainingItem : View
{
    private static readonly Color SelectedColor = Color.Hex(0xFA9B2E);

    private Label _amount = null!;
    private Image _image = null!;
    private Image _bgImage = null!;
    private Image _tierImage = null!;
    private Image _frameImage = null!;
    private Image _amountImage = null!;
    private Image _lock = null!;

    public Troop Troop { get; private set; } = null!;

    /// <summary>Takes effect with the next <see cref="Set"/>.</summary>
    public bool IsLocked { get; set; }
    public ReactiveProperty<bool> IsSelected { get; } = new();
    /// <summary>
    /// When true, counts use the shorter kilo format; read at each SetCount, so a change does not
    /// alter the text already shown.
    /// </summary>
    public bool FormatCount { get; set; } = true;

    public void Set(Troop troop, uint count)
    {
        Troop = troop;
        _image.SpriteName = troop.SpriteName;
        _tierImage.SpriteName = troop.TierBadge;
        SetCount(count);
        // Assigned for both states, so that a reused tile loses its grey when the next troop is
        // open.
        _image.Grey = _bgImage.Grey = _tierImage.Grey = _frameImage.Grey = IsLocked;
        _lock.SetActive(IsLocked);
        // Needed because a change of IsLocked raises nothing, yet decides whether a selected tile
        // is lit.
        ShowSelection();
    }

    public void SetCount(uint count) =>
        _amount.Text = FormatCount ? Utils.FormatNumberKilo(count) : Utils.FormatNumber(count);

    /// <summary>
    /// WhileAlive ties the subscription to the life of the view.
    /// </summary>
    protected override void OnCreated() => WhileAlive(IsSelected.Subscribe(_ => ShowSelection()));

    /// <summary>
    /// Order matters in this stack: the selected background lies lowest, hidden by the normal one
    /// above it until ShowSelection turns that off.
    /// </summary>
    protected override Node Build() =>
        Ui.Stack(
            Ui.Image("troop_tile_selected").Stretched().Cover(),
            _bgImage = Ui.Image("troop_tile").Stretched().Cover(),
            Ui.Stack(_image = Ui.Image().Cover()).Margin(12, 14, 12, 50),
            _frameImage = Ui.Image("troop_tile_frame").Cover(),
            _amountImage = Ui.Box(Color.Black, 20)
                .Height(44)
                .With(_amount = Theme.Outlined().FontSize(30).OneLine().Centered())
                .Anchor(Align.Bottom, 0, 14)
                .FillWidth()
                .Margin(20, 0),
            _tierImage = TroopWidgets.TierBadge(),
            _lock = Theme.Icon("icon_lock", 76).Anchor(Align.TopRight, -8, -10)
        );

    /// <summary>
    /// A tile that is both selected and locked shows the selected background, but its frame stays
    /// white and its count box black.
    /// </summary>
    private void ShowSelection()
    {
        var isLit = IsSelected.Value && !IsLocked;
        _frameImage.Color = isLit ? SelectedColor : Color.White;
        _amountImage.Color = isLit ? SelectedColor : Color.Black;
        _bgImage.SetActive(!IsSelected.Value);
    }
}
