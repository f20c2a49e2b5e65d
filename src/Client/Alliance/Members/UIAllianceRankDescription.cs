/*
 * Shows for one rank which privileges it has. The Privileges table drives everything: it gives the
 * rows, their icons and the marks, one mark for each entry at the same index. Build lays the rows
 * out once, and Set then changes only the marks, badge, title and adviser for the rank asked for.
 */
namespace tovo.Alliances;

/// <summary>What the members of one rank may do.</summary>
public sealed class UIAllianceRankDescription : View
{
    private const string accessGranted = "mark_check";
    private const string accessNonGranted = "mark_x";

    /// <summary>
    /// A rank has a privilege from LeastRank upwards. A new entry brings its own row and mark, and
    /// needs a text under "Privilege." followed by its name.
    /// </summary>
    private static readonly (string Name, string Icon, int LeastRank)[] Privileges =
    [
        ("privateMessaging", "mail_icon", AllianceRanks.Recruit),
        ("goToUser", "icon_map", AllianceRanks.Knight),
        ("promoteMembers", "arrow_up", AllianceRanks.Knight),
        ("demoteMembers", "arrow_down", AllianceRanks.Knight),
        ("inviteNewMembers", "icon_members", AllianceRanks.Officer),
        ("approveApplications", "icon_scroll", AllianceRanks.Officer),
        ("changeAllianceStatus", "alliance_gate_open", AllianceRanks.Officer),
        ("viewLoginActivity", "icon_clock", AllianceRanks.Officer),
        ("kickMembers", "alliance_kick", AllianceRanks.Officer),
        ("transferLeadership", "icon_crown", AllianceRanks.Leader),
    ];

    /// <summary>
    /// Made with the object and not in Build, so the marks exist when Row places them by index.
    /// </summary>
    private readonly Image[] _marks = [.. Privileges.Select(privilege => Theme.Icon(size: 64).Named(privilege.Name))];
    private Node rank5Demote = null!;
    private Image adviser = null!;
    private Image _badge = null!;
    private Label _rank = null!;

    public static void SetAccess(Image sprite, bool hasAccess) =>
        sprite.SpriteName = hasAccess ? accessGranted : accessNonGranted;

    public void Set(uint rank)
    {
        // Runs before the range test, so a rank out of range hides the advice but leaves badge,
        // title and marks as they were.
        rank5Demote.SetActive(rank == AllianceRanks.Leader);
        if (rank is < AllianceRanks.Recruit or > AllianceRanks.Leader)
            return;
        (_badge.SpriteName, _rank.Text) = (AllianceRanks.Badge(rank), AllianceRanks.Title(rank));
        // Pairs by position. A Knight gets checks in the first four rows and crosses in the other
        // six, a Leader ten checks.
        foreach (var (privilege, mark) in Privileges.Zip(_marks))
            SetAccess(mark, rank >= privilege.LeastRank);
        // The number of the player's side begins the sprite name: a side of value 1 gives
        // "1_advisor_circle".
        adviser.SpriteName = $"{(int)Game.Instance.User.PlayerSide}_advisor_circle";
    }

    protected override Node Build() =>
        Theme.Window(
            "RankPrivilegesTitle",
            Theme
                .Banner("alliance_camp", _rank = Theme.Strong(), 320)
                .With(_badge = Theme.Icon(size: 220).Anchor(Align.Center, 0, 34)),
            Theme.Card([.. Privileges.Select(Row)]).Grow(),
            rank5Demote = Theme.Well(
                Ui.Row(Theme.Gap, adviser = Theme.Icon(size: 130), Theme.Body("RankLeaderAdvice").Grow())
            )
        );

    /// <summary>
    /// The index comes from the place in Privileges and picks the mark that Set will pair with the
    /// same entry.
    /// </summary>
    private Node Row((string Name, string Icon, int LeastRank) privilege, int index) =>
        Theme
            .TableRow(index, Theme.Icon(privilege.Icon, 60), Theme.Body($"Privilege.{privilege.Name}"), _marks[index])
            .Grow();
}
