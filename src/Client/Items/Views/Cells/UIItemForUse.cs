namespace tovo.UI;

/// <summary>A compact row for an item that is used on the spot: one at a time or, once offered, several at once.</summary>
public class UIItemForUse : View, IItemUseCell
{
    /// <summary>For recycling lists.</summary>
    public const float Height = 184;
    protected const float ButtonWidth = 212;

    protected IconSlot itemIcon = null!;
    protected Label itemTitle = null!;
    protected Label itemDescription = null!;
    protected Label itemsOwned = null!;
    protected Button useButton = null!;
    protected Button multipleUseButton = null!;

    /// <summary>The row of buttons, for a derived cell to add its own.</summary>
    protected Node buttons = null!;

    private Node _row = null!;
    private Node _belowTitle = null!;
    private Label multipleUseButtonLabel = null!;
    private int multipleUseCount;

    /// <summary>The item, and how many of it to use.</summary>
    public event Action<Item, int>? onUse;

    public Item? AttachedItem { get; set; }

    public virtual void Setup(Item item)
    {
        ResetState();
        item.SetupDisplayItem(this);
    }

    public void ResetState()
    {
        HideMultipleUse();
        SetIconLabel("");
        multipleUseCount = 0;
    }

    public void SetupMultipleUse(int count)
    {
        Arrange(hasTwoButtons: true);
        multipleUseCount = count;
        multipleUseButtonLabel.Text = Utils.FormatCount(count);
    }

    public void AllowUse(bool isAllowed) => useButton.Interactable = isAllowed;

    public void HideMultipleUse() => Arrange(hasTwoButtons: false);

    public void OnUsePressed() => onUse?.Invoke(AttachedItem!, 1);

    public void OnMultipleUsePressed()
    {
        onUse?.Invoke(AttachedItem!, multipleUseCount);
        HideMultipleUse();
    }

    public void SetTitle(string text) => itemTitle.Text = text;

    public void SetDescription(string text) => itemDescription.Text = text;

    public void SetIcon(string spriteName) => itemIcon.Icon.SpriteName = spriteName;

    public void SetIconLabel(string text) => itemIcon.Effect = text;

    public void SetOwned(string text, bool visible) => itemsOwned.Hidden(!visible).Text = text;

    public void SetupRarityImage(ItemRarity rarity) => itemIcon.Frame.SpriteName = IconSlot.FrameOf(rarity);

    protected override Node Build()
    {
        var details = Ui.Column(
            0,
            itemDescription = Theme.Caption().Ellipsis(2).Shrink(0.7f),
            itemsOwned = Theme.Strong().FontSize(28).Tint(Palette.Good)
        );
        buttons = Ui.Row(
            8,
            multipleUseButton = Theme
                .Button(out multipleUseButtonLabel, null, OnMultipleUsePressed, Tone.Blue)
                .Spending()
                .Small()
                .MinWidth(130)
                .Named("Use Several")
                .Hidden(),
            useButton = Theme.UseButton(OnUsePressed).Small().Width(ButtonWidth)
        );
        itemTitle = Theme.Strong().OneLine().Shrink(0.6f);
        _belowTitle = Ui.Row(Theme.Gap, details.Grow().Align(Align.TopLeft));
        return _row = Theme.CardRow(
            itemIcon = Theme.Slot(size: 136),
            Ui.Column(0, itemTitle, _belowTitle).Grow(),
            buttons
        );
    }

    /// <summary>One button stands beside the title, and two stand below it: a long title has no room beside them.</summary>
    private void Arrange(bool hasTwoButtons)
    {
        multipleUseButton.SetActive(hasTwoButtons);
        buttons.In(hasTwoButtons ? _belowTitle : _row);
    }
}
