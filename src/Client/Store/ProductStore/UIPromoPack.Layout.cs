/*
 * Lays out the promotion card from top to bottom, as poster, texts, framed contents and buttons,
 * and recolours it. Build stores the changing widgets in fields, and parts that depend on the pack
 * start hidden until the card's logic shows them. Paint is called by ApplyConfig once the bundle's
 * colours are known; until then the card keeps the theme's own.
 */
namespace tovo.Store;

public partial class UIPromoPack
{
    /// <summary>
    /// ShowContents fills these three, so a derived card that overrides it can reach them.
    /// </summary>
    protected Node itemListingGrid = null!;
    protected Label contentHeaderText = null!;
    protected Label priceText = null!;

    private Node outerBorder = null!;
    private Node contentBorder = null!;
    private Node contentHeader = null!;
    private Node contentBody = null!;
    private Node subscriptionHeader = null!;
    private Node extraInfo = null!;
    private Node ribbonDisplay = null!;
    private Node bonusDisplay = null!;
    private Node timerDisplay = null!;
    private Image promoPackImage = null!;
    private Label titleText = null!;
    private Label descriptionText = null!;
    private Label subscriptionHeaderText = null!;
    private Label extraInfoText = null!;
    private Label bonusText = null!;
    private Label timerText = null!;
    private Label availableText = null!;
    private Label packsLeftText = null!;
    private Label limitInfo = null!;
    private Button showMoreButton = null!;
    private Button buyPackButton = null!;
    private Button closeButton = null!;

    protected override Node Build() =>
        outerBorder = Ui.Stack(
                Theme.Slate(
                    Poster(),
                    Ui.Column(titleText = Theme.Title(), descriptionText = Theme.Body().FontSize(30).Centered()),
                    Contents(),
                    Actions()
                )
            )
            .Pad(6, 6, 6, 0)
            .Background(Palette.Gold, 26);

    /// <summary>
    /// The caller gets the label for its text and text colour, while the returned node carries the
    /// background that Paint looks up.
    /// </summary>
    private static Node Band(out Label text, string? term = null) =>
        Ui.Stack(text = Theme.Strong(term).Centered()).Pad(20, 8).Background(Palette.Oak);

    /// <summary>
    /// The corner pieces wait for a product: ShowLimits decides on the ribbon, ShowBonus on the
    /// bonus, WaitForStoreProduct on the timer, and ISet shows the close button only if Set was
    /// asked for one.
    /// </summary>
    private Node Poster() =>
        PackWidgets
            .Picture(out promoPackImage)
            .Height(440)
            .With(
                ribbonDisplay = PackWidgets.Ribbon(out availableText).Anchor(Align.TopLeft, -12, -22).Hidden(),
                bonusDisplay = Theme
                    .Pill(bonusText = Theme.Heading().FontSize(36))
                    .Anchor(Align.BottomRight, -20, 20)
                    .Hidden(),
                timerDisplay = Theme
                    .Pill(Theme.Icon("icon_clock", 44), timerText = Theme.Strong())
                    .Anchor(Align.BottomLeft, 20, 20)
                    .Hidden(),
                closeButton = Theme.CloseButton(HideDisplay).Anchor(Align.TopRight, -8, -8).Hidden()
            );

    /// <summary>
    /// The padding of 6 lets the outer background show around the column as a frame, which Paint
    /// colours as the content border. ShowSubscriptionLines turns the first and last bands on and
    /// off together.
    /// </summary>
    private Node Contents() =>
        contentBorder = Ui.Stack(
                Ui.Column(
                        subscriptionHeader = Band(out subscriptionHeaderText, "SubscritionHeader").Hidden(),
                        contentHeader = Band(out contentHeaderText),
                        contentBody = Ui.Stack(itemListingGrid = Ui.Column()).Pad(20, 6).Background(Palette.Parchment),
                        extraInfo = Band(out extraInfoText).Hidden()
                    )
                    .Clip(12)
            )
            .Pad(6)
            .Background(Palette.Oak, 18);

    /// <summary>
    /// Both buttons start without a click action and not interactable, as there is no product to
    /// act on yet. ISet gives them their actions and then enables them.
    /// </summary>
    private Node Actions() =>
        Ui.Column(
            Theme.SmallGap,
            packsLeftText = Theme.Strong().Centered().Hidden(),
            limitInfo = Theme.Caption().Centered().Hidden(),
            Theme.Buttons(
                showMoreButton = Theme.Button("PackMore", tone: Tone.Blue).Do(button => button.Interactable = false),
                buyPackButton = Theme.Button(out priceText).Named("Buy").Do(button => button.Interactable = false)
            )
        );

    /// <summary>
    /// Pairs each widget with its colour from the scheme; a new coloured part needs a row here, and
    /// a node listed through Require must have been built with a background. Rows of contents are
    /// absent because they take ListingColor when they are created.
    /// </summary>
    private void Paint(PromoPackConfig scheme)
    {
        (Graphic Widget, Color Color)[] parts =
        [
            (outerBorder.Require<Background>(), scheme.outerBorderColor),
            (titleText, scheme.titleTextColor),
            (descriptionText, scheme.descriptionTextColor),
            (contentBorder.Require<Background>(), scheme.contentBorderColor),
            (contentHeaderText, scheme.contentHeaderTextColor),
            (contentHeader.Require<Background>(), scheme.contentHeaderBackgroundColor),
            (contentBody.Require<Background>(), scheme.contentBodyBackgroundColor),
            (subscriptionHeader.Require<Background>(), scheme.subscriptionHeaderBackgroundColor),
            (subscriptionHeaderText, scheme.subscriptionTextColor),
            (extraInfo.Require<Background>(), scheme.extraInfoBackgroundColor),
            (extraInfoText, scheme.extraInfoTextColor),
        ];
        foreach (var (widget, color) in parts)
            widget.Color = color;
    }
}
