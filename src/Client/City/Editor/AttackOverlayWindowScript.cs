/*
 * Puts a bar at the bottom of the screen through which the player switches the city between its
 * two modes and picks an attacker. The castle button calls EnterNormalMode and the red one
 * EnterAttackMode, both on the shared CityManager. The bar keeps no selection of its own: a tap on
 * a unit slot writes straight to City.selectedUnit.
 */
namespace tovo.City;

/// <summary>The offline editor's bar for trying a layout against attackers.</summary>
public sealed class AttackOverlayWindowScript : WindowScript
{
    public static AttackOverlayWindowScript? instance { get; private set; }

    public Label SwordManCounter { get; private set; } = null!;
    public Label ArcherCounter { get; private set; } = null!;

    private static CityManager City => CityManager.instance;

    protected override void OnCreated() => instance = this;

    /// <summary>
    /// The labels are assigned inside the argument list, so both counters are null until Build has
    /// run.
    /// </summary>
    protected override Node Build() =>
        Theme
            .Oak(
                Ui.Row(
                    Theme.Gap,
                    Theme.IconButton("icon_castle", () => City.EnterNormalMode(), size: 130),
                    Ui.Spacer(),
                    Unit("icon_sword", 0, SwordManCounter = Theme.Outlined(text: "0")),
                    Unit("rangedAttack", 1, ArcherCounter = Theme.Outlined(text: "0")),
                    Ui.Spacer(),
                    Theme.IconButton("icon_next", () => City.EnterAttackMode(), Tone.Red, 130)
                )
            )
            .Anchor(Align.Bottom)
            .FillWidth();

    /// <summary>
    /// The number passed here must match what selectedUnit means: 0 for the sword, 1 for the bow.
    /// </summary>
    private static Node Unit(string icon, int unit, Label counter) =>
        Theme.Slot(icon).With(counter.Anchor(Align.BottomRight, -14, 8)).OnClick(() => City.selectedUnit = unit);
}
