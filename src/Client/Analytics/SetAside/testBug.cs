namespace tovo.Metrics;

/// <summary>Fills a slider when told to.</summary>
public sealed class testBug(Slider slider) : Component
{
    public void testSlider() => slider.Fraction = 1;
}
