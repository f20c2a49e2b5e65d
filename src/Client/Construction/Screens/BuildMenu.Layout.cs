namespace tovo.Construction;

public sealed partial class BuildMenu
{
    private const float SheetHeight = 1440;

    protected override Node Build()
    {
        var tabs = new ToggleGroup();
        var backdrop = Theme.Scrim().OnTap(CloseUnlessLocked);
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
            .Height(SheetHeight)
            .FillWidth()
            .Align(Align.Bottom);

        _animator = Node.Add<Animator>()
            .Add(new Clip("show", SlideSeconds, time => Slide(Ease.OutCubic.At(time))), "show")
            .Add(new Clip("hide", SlideSeconds, time => Slide(1 - time)), "hide");
        return Ui.Stack(backdrop, sheet).SortAt(SortingOrder.Hud + 1);

        Toggle Tab(string term, BuildingGroup group) => Theme.Tab(term, tabs, () => OnToggleChange(group));

        void Slide(float shown)
        {
            backdrop.Opacity(shown * 0.6f);
            sheet.Offset(0, (shown - 1) * SheetHeight);
        }
    }
}
