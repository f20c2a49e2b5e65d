/*
 * Draws a promotion as a store tile with titles, a close button and a scrolling list of rewards.
 * Build creates the parts and Set fills them after the base class has handled the product. When
 * time runs out, the tile closes through the same button that the player would press, so the
 * handler bound by the tile's owner does the closing. In the winter variant, OnUpdate also moves
 * the list by itself.
 */
namespace tovo.Store;

/// <summary>The older tile of a promotion, which <see cref="UIPromoPack"/> has taken over from.</summary>
/// <param name="isWinterPromo">Its rewards scroll up and down by themselves.</param>
public sealed class UIStoreIAPProductAssetBundle(bool isWinterPromo) : UIStoreIAPProduct(PackTypeEnum.SpecialCustom)
{
    /// <summary>Units a second: about a third of a turn of the wheel.</summary>
    private const float ScrollSpeed = 0.35f * 170;

    private Label specialTitle = null!;
    private Label specialTitleDescription = null!;
    private Label secondTitle = null!;
    private ScrollView scrollView = null!;
    /// <summary>
    /// True while the list travels back towards the start. It turns true at a Progress of 1 and
    /// stays so until Progress is down to 0.
    /// </summary>
    private bool reverseScroll;

    /// <summary>Whoever shows the tile binds it.</summary>
    public Button closeButton { get; private set; } = null!;

    public override void Set(IAPStoreProduct product, Func<Button> moreButton)
    {
        base.Set(product, moreButton);
        // The product's value is only the stem of the term, so a SpecialTitle of "abc" looks up
        // "abcTitle".
        specialTitle.Text = Localization.GetOrEmpty(product.SpecialTitle + "Title");
        specialTitleDescription.Text = Localization.GetOrEmpty(product.SpecialDescription ?? "");
        secondTitle.Hidden(!isWinterPromo).Text = product.PackName;
        if (product.ProductId is "zund_promopack10000" or "promopack10000")
            ShowBonus(350);
        else if (product.ProductId is "zund_promopack5000" or "promopack5000")
            ShowBonus(370);
        timerLabel.Text = $"{product.TimeLeft}";
    }

    public void CloseWindow() => closeButton.Click();

    public void SetCloseButtonState(bool isOn) => closeButton.SetActive(isOn);

    protected override void OnTimeUp() => CloseWindow();

    protected override void OnUpdate()
    {
        // A drag pauses the automatic movement, which would otherwise pull against the player's
        // finger.
        if (!isWinterPromo || scrollView.IsDragging)
            return;
        // Scaling by the frame's time keeps the speed the same at any frame rate: 59.5 units a
        // second makes 1.19 units in a frame of 0.02 seconds.
        scrollView.Position += new Vector2(0, (reverseScroll ? -ScrollSpeed : ScrollSpeed) * Clock.DeltaTime);
        reverseScroll = reverseScroll ? scrollView.Progress > 0 : scrollView.Progress >= 1;
    }

    protected override Node Build() =>
        Theme.Slate(
            Ui.Row(
                Theme.Gap,
                Ui.Column(
                        specialTitle = Theme.Heading(),
                        specialTitleDescription = Theme.Caption(),
                        secondTitle = Theme.Strong()
                    )
                    .Grow(),
                closeButton = Theme.CloseButton()
            ),
            Tile(scrollView = Ui.Scroll(rewardsGrid = Ui.Column()).Height(isWinterPromo ? 300 : 420))
        );
}
