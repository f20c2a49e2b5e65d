/*
 * Lays out the page of a hunt and offers its subclasses the steps to fill it. A subclass calls
 * Page from its Build, and from its Show first ShowFoe, which also empties the loot, then
 * ShowArmy, and after a win adds loot and experience. Most labels exist from construction, but the
 * location button is made in Page, so the page must be built before ShowFoe runs.
 */
namespace tovo.Reports;

/// <summary>What the pages of a monster and of a fort share: the foe, the army's figures and the loot.</summary>
public abstract class HuntReportModule : ReportModule
{
    private readonly Label powerLost = Theme.Strong();
    private readonly Label totalTroops = Theme.Strong();
    private readonly Label injuredTroops = Theme.Strong();
    private readonly Label _killedTroops = Theme.Strong();
    private readonly Label remainingTroops = Theme.Strong();
    private readonly Label _name = Theme.Heading().Centered().OneLine();
    private readonly Label _location = Theme.Body().Tint(Color.Hex(0x00FFE4));
    private readonly Image _icon = Theme.Icon(size: 340);
    private UIModalCoordonatesButton _locationButton = null!;

    protected Label messageBody { get; } = Prose();
    protected ReportTable lootHolder { get; } = ReportTable.Create("ReportLoot");

    /// <summary>
    /// Sets the figure in red inside a white line: the inner [-] ends the red, the outer one the
    /// white.
    /// </summary>
    protected static string ValueLine(string term, int value) =>
        $"[FFFFFF]{Localization.Fact(term, $"[FF2F2F]{Utils.FormatNumber(value)}[-]")}[-]";

    /// <summary>
    /// The place is printed as passed, so the caller prepares that text, while the position goes
    /// through Displayed here and must come unconverted.
    /// </summary>
    protected void ShowFoe(string name, string sprite, string place, Vector2 position)
    {
        (_name.Text, _icon.SpriteName, _location.Text) = (name, sprite, place);
        _locationButton.SetCoordinates(Displayed(position));
        // Has to come before any loot is added; without it a defeat would still show the loot of
        // the report before.
        lootHolder.Clear();
    }

    /// <param name="fallen">Wounded or killed.</param>
    protected void ShowArmy(int power, int sent, int fallen, int killed, int remaining)
    {
        // The loss is shown as a negative figure: 500 becomes -500.
        powerLost.Text = ValueLine("Power", -power);
        totalTroops.Text = ValueLine("Troops", sent);
        // The fallen include the killed, so 120 fallen with 20 killed leave 100 wounded.
        injuredTroops.Text = ValueLine("Wounded", fallen - killed);
        // The line for the killed is hidden at zero and comes back with the next report that has
        // some.
        _killedTroops.Hidden(killed == 0).Text = ValueLine("ReportTroopsKilled", killed);
        remainingTroops.Text = ValueLine("Survived", remaining);
    }

    /// <summary>
    /// Experience is a line of the loot table like an item, but its points stand within the title,
    /// so the line's own amount stays hidden.
    /// </summary>
    protected void AddExperience(long xp) =>
        lootHolder
            .Add(Node.With<UIMonsterReportLootItem>())
            .Set(Localization.Get($"{Game.Instance.ExperienceItem}Title", ("POINTS", Utils.FormatNumber(xp))), "xp_l");

    /// <param name="mark">Pinned to the picture.</param>
    /// <param name="figure">One more line among the army's figures.</param>
    protected Node Page(Node? mark = null, Label? figure = null) =>
        Sheet(
            Scene("report_wilds", _icon).With(mark),
            Theme.Well(messageBody),
            Theme
                .Slate(_name, PlaceLink(_location, out _locationButton))
                .With(
                    Ui.Grid(
                            2,
                            Theme.SmallGap,
                            totalTroops,
                            powerLost,
                            remainingTroops,
                            injuredTroops,
                            _killedTroops,
                            figure
                        )
                        .Pad(36, 18)
                        .Background(NearBlack, 16)
                        .OnDark()
                ),
            lootHolder
        );
}
