/*
 * Fills a window with a ribbon for each side and a card for each of its members. Both public
 * methods go through Begin, which empties the list and shows the window, and then add their sides
 * with List. The list is emptied again when the window is disabled.
 */
namespace tovo.Marches;

/// <summary>A battle's troops, member by member. The reports open it.</summary>
public sealed class UIRallyMembersInformationOverlay : View
{
    private ScrollView _scrollView = null!;

    public void DisplayRallyDetails(BattleReport report)
    {
        Begin();
        List("RallyAttackers", Tone.Red, report.AttackerMembers.Values, report.isDefinedKingdom, isFortReport: false);
        List("RallyDefenders", Tone.Blue, report.DefenderMembers.Values, report.isDefinedKingdom, isFortReport: false);
    }

    /// <summary>
    /// Only the attackers are listed, and the flag keeps the total of kills off their cards.
    /// </summary>
    public void DisplayRallyFortDetails(FortReport report)
    {
        Begin();
        List("RallyAttackers", Tone.Red, report.AttackerMembers.Values, report.isDefinedKingdom, isFortReport: true);
    }

    protected override Node Build() =>
        Theme.Window("RallyBattleDetails", Theme.Banner("rally_field", height: 220), _scrollView = Theme.List());

    protected override void OnDisabled() => Clear();

    /// <summary>
    /// Clearing first matters because List only appends: a second report would otherwise stand
    /// below the first.
    /// </summary>
    private void Begin()
    {
        Clear();
        UIWindow.Show(Node, hideLauncherWindow: false);
    }

    private void Clear()
    {
        _scrollView.Content.DestroyChildren();
        _scrollView.ScrollToStart();
    }

    /// <summary>
    /// A report without a defined kingdom is treated as an arena report, which adds the fifth tier
    /// to each card.
    /// </summary>
    private void List(
        string side,
        Tone tone,
        IEnumerable<RallyMemberReport> members,
        bool isDefinedKingdom,
        bool isFortReport
    )
    {
        Theme.Ribbon(Theme.Title(side), tone).In(_scrollView.Content);
        foreach (var member in members)
            Node.With<UIRallyMemberTroopDetails>()
                .In(_scrollView.Content)
                .Set(member, isArenaReport: !isDefinedKingdom, isFortReport);
    }
}
