namespace tovo.Troops;

/// <summary>The costs of the barracks' and the hospital's panels, coloured by the stock at the moment of showing.</summary>
public sealed class ResourceChips : View
{
    private readonly List<(int Type, Node Chip, Label Amount)> _chips = [];

    /// <summary>With the resource type.</summary>
    public event Action<int>? Tapped;

    public Color CoveredColor { get; set; } = Color.Green;
    public Color ShortColor { get; set; } = Color.Red;

    /// <param name="onlyThoseOf">Hides the resources that this bill does not ask for.</param>
    public void Show(ResourceBill cost, ResourceBill? onlyThoseOf = null, bool withStock = false)
    {
        var stock = ResourceBill.Stock;
        foreach (var (type, chip, amount) in _chips)
        {
            chip.SetActive(onlyThoseOf?[type] != 0);
            amount.Text =
                Utils.FormatNumberKilo(cost[type]) + (withStock ? $"/{Utils.FormatNumberKilo(stock[type])}" : "");
            amount.Color = stock[type] >= cost[type] ? CoveredColor : ShortColor;
        }
    }

    protected override Node Build() => Ui.Row(8, [.. ResourceBill.Types.Select(Chip)]).Margin(0, 8);

    private Node Chip(int type)
    {
        var amount = Theme.Outlined().FontSize(30).OneLine();
        var chip = Theme
            .Pill(Theme.Icon($"{ResourceBill.Word(type)}_l", 52), amount)
            .Pad(10, 6)
            .Grow()
            .Named($"{ResourceBill.Word(type)} cost");
        chip.OnTap(() => Tapped?.Invoke(type));
        _chips.Add((type, chip, amount));
        return chip;
    }
}
