namespace tovo.Events;

/// <summary>A rank and the items that it wins, at the head of a ranking in a report.</summary>
public sealed class UIPrizesHeader : View
{
    private const int Cells = 5;

    private readonly List<UIMiniItemDisplay> items =
    [
        .. Enumerable.Range(0, Cells).Select(_ => Node.With<UIMiniItemDisplay>()),
    ];
    private readonly Label rankLabel = Theme.Heading();

    /// <param name="prizes">Item ids, with or without quotes.</param>
    public void Set(IReadOnlyList<string> prizes, string rank)
    {
        rankLabel.Text = rank;
        foreach (var (index, cell) in items.Index())
        {
            cell.SetActive(index < prizes.Count);
            if (index < prizes.Count)
                cell.Set(Game.Instance.Items.GetItem(prizes[index].Trim('"')), hideAmount: true);
        }
    }

    protected override Node Build() =>
        Theme.Card(
            Theme.Section(rankLabel),
            Ui.Row(Theme.Gap, [.. items.Select(cell => cell.Node)]).AlignChildren(Align.Center)
        );
}
