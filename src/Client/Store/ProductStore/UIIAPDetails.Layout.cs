/*
 * Lays out the details window and keeps the widgets that SetProduct, OnEnabled and UpdateTimer
 * fill; the buy button and the sold-out heading share the footer, where UpdateTimer switches them.
 */
namespace tovo.Store;

public sealed partial class UIIAPDetails
{
    protected override Node Build() =>
        Theme.Screen(
            title = Theme.Title(),
            UIWindow.GoBack,
            PackWidgets.Picture(out _picture).Height(570),
            Theme.Section(packName = Theme.Heading()),
            Theme.List(Theme.Card(grid = Ui.Column())),
            Theme
                .Footer(
                    buyButton = Theme.Button(out priceLabel, onClick: BuyProduct).MinWidth(440).Spending().Named("Buy"),
                    _soldOut = Theme.Heading("ServerSoldOut").Hidden()
                )
                .MinHeight(162)
        );
}
