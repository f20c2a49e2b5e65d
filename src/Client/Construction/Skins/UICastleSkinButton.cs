/*
 * Draws one castle skin as a card with its picture, duration, owned amount and a mark for its
 * state. The tab fills it with an item through the longer Set, then calls Focus whenever the
 * centred or worn skin changes. Consume lowers the shown amount after a skin is put on.
 */
namespace tovo.Construction;

/// <summary>One skin of the carousel.</summary>
public sealed class UICastleSkinButton : View
{
    public enum ButtonState
    {
        Idle,

        /// <summary>In the middle of the carousel.</summary>
        Current,

        /// <summary>Worn by the castle.</summary>
        Active,
    }

    public const float Width = 316;

    private Node _card = null!;
    private Label duration = null!;
    private Label count = null!;
    private Image image = null!;
    private Node currentHolder = null!;
    private Node activeHolder = null!;
    private Node countHolder = null!;

    public ItemCastleSkin Item { get; private set; } = new();
    public ButtonState State { get; private set; }
    public bool IsAvailable => Item.IsDefaultSkin || Item.Amount > 0;

    public void Set(ButtonState state)
    {
        State = state;
        currentHolder.SetActive(state == ButtonState.Current);
        activeHolder.SetActive(state == ButtonState.Active);
    }

    /// <summary>
    /// Item must be assigned first, since DurationText and IsAvailable read it. Calling this again
    /// with the same state and item redraws the card after its amount has changed.
    /// </summary>
    public void Set(ButtonState state, ItemCastleSkin item)
    {
        Item = item;
        Set(state);
        duration.Text = DurationText();
        image.SpriteName = BuildingPicture.Of(item);
        image.Grey = !IsAvailable;
        _card.Background(IsAvailable ? "frame_card_blue" : "frame_card");
        countHolder.SetActive(!item.IsPermanent);
        count.Text = $"{item.Amount}";
    }

    /// <summary>
    /// Being worn wins over being centred: a worn skin in the middle is Active, not Current, which
    /// is what keeps it from being applied again.
    /// </summary>
    public void Focus(bool isCentered) =>
        Set(
            Game.Instance.ActiveSkin.IsAsItem(Item) ? ButtonState.Active
            : isCentered ? ButtonState.Current
            : ButtonState.Idle
        );

    /// <summary>
    /// Permanent skins are not used up, so their amount stays.
    /// </summary>
    public void Consume()
    {
        if (Item.IsPermanent)
            return;
        Item.Amount--;
        Set(State, Item);
    }

    protected override Node Build() =>
        _card = Ui.Column(image = Ui.Image().Height(200), duration = Theme.Strong().FontSize(30).OneLine().Centered())
            .With(
                currentHolder = Ui.Image("frame_selected").Cover(-4),
                activeHolder = Theme.Icon("mark_check", 76).Anchor(Align.TopLeft, 8, -8).Named("Worn"),
                countHolder = Theme.Pill(count = Theme.Strong().FontSize(28)).Anchor(Align.TopRight, -12, -12)
            )
            .Pad(14, 14, 14, 26)
            .Width(Width);

    /// <summary>
    /// Whole days win and the rest is dropped: 604800 seconds read as 7 days and 90000 (25 hours)
    /// as 1. Below a day, such as 43200 seconds, Days is 0 and the friendly time format is used.
    /// </summary>
    private string DurationText() =>
        Item.IsPermanent ? Localization.Get("CastleSkinPermanent")
        : TimeSpan.FromSeconds(Item.Quantity).Days is > 0 and var days
            ? Localization.Get("CastleSkinDays", ("DAYS", days))
        : Utils.FormatTimeFriendly(Item.Quantity);
}
