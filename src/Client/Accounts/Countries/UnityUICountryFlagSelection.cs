/*
 * Draws one flag tile that can be pressed, with a background colour and a check mark that
 * SetSelected switches together; the press reads Tapped at that moment, so the owner may replace
 * the handler whenever the tile is reused.
 */
namespace tovo.Accounts;

public sealed class UnityUICountryFlagSelection : FlagTile
{
    private static readonly Color Usual = "#F5E8B8".ToColor();
    private static readonly Color Selected = "#CDEF90".ToColor();

    private Image background = null!;
    private Node selectedFlag = null!;

    public Action? Tapped { get; set; }

    public void SetSelected(bool isSelected) =>
        (background.Color, selectedFlag.Active) = (isSelected ? Selected : Usual, isSelected);

    protected override Node Build() =>
        Theme.Pressable(
            Ui.Stack(
                background = Ui.Box(Usual, 20),
                Face(),
                selectedFlag = Theme.Icon("mark_check", 68).Anchor(Align.TopRight, -4, -4)
            ),
            () => Tapped?.Invoke()
        );
}
