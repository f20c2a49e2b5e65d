using static tovo.City.ResourcesTypes;

namespace tovo.UI;

/// <summary>A cost in the five resources. It follows the player's stocks, and a tap on a short one offers more.</summary>
public sealed class UIBuildingRequiredResources : View
{
    private static readonly Color Short = new(1, 0, 0);
    private static readonly Color Covered = new(0, 1, 0);

    private readonly Tile[] _tiles = [new(FOOD), new(WOOD), new(STONE), new(IRON), new(SILVER)];

    /// <summary>A cost or a stock has changed.</summary>
    public event Action? Changed;

    public void UpgradeBuildingSetRequiredResources(IReadOnlyDictionary<int, int> resources) =>
        ShowCosts(type => resources.GetValueOrDefault(type));

    /// <param name="costOf">The cost by resource type.</param>
    public void ShowCosts(Func<int, long> costOf)
    {
        foreach (var tile in _tiles)
            tile.Cost = costOf(tile.Type);
        UpdateResourcesLabels();
    }

    public bool CanStartBuild() => Array.TrueForAll(_tiles, tile => tile.Missing == 0);

    protected override Node Build() => Ui.Row(10).With(_tiles.Select(tile => tile.Build())).AlignChildren(Align.Center);

    protected override void OnEnabled()
    {
        foreach (var tile in _tiles)
            WhileEnabled(Game.Instance.getResource(tile.Type).AmountProperty.Subscribe(_ => UpdateResourcesLabels()));
    }

    private void UpdateResourcesLabels()
    {
        foreach (var tile in _tiles)
            tile.Draw();
        Changed?.Invoke();
    }

    private sealed class Tile(int type)
    {
        private Button _button = null!;
        private Label _amount = null!;
        private Image _mark = null!;
        private Node _plus = null!;

        public int Type => type;
        public long Cost { get; set; }
        public long Missing => Math.Max(0, Cost - (long)Game.Instance.getResource(type).Amount);

        public Button Build() =>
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
                    GetMore
                )
                .Pad(8, 12, 8, 14)
                .FillWidth()
                .Named($"Cost {stringId[type]}");

        public void Draw()
        {
            _button.SetActive(Cost > 0);
            (_amount.Text, _amount.Color) = (Utils.FormatNumberKilo(Cost), Missing > 0 ? Short : Covered);

            // Pure red reads only on a light ground, pure green only on a dark one.
            _button.Background(Missing > 0 ? "frame_card_red" : "frame_well_dark");
            _mark.SetActive(Missing == 0);
            _plus.SetActive(Missing > 0);
        }

        private void GetMore()
        {
            if (Missing > 0)
                UIResourcesItemsAmount.Open(type, uint.CreateSaturating(Missing));
        }
    }
}
