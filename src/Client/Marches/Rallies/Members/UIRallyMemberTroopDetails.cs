/*
 * Shows one member's report as a card: a name bar, a row for each troop type and up to two
 * coloured totals. Build creates the empty card and Set fills it from the report. Set only adds
 * rows to the grid and removes none, so each view should be filled once, as the overlay does by
 * making a new one for every member.
 */
namespace tovo.Marches;

/// <summary>One member's troops in a battle: who survived, who fell, and what they did to the enemy.</summary>
public sealed class UIRallyMemberTroopDetails : View
{
    private const int HighestTier = 4;
    private const int ArenaTier = 5;
    private static readonly Color OwnColour = Color.Hex(0x9CFF6D);
    private static readonly Color KilledColour = Color.Hex(0x801818);
    private static readonly Color WoundedColour = Color.Hex(0xAE4B28);

    private Label _name = null!;
    private Graphic _nameBackground = null!;
    private Node _columns = null!;
    private Node _noTroops = null!;
    private Node _grid = null!;

    public void Set(RallyMemberReport report, bool isArenaReport, bool isFortReport)
    {
        // The player's own card gets a general title and its own colour instead of the tagged
        // name.
        var isOwn = report.ID == Game.Instance.User.Id;
        var name = report.AllianceAcronym + report.Name;
        _name.Text = isOwn ? Localization.Get("YourArmy") : name;
        if (isOwn)
            _nameBackground.Color = OwnColour;

        // Arena reports are read through tier 5, others through tier 4. Rows follow tier order,
        // from 1 upwards.
        for (var tier = 1; tier <= (isArenaReport ? ArenaTier : HighestTier); tier++)
            AddTroops(report, tier);
        _noTroops.SetActive(report.TroopsCount == 0);
        _columns.SetActive(report.TroopsCount > 0);
        // For a fort report a zero is passed, which makes AddTotal leave out the row of kills.
        AddTotal("TroopsKilled", isFortReport ? 0 : report.TroopsKilledBy, KilledColour);
        AddTotal("TroopsInjured", report.TroopsInjuredBy, WoundedColour);

        // A count of 0 adds no row. The player's own card uses a separate text without a name, so
        // "TroopsKilled" becomes "TroopsKilledYourArmy", while others get the member's name filled
        // in.
        void AddTotal(string term, uint count, Color colour)
        {
            if (count == 0)
                return;
            var text = isOwn ? Localization.Get($"{term}YourArmy") : Localization.Get(term, ("PLAYER_NAME", name));
            Node.With<UIRallyMemberTroopTotals>()
                .In(_grid)
                .Set(Localization.Pair(text, Utils.FormatNumber(count)), colour);
        }
    }

    protected override Node Build() =>
        Theme.Card(
            Ui.Stack(
                _nameBackground = Ui.Box(Color.Hex(0xE6D2A4), 14),
                _name = Theme.Heading().Plain().OneLine().Margin(20, 8)
            ),
            _columns = UIRallyMemberTroopListing.Cells(
                Theme.Caption("Troops"),
                Theme.Caption("RallySurvived"),
                Theme.Caption("RallyFallen")
            ),
            _noTroops = Theme.Caption("RallyNoTroops").Centered(),
            _grid = Ui.Column(6)
        );

    /// <summary>
    /// The types listed under Troops decide which rows appear, so a type with no survivors still
    /// gets one. A tier that is missing adds nothing.
    /// </summary>
    private void AddTroops(RallyMemberReport report, int tier)
    {
        // Each key is a troop type in text form: it is turned into a number to find the name, but
        // used unchanged to look up survivors and fallen.
        foreach (var (type, _) in report.Troops.GetValue($"{tier}").Members())
        {
            Node.With<UIRallyMemberTroopListing>()
                .In(_grid)
                .Set(
                    TroopTypes.GetNameFromTierAndType(tier, JsonValue.Create(type).AsInt()),
                    report.TroopsSurvivedObject.GetValue($"{tier}").Long(type),
                    report.TroopsKilledObject.GetValue($"{tier}").Long(type)
                );
        }
    }
}
