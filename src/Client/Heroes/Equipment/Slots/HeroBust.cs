/*
 * Crops the full figure to its upper part and dresses it from the main lord's worn pieces, on
 * being enabled and again at each GearChanged.
 */
namespace tovo.Heroes;

/// <summary>The lord's head and shoulders, in what he wears.</summary>
public sealed class HeroBust(float size) : View
{
    /// <summary>The square of the figure that shows.</summary>
    private const float Side = 330;
    private static readonly Vector2 Centre = new(20, 262);

    private HeroFigure _figure = null!;

    public static Node Framed(float size) =>
        Theme
            .Portrait(out var picture, size: size)
            .Do(_ => picture.With(new Node("Bust").Add(new HeroBust(size)).Cover()));

    protected override Node Build()
    {
        // At size 165 the scale is 0.5 and the figure shifts by (-10, -131), which brings Centre
        // to the middle.
        var scale = size / Side;
        return _figure = Node.With<HeroFigure>()
            .Anchor(Align.Center, -Centre.X * scale, -Centre.Y * scale)
            .Scale(scale);
    }

    protected override void OnEnabled()
    {
        Dress();
        WhileEnabled(GameManager.GearChanged.Subscribe(Dress));
    }

    private void Dress()
    {
        // Empty slots are passed on too, as null, so that the figure hides their layers.
        foreach (var entry in HeroEquipmentState.EquipmentConfigurationSettings)
            _figure.EquipHero(entry, Game.Instance.HeroCurrentEquipment.FindWorn(entry.Item_key, entry.SlotId));
    }
}
