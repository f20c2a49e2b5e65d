using static tovo.Heroes.HeroEquipmentState;

namespace tovo.Heroes;

/// <summary>
/// The lord at full length, in layers. Every layer's picture is drawn in the same coordinates, with its view box
/// centred on the place that the table of types gives it.
/// </summary>
public sealed class HeroFigure : View
{
    private const int BodyDepth = 0;
    private const int HandsDepth = 17;

    /// <summary>For the types whose table leaves the depth alone. Hands close over the weapon.</summary>
    private static readonly Dictionary<string, int> OwnDepths = new()
    {
        ["bodyarmor"] = 10,
        ["helmet"] = 15,
        ["gauntlets"] = HandsDepth + 1,
    };

    private readonly Dictionary<Image, int> _depths = [];
    private Image _body = null!;
    private Image _hands = null!;

    /// <summary>Shows one piece, or none, on the layers of its entry.</summary>
    public void EquipHero(EquipmentItemSprite entry, EquipmentItemState? piece)
    {
        var set = piece?.Definition.SetNumber ?? 0;
        foreach (var element in entry.Elements)
        {
            var layer = _depths.Keys.First(image => image.Node.Name == LayerName(entry, element.Index));
            layer.SetActive(set > 0);
            if (set == 0)
                continue;
            var position = element.PositionsEquipmentGroup[set - 1];
            layer.SpriteName = $"{entry.Sprite_key}{set}";
            layer.Size(layer.Sprite?.Size.X ?? 0, layer.Sprite?.Size.Y ?? 0);
            layer.Anchor(Align.Center, position.X, position.Y).Scale(element.Scales[set - 1]);
            if (element.Depths[set - 1] >= 0)
                _depths[layer] = element.Depths[set - 1];
        }
        foreach (var (layer, _) in _depths.OrderBy(layer => layer.Value))
            layer.Node.MoveToFront();
    }

    protected override Node Build()
    {
        _depths[_body = Ui.Image().Cover()] = BodyDepth;
        _depths[_hands = Ui.Image().Cover()] = HandsDepth;
        foreach (var entry in EquipmentConfigurationSettings)
        foreach (var element in entry.Elements)
            _depths[Ui.Image().Named(LayerName(entry, element.Index)).Hidden()] = OwnDepths.GetValueOrDefault(
                entry.Item_key,
                entry.Depth
            );
        return Ui.Stack().With(_depths.Keys).Size(LordArt.FigureSize.X, LordArt.FigureSize.Y);
    }

    protected override void OnEnabled() => WhileEnabled(Game.Instance.User.AvatarProperty.Subscribe(ShowHead));

    private void ShowHead(uint avatar) =>
        (_body.SpriteName, _hands.SpriteName) = ($"lord_figure_{avatar}", $"lord_hands_{avatar}");

    private static string LayerName(EquipmentItemSprite entry, int index) =>
        index == 0 ? $"eq_{entry.Item_key}" : $"eq_{entry.Item_key}_{index}";
}
