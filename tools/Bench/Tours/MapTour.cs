/*
 * Taps its way from the city to the kingdom and back.
 */
namespace Zund.Bench;

internal sealed class MapTour : Tour
{
    protected override Stop[][] Own =>
        [
            [Tap("Kingdom"), Tap("City")],
        ];
}
