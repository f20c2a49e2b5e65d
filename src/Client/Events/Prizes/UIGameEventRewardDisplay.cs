namespace tovo.Events;

/// <summary>A titled block of prizes.</summary>
public sealed class UIGameEventRewardDisplay : View
{
    public Label title { get; } = Theme.Heading();
    public Node grid { get; } = Node.With<UIGridHeight>();

    /// <summary>Adds the rows after those that the block has.</summary>
    public void Set(
        string _title,
        JsonArray array,
        Func<UIGameEventPrizeListing> rowPrefab,
        GameEventPrize.EventPrizeType prizeType = GameEventPrize.EventPrizeType.Item
    )
    {
        title.Text = _title;
        UIGameEventPrizeListing.AddRows(grid, array, rowPrefab, prizeType);
    }

    protected override Node Build() => Theme.Card(Theme.Section(title), grid);
}
