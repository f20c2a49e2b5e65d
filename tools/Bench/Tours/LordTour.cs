/*
 * Visits stamina, skills, boosts, presets and the level-up modal of the lord, partly from the
 * profile's header and partly from the lord's panel.
 */
namespace Zund.Bench;

internal sealed class LordTour : Tour
{
    protected override Stop[][] Own =>
        [
            [Tap("Header Profile"), Tap("Refill Stamina")],
            [Tap("Header Profile"), Tap("Open Lord"), Tap("LordSkills"), Tap("Troop_Attack_1")],
            [Lord, Tap("LordBoosts")],
            [Lord, Tap("LordPresets"), Tap("Rename Preset")],
            [new("LevelUp", () => UIModal.Instance.Show(Manager.uiModals.heroLevelUpModal))],
        ];

    /// <summary>
    /// Opens the panel directly, which spares the trips for boosts and presets the two taps through
    /// the header.
    /// </summary>
    private static Stop Lord => new("Lord", () => UIWindow.Show(Manager.uiWindows.UserProfilePanel));
}
