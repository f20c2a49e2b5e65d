/*
 * Lays out the side selector: the two sides next to each other, and below them two panels of which
 * OnEnabled shows one. The first panel, with advice and a skip button, is for a player without a
 * side; the second shows the current flag and the state of the item needed to change. Build also
 * fills the fields that the rest of the class works with.
 */
namespace tovo.Accounts;

public sealed partial class UISelectPlayerSide
{
    protected override Node Build() =>
        Theme.Window(
            "SelectSideTitle",
            Ui.Row(
                    Theme.Gap,
                    chooseNorthSide = Choice(PlayerSide.North, SetPlayerSideNorth),
                    chooseSouthSide = Choice(PlayerSide.South, SetPlayerSideSouth)
                )
                .EqualHeights()
                .Grow(),
            initialStateHolder = Ui.Column(
                Theme.Gap,
                Theme.Advice(Theme.Body("SelectSideAdvice")),
                Theme.Footer(Theme.Button("SelectSideSkip", SkipProcess, Tone.Plain))
            ),
            changeStateHolder = Theme.Slate(
                Ui.Row(
                    Theme.Gap,
                    cityPlayerSideFlag = Theme.Icon(size: 170),
                    useItemInfo = Theme.Body().Balanced().Grow(),
                    Theme.Slot("change_player_side", ItemRarity.Epic)
                ),
                buyItemButton = Theme.Button("SelectSideGetItem", ShowBuyItem, Tone.Gold)
            )
        );

    private static UISelectPlayerSideButton Choice(PlayerSide side, Action onClick) =>
        new Node($"Choose {side}").Add(new UISelectPlayerSideButton(side, onClick)).Grow();
}
