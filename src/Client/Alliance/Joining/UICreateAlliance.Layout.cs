/*
 * Lays out the founding form and fills the fields that the rest of the class works with, so Build
 * has to run before any of them is used. Form and blocker share one stack, and ShowWhetherLocked
 * later shows one and hides the other. Typing in a field leads to its Changed handler, and the
 * button leads to Submit.
 */
namespace tovo.Alliances;

public sealed partial class UICreateAlliance
{
    protected override Node Build() =>
        Ui.Column(
            Theme.Gap,
            Theme
                .Banner("alliance_camp", Theme.Strong("CreateAllianceBanner"), height: null)
                .With(_crest = AllianceCrest.Create(340).Anchor(Align.Center, 0, 20))
                .Grow(),
            Ui.Stack(_form = Form(), overlayBlocker = Blocker())
        );

    private Node Form() =>
        Ui.Column(
            Theme.Gap,
            Theme.Advice(Theme.Body("CreateAllianceAdvice")),
            Theme.Card(
                allianceName = Field("AllianceNameField", LongestName, AllianceNameChanged),
                allianceAcronym = Field("AllianceAcronymField", AcronymLength, AllianceAcronymChanged)
            ),
            Theme.Footer(Theme.Button("CreateAllianceButton", Submit).Deciding())
        );

    /// <summary>
    /// The handler gets no text, because it reads the trimmed one from the field itself.
    /// </summary>
    private static CheckedField Field(string term, int longest, Action changed) =>
        new Node(term).Add(new CheckedField(term, longest)).Do(field => field.Input.Changed.Add(_ => changed()));

    /// <summary>
    /// Picture and heading both take their level from LeastCastleLevel, the constant that
    /// ShowWhetherLocked compares with, so the three change together.
    /// </summary>
    private static Node Blocker() =>
        Theme
            .Slate(
                Ui.Stack(
                    Theme.Icon(BuildingPicture.Of(BuildingsTypes.CASTLE, LeastCastleLevel), 380),
                    Theme.Icon("icon_lock", 120).Anchor(Align.BottomRight)
                ),
                Theme
                    .Heading()
                    .Worded(() => Localization.Get("CreateAllianceLocked", ("LEVEL", LeastCastleLevel)))
                    .Centered()
                    .Balanced()
                    .Margin(60, 10),
                Theme.Body("CreateAllianceLockedHint").Centered()
            )
            .AlignChildren(Align.Center)
            .Pad(40)
            .Named("Blocker");
}
