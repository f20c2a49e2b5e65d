/*
 * Shows how many attackers of each kind are left and lets the player pick which kind the next tap
 * sets down. The counts and the selection live in CityManager; this window only displays the
 * former and writes the latter. CityManager calls ShowCounters through the static instance after
 * it loads the enemy layout and after each placed unit. The two outer buttons switch the city
 * between normal and attack mode.
 */
namespace tovo.City;

/// <summary>The offline editor's bar for trying a layout against attackers. It belongs to the scene, so it outlives the windows.</summary>
public sealed class AttackOverlayWindowScript : WindowScript
{
    /// <summary>
    /// Indexed like CityManager's UnitIds and UnitsLeft: 0 and 1 must mean the same unit in all
    /// three.
    /// </summary>
    private readonly Node[] _highlights = new Node[2];
    private Label SwordManCounter = null!;
    private Label ArcherCounter = null!;

    public static AttackOverlayWindowScript? instance { get; private set; }

    private static CityManager City => CityManager.instance;

    public void ShowCounters() =>
        (SwordManCounter.Text, ArcherCounter.Text) = ($"{City.UnitsLeft[0]}", $"{City.UnitsLeft[1]}");

    protected override void OnCreated()
    {
        // Build must have run by now, since the next two calls use the labels and highlights that
        // it assigns.
        instance = this;
        ShowCounters();
        SelectUnit(City.selectedUnit);
    }

    protected override void OnDestroyed()
    {
        // Another window may have taken the slot already, and its reference must survive this
        // one's end.
        if (instance == this)
            instance = null;
    }

    protected override Node Build() =>
        Theme
            .Oak(
                Ui.Row(
                        Theme.Gap,
                        Theme.Button("EditorHome", () => City.EnterNormalMode(), Tone.Blue).Width(270),
                        Ui.Spacer(),
                        Unit(0, "SwordManThumb", SwordManCounter = Theme.Outlined()),
                        Unit(1, "ArcherThumb", ArcherCounter = Theme.Outlined()),
                        Ui.Spacer(),
                        Theme.Button("EditorNextEnemy", () => City.EnterAttackMode(), Tone.Red).Width(270)
                    )
                    .Height(170)
            )
            .Anchor(Align.Bottom)
            .FillWidth();

    private Node Unit(int unit, string thumb, Label counter) =>
        Theme
            .Slot(thumb)
            .With(
                _highlights[unit] = Ui.Stack().Background("frame_selected").Cover(-8).IgnoresInput(),
                counter.Anchor(Align.BottomRight, -14, 8)
            )
            .OnClick(() => SelectUnit(unit));

    /// <summary>
    /// The city uses this number as an array index when it places a unit, so it has to stay 0 or 1.
    /// </summary>
    private void SelectUnit(int unit)
    {
        City.selectedUnit = unit;
        foreach (var (index, highlight) in _highlights.Index())
            highlight.SetActive(index == unit);
    }
}
