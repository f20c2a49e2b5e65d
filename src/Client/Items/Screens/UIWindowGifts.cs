/*
 * Show fetches the screen of type T from the ScreenManager, fills it with SetupRewards and only
 * then shows it, unless it is visible already. SetupRewards replaces the whole list: Cell makes a
 * tile for each reward and the tiles are cut into rows. The rows go into the scroll view that
 * Build assigns, so Build has to run first.
 */
namespace tovo.UI;

/// <summary>A dialog that presents items which the player has just been given.</summary>
public abstract class UIWindowGifts : SimpleTweenScreen
{
    private const int Columns = 4;
    private const float CellSize = 190;

    private ScrollView _rewardsScrollRect = null!;

    /// <summary>Whether a tap on a reward opens its information.</summary>
    protected abstract bool AreRewardsInteractable { get; }

    public static void Show<T>(IEnumerable<ItemModel> rewards)
        where T : UIWindowGifts
    {
        var screens = GameManager.Instance.ScreenManager;
        var gifts = screens.GetScreen<T>();
        gifts.SetupRewards(rewards);
        if (!gifts.isVisible)
            screens.ShowScreen(gifts, force: true);
    }

    /// <summary>Leaves out what the catalogue does not know.</summary>
    public void SetupRewards(IEnumerable<ItemModel> rewards)
    {
        // Nulls drop out before the cut into rows, so a skipped reward leaves no gap: 9 tiles give
        // rows of 4, 4 and 1. The query is lazy, so no tile is made on this line.
        var cells = rewards.Select(Cell).OfType<Node>().Chunk(Columns);
        _rewardsScrollRect.Content.DestroyChildren();
        _rewardsScrollRect.Content.With(cells.Select(row => Ui.Row(Theme.SmallGap, row).AlignChildren(Align.Top)));
        _rewardsScrollRect.ScrollToStart();
    }

    public void OnCollectClick() => Close();

    protected override Node Build() =>
        Theme.DarkDialogBox(
            Theme.Title("GiftsTitle"),
            null,
            Ui.Stack(Theme.Rays(440), Theme.Icon("chest_open", 220)).Height(220),
            _rewardsScrollRect = Theme.List().MaxHeight(900),
            Theme.Button("GiftsCollect", OnCollectClick).Width(420).Sound(ButtonSound.Type.Reward)
        );

    private Node? Cell(ItemModel reward)
    {
        if (Game.Instance.Items.GetItem(reward.Id) is not { } item)
            return null;
        // An amount too large for an int is shown as int.MaxValue instead of wrapping round in the
        // cast.
        item.Amount = (int)Math.Min(reward.Amount, int.MaxValue);
        var display = Node.With<ItemDisplay>().Size(CellSize);
        display.SetData(item, canMarkAsSeen: false, AreRewardsInteractable);
        return Ui.Column(6, display, Theme.Caption(text: item.GetTitle()).FontSize(26).Centered().Balanced().OnDark())
            .Width(CellSize + 10)
            .Pad(top: 16);
    }
}
