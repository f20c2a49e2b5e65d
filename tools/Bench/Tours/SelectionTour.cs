/*
 * Opens two troop selection windows by direct calls with default arguments, one for a rally and
 * one for an attack, then taps controls in each.
 */
namespace Zund.Bench;

internal sealed class SelectionTour : Tour
{
    protected override Stop[][] Own =>
        [
            [
                new("Troop Selection", () => MilitaryManager.ShowRallyWindow(default)),
                Tap("Rally Time 5"),
                Tap("AutoSelect"),
            ],
            [
                new("Newer Troop Selection", () => UIWindowSelectTroops.Open(March.Type.Attack, default)),
                Tap("ChangeCommander"),
            ],
        ];
}
