/*
 * Builds one row of the build menu as a single button, with the framed picture on the left and the
 * name, owned count, description, price and unlock level on the right. The fields set here are
 * filled by Set and ShowAllowance, which also decide which of the optional parts show.
 */
namespace tovo.Construction;

public sealed partial class BuildMenuItem
{
    protected override Node Build()
    {
        // The price starts hidden because only decorations fill it in. The click handler given
        // here is chosen again by Set, according to the group.
        _button = Theme
            .CardRow(
                BuildingPicture
                    .Framed(out _image, 220)
                    .With(
                        _shinyFX = Theme.Icon("fx_sparkle", 80).Tint(Palette.BrightGold).Anchor(Align.TopRight, 20, 20)
                    ),
                Ui.Column(
                        6,
                        Ui.Row(
                            Theme.SmallGap,
                            _name = Theme.Heading().OneLine().Grow(),
                            _limitHolder = Theme.Pill(_limit = Theme.Strong().FontSize(30))
                        ),
                        _description = Theme.Caption(),
                        _price = Ui.Row(Theme.Gap).Hidden(),
                        _unlockHolder = Theme.IconAmount(
                            Theme.Icon("icon_lock", 40),
                            _unlock = Theme.Strong().FontSize(28)
                        )
                    )
                    .Grow()
            )
            .OnClick(OpenBuildingDetails)
            .Require<Button>();
        // Fades the row in, and Set triggers it each time the row is listed.
        _animator = Node.Add<Animator>().Add(new Clip("show", 0.2f, time => _button.Opacity(time)), "show");
        return _button;
    }
}
