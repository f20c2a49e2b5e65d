/*
 * Builds the build menu's sheet and slides it in and out. The show and hide clips both drive Slide
 * with a share from 0 to 1, which moves the sheet and dims the city behind it. The share is kept
 * in _shown so that Dim can work out the opacity again when the screen is resized.
 */
namespace tovo.Construction;

public sealed partial class BuildMenu
{
    private const float SheetHeight = 1440;

    private Node _dim = null!;
    private float _shown;

    protected override void OnEnabled() => WhileEnabled(Screen.Resized.Subscribe(Dim));

    protected override Node Build()
    {
        var tabs = new ToggleGroup();
        // The scrim ignores input so that a tap reaches the stack around it, which closes the menu
        // only while the close button can be used.
        var backdrop = Ui.Stack(_dim = Theme.Scrim().IgnoresInput()).OnTap(CloseUnlessLocked);
        var sheet = Ui.Stack(
                Theme.Page(
                    Theme
                        .Header(Theme.Title("Build"), onClose: null)
                        .With(_closeButton = Theme.CloseButton(Close).Anchor(Align.TopRight, -18, -10)),
                    Theme.TabBar(
                        _economyToggle = Tab("BuildGroupEconomy", BuildingGroup.ECONOMY),
                        _militaryToggle = Tab("BuildGroupMilitary", BuildingGroup.MILITARY),
                        _decorationToggle = Tab("BuildGroupDecoration", BuildingGroup.DECORATION)
                    ),
                    _ensureVisible = (_scrollRect = Theme.List()).Node.Add<ScrollRectEnsureVisible>()
                )
            )
            .Size(Zund.Engine.Screen.PageWidth, SheetHeight)
            .Align(Align.BottomLeft);

        // Hiding runs the same movement backwards, from 1 to 0, but without the easing.
        _animator = Node.Add<Animator>()
            .Add(new Clip("show", SlideSeconds, time => Slide(Ease.OutCubic.At(time))), "show")
            .Add(new Clip("hide", SlideSeconds, time => Slide(1 - time)), "hide");
        return Ui.Stack(backdrop, sheet).SortAt(SortingOrder.Hud + 1);

        Toggle Tab(string term, BuildingGroup group) => Theme.Tab(term, tabs, () => OnToggleChange(group));

        // At 0 the sheet is offset by -1440, its full height, and lies below the edge. At 0.5 it
        // is offset by -720, and at 1 it is in place with the scrim at 0.6.
        void Slide(float shown)
        {
            _shown = shown;
            Dim();
            sheet.Offset(0, (shown - 1) * SheetHeight);
        }
    }

    /// <summary>In a wide window the city stays in view beside the sheet.</summary>
    private void Dim() => _dim.Opacity(Screen.IsWide ? 0 : _shown * 0.6f);
}
