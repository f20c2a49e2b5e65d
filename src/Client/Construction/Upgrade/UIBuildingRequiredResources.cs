using static tovo.City.ResourcesTypes;

namespace tovo.UI;

/// <summary>A cost in the five resources. It follows the player's stocks, and a tap on a short one offers more.</summary>
public sealed class UIBuildingRequiredResources : View
{
    private readonly Tile[] _tiles = [.. InOrder.Select(type => new Tile(type))];
    private ResourceBill _cost;
    private ResourceBill _listed;

    /// <summary>A cost or a stock has changed.</summary>
    public event Action? Changed;

    public Color CoveredColor { get; set; } = Color.Green;
    public Color ShortColor { get; set; } = Color.Red;

    /// <summary>Writes the stock after each cost.</summary>
    public bool ShowsStock { get; set; }

    public void UpgradeBuildingSetRequiredResources(IReadOnlyDictionary<int, int> resources) =>
        ShowCosts(ResourceBill.Of(type => (ulong)resources.GetValueOrDefault(type)));

    /// <param name="listed">A bill whose resources stay on show while the amount chosen makes them cost nothing.</param>
    public void ShowCosts(ResourceBill cost, ResourceBill listed = default)
    {
        (_cost, _listed) = (cost, cost + listed);
        UpdateResourcesLabels();
    }

    public bool CanStartBuild() => _cost.IsCovered();

    protected override Node Build() =>
        Ui.Row(10).With(_tiles.Select(tile => tile.Build(() => GetMore(tile.Type)))).AlignChildren(Align.Center);

    protected override void OnEnabled()
    {
        foreach (var tile in _tiles)
            WhileEnabled(Game.Instance.getResource(tile.Type).AmountProperty.Subscribe(_ => UpdateResourcesLabels()));
    }

    private void UpdateResourcesLabels()
    {
        var stock = ResourceBill.Stock;
        foreach (var tile in _tiles)
        {
            var (cost, held) = (_cost[tile.Type], stock[tile.Type]);
            var text = Utils.FormatNumberKilo(cost) + (ShowsStock ? $"/{Utils.FormatNumberKilo(held)}" : "");
            tile.Draw(_listed[tile.Type] > 0, text, held < cost ? ShortColor : CoveredColor, isShort: held < cost);
        }
        Changed?.Invoke();
    }

    private void GetMore(int type)
    {
        if (_cost.Shortfall()[type] is > 0 and var missing)
            UIResourcesItemsAmount.Open(type, uint.CreateSaturating(missing));
    }

    private sealed class Tile(int type)
    {
        private Button _button = null!;
        private Label _amount = null!;
        private Image _mark = null!;
        private Node _plus = null!;

        public int Type => type;

        public Button Build(Action tapped) =>
            _button = Ui.Button(
                    Ui.Column(
                            0,
                            Theme.Icon(IconOf(type), 76),
                            _amount = Theme.Strong().FontSize(36).OneLine().Centered()
                        )
                        .AlignChildren(Align.Center)
                        .With(
                            _mark = Theme.Icon("mark_check", 40).Anchor(Align.TopRight, -6, -6),
                            _plus = Theme.Plus(54).Anchor(Align.TopRight, 4, 4)
                        ),
                    tapped
                )
                .Pad(8, 12, 8, 14)
                .FillWidth()
                // From the start, or a dark panel round it would brighten its red.
                .Background("frame_well_dark")
                .Named($"Cost {stringId[type]}");

        public void Draw(bool isListed, string text, Color color, bool isShort)
        {
            _button.SetActive(isListed);
            (_amount.Text, _amount.Color) = (text, color);

            // Pure red reads only on a light ground, pure green only on a dark one.
            _button.Background(isShort ? "frame_card_red" : "frame_well_dark");
            _button.Interactable = _button.ShowsState = isShort;
            _mark.SetActive(!isShort);
            _plus.SetActive(isShort);
        }
    }
}
