/*
 * Shows one alliance member with rank, name and points, and a button that opens a message to him.
 * AddRows creates a row for each member and fills it through Set, which also keeps the id and name
 * that WriteMail needs later.
 */
namespace tovo.Events;

/// <summary>A member's points, and a button to write to him.</summary>
public sealed class UIGameEventAllianceMemberDisplay : View
{
    private Label _rank = null!;
    private Label memberName = null!;
    private Label points = null!;
    private Button mailButton = null!;
    private Node border = null!;
    private string userName = "";
    private int userId;

    /// <summary>
    /// Appends to the grid without clearing it. Ranks follow the order of the members given, from
    /// 1, so they must come sorted.
    /// </summary>
    public static void AddRows(Node grid, IEnumerable<JsonNode?> members)
    {
        UIGameEventAllianceMemberDisplay? last = null;
        foreach (var (index, member) in members.Index())
        {
            (last = Node.With<UIGameEventAllianceMemberDisplay>().In(grid)).Set(member);
            last._rank.ShowRank($"{index + 1}");
        }
        // The last row needs no line below it. With no members there is no last row, and nothing
        // happens.
        last?.border.SetActive(false);
    }

    public void Set(JsonNode? member)
    {
        (userId, userName) = (member.Int("id"), member.Text("name"));
        (memberName.Text, points.Text) = (userName, Utils.FormatNumber(member.Long("points")));
        // The player cannot write to himself.
        mailButton.Interactable = userId != Game.Instance.User.Id;
    }

    protected override Node Build() =>
        Ui.Column(
            Ui.Row(
                    Theme.Gap,
                    EventWidgets.Rank(out _rank),
                    memberName = Theme.Strong().Plain().OneLine().Grow(),
                    points = Theme.Strong().Tint(Palette.Good),
                    mailButton = Theme.IconButton("mail_icon", WriteMail, size: 84)
                )
                .Pad(0, 8),
            border = EventWidgets.Line()
        );

    private void WriteMail() => GameManager.Instance.ComposeMessage(new DestinationUser(userId, userName));
}
