/*
 * Draws a bar whose filled part and colour both follow the value given to SetProgress; Build
 * starts it full and green.
 */
namespace tovo.City;

/// <summary>A health bar for an item under attack. No game mode shows it yet.</summary>
public sealed class BaseItemEnergyBarUIScript : View
{
    private static readonly Color Yellow = new(1, 0.92f, 0.016f);

    private Image ProgressFiller = null!;

    public void SetProgress(float progress)
    {
        // The first matching arm wins, so 0.8 is green, 0.79 yellow and 0.49 red.
        ProgressFiller.FillAmount = progress;
        SetFillerColor(
            progress switch
            {
                >= 0.8f => Color.Green,
                >= 0.5f => Yellow,
                _ => Color.Red,
            }
        );
    }

    public void SetFillerColor(Color color) => ProgressFiller.Color = color;

    protected override Node Build() =>
        Ui.Stack(ProgressFiller = Ui.Box(Color.Green, 6).Filled(1).Cover(6))
            .Background("bar_track")
            .Size(140, 28)
            .IgnoresInput();
}
