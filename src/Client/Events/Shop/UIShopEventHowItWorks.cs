/*
 * Explains where a shop's tokens are found and counts down to the end of their collection. Init
 * stores the shop and has to come before the view is enabled, since OnEnabled does the rest: it
 * adds the source rows, keeps the token texts up to date and starts the timer. OnDisabled clears
 * the source rows, so that the next showing does not add a second set.
 */
namespace tovo.Events;

/// <summary>A token shop's rules: its tokens, where they are found, and for how long.</summary>
public sealed class UIShopEventHowItWorks : View
{
    private readonly Node grid = Ui.Column(Theme.SmallGap);
    private IconSlot _common = null!;
    private IconSlot _rare = null!;
    private Label windowDescriptionLabel = null!;
    private Label collectFinishLabel = null!;
    private Label windowDescriptionLabel2 = null!;
    private ShopEvent? currentShopEvent;

    public void Init(ShopEvent shopEvent)
    {
        // Setting the shop fills no rows by itself; OnEnabled reads this field and stops early
        // while it is null.
        currentShopEvent = shopEvent;
        windowDescriptionLabel2.Text = SpecialEventHandler.GetTermTranslation(
            "ShopEventInfoEventSchedule",
            shopEvent.SpecialEventType
        );
    }

    protected override Node Build() =>
        Theme.Window(
            "ShopEventInfoRulesHeader",
            Theme.List(
                Theme.Slate(
                    Ui.Row(60, _common = Theme.Slot(size: 220), _rare = Theme.Slot(size: 220))
                        .AlignChildren(Align.Center),
                    windowDescriptionLabel = Theme.Body().Centered()
                ),
                grid,
                Theme
                    .Pill(Theme.Icon("icon_hourglass", 56), collectFinishLabel = Theme.Strong().OneLine())
                    .MinHeight(84),
                Theme.Advice(windowDescriptionLabel2 = Theme.Body())
            )
        );

    protected override void OnEnabled()
    {
        if (currentShopEvent is not { } shop)
            return;
        // The index keeps the node names apart if a source is listed twice.
        foreach (var (index, source) in shop.Sources.Index())
            Node.With<UIShopEventSourceRow>($"{index} {source}").In(grid).Init(source, shop.SpecialEventType);
        KeepUpToDate(ShowTokens);
        StartRoutine(CountDown());
    }

    protected override void OnDisabled() => grid.DestroyChildren();

    private void ShowTokens()
    {
        // Both kinds are needed, because the first rule names them together. If one is not found,
        // the slots and the text stay as they were.
        if (
            currentShopEvent?.FindToken(TokenType.Common) is not { } common
            || currentShopEvent.FindToken(TokenType.Rare) is not { } rare
        )
            return;
        _common.Show(common, common.Amount);
        _rare.Show(rare, rare.Amount);
        var tokens = Localization.Get(
            "ShopEventInfoRule1",
            ("CURRENCY_VALUABLE", rare.GetTitle()),
            ("CURRENCY_COMMON", common.GetTitle())
        );
        windowDescriptionLabel.Text = $"{tokens}\n\n{Localization.Get("ShopEventInfoRule2")}";
    }

    private IEnumerator CountDown()
    {
        // The call that returns false has already written the text for a finished collection, so
        // that text stays when the loop ends.
        while (UpdateCollectionTimer())
            yield return Yielders.Get(1);
    }

    // Before the start it shows the whole period.
    private bool UpdateCollectionTimer()
    {
        if (currentShopEvent is not { } shop)
            return false;
        var now = Game.Instance.CurrentUtcTime;
        // With a start at 12:00 and a collection end at 15:00, 10:00 gives 3 hours, and so does
        // each moment up to 12:00; 13:00 gives 2 hours.
        var left = shop.CollectFinishDate - (shop.StartDate > now ? shop.StartDate : now);
        collectFinishLabel.Text =
            left > TimeSpan.Zero
                ? Localization.Get("ShopEventInfoCollectionTimer", ("TIMER", EventTexts.Time(left)))
                : Localization.Get("ShopEventInfoCollectionOver");
        return left > TimeSpan.Zero;
    }
}
