namespace tovo.Events;

/// <summary>A titled block of prizes.</summary>
public sealed class UIGameEventRewardDisplay : View
{
    public Label title { get; } = Theme.Heading();
    public Node grid { get; } = Ui.Column();

    /// <summary>Adds the rows after those that the block has.</summary>
    // TODO(events): the prize type, for lists of alliance gifts
    public void Set(string _title, JsonArray array, Func<UIGameEventPrizeListing> rowPrefab)
    {
        title.Text = _title;
        UIGameEventPrizeListing? last = null;
        foreach (var prize in array)
            (last = rowPrefab().In(grid)).SetItem(prize);
        last?.border.SetActive(false);
    }

    protected override Node Build() => Theme.Card(Theme.Section(title), grid);
}
