/*
 * Shows one alliance as a row of the list in UIJoinAllianceTab, with the way in that its status
 * allows. The list calls SetAlliance whenever it gives the row an entry, and the row keeps just
 * the ID for its buttons. Joining sends the request at once and then leaves the window, while
 * applying goes back first and sends afterwards.
 */
namespace tovo.Alliances;

/// <summary>One alliance that the player might join.</summary>
public sealed class UIJoinAllianceItem : View
{
    /// <summary>
    /// The tab hands this to its recycling list as the height of a row, so a layout that grows or
    /// shrinks has to change it too.
    /// </summary>
    public const float Height = 204;

    /// <summary>
    /// Also part of the left margin of the details: crest plus gap makes them start under the name,
    /// not under the crest.
    /// </summary>
    private const float CrestSize = 108;

    private Label allianceLeaderLabel = null!;
    private Label allianceNameLabel = null!;
    private Label allianceDetails = null!;
    private Image countryFlag = null!;
    private Button joinButton = null!;
    private Button applyButton = null!;
    private Node _closed = null!;
    private AllianceCrest _crest = null!;
    private int allianceID;

    public void SetAlliance(Alliance alliance)
    {
        // The button handlers get no argument, so they act on the ID stored last, which is that of
        // the alliance now on the row.
        allianceID = alliance.ID;
        // A reused row still carries the state of its former alliance, so all three are set each
        // time, to false as well as to true. At most one of them shows, and a status that matches
        // none leaves all hidden.
        joinButton.SetActive(alliance.Status == Alliance.Open);
        applyButton.SetActive(alliance.Status == Alliance.ByApplication);
        _closed.SetActive(alliance.Status == Alliance.Closed);
        allianceLeaderLabel.Text = Localization.Fact("AllianceLeader", alliance.Leader);
        allianceNameLabel.Text = alliance.TaggedName;
        allianceDetails.Text = string.Join(
            "     ",
            Localization.Fact("AlliancePower", Utils.FormatNumber(alliance.Power)),
            Localization.Fact("Members", Utils.FormatNumber(alliance.Members)),
            Localization.Fact("AllianceGiftLevel", $"{alliance.GiftLevel}")
        );
        // The crest is drawn from the acronym alone, as in the founding form.
        _crest.Show(alliance.Acronym);
        countryFlag.ShowFlag(alliance.CountryCode);
    }

    public void JoinAlliance()
    {
        GameManager.Instance.JointAlliance(allianceID);
        MetricsManagerHandler.Log_ActionCityView("Alliance", "Join Alliance", "Join Alliance Button");
        UIWindow.ShowClean(null);
    }

    public void ApplyToAlliance()
    {
        // Leaves the screen before the request goes out, so the row does not wait for an answer.
        UIWindow.GoBack();
        GameManager.Instance.PlayerAllianceActions("apply", allianceID);
    }

    protected override Node Build() =>
        Theme.Card(
            Ui.Row(
                Theme.Gap,
                _crest = AllianceCrest.Create(CrestSize),
                Ui.Column(
                        4,
                        allianceNameLabel = Theme.Heading().FontSize(36).Plain().OneLine(),
                        Ui.Row(
                            8,
                            countryFlag = AllianceWidgets.Flag(44),
                            allianceLeaderLabel = Theme.Body().FontSize(30).Plain().OneLine().Grow()
                        )
                    )
                    .Grow(),
                joinButton = Theme.Button("AllianceJoinButton", JoinAlliance).Deciding().Small(),
                applyButton = Theme.Button("AllianceApplyButton", ApplyToAlliance, Tone.Blue).Small(),
                _closed = Theme.Icon("alliance_gate_closed", 96).Hint("AllianceStatusClosedHint").Node
            ),
            allianceDetails = Theme.Caption().OneLine().Margin(left: CrestSize + Theme.Gap)
        );
}
