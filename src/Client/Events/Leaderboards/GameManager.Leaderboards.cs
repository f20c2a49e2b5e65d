/*
 * Asks the server for leaderboards and passes the replies on through two signals, so a screen must
 * subscribe before it asks. GetLeaderboard fetches the rows of one board, and
 * GetLeaderboardsLeaders the leader of each. A refusal fires the signal too, with empty data, so
 * that listeners are not left waiting.
 */
using static tovo.Events.UILeaderboardButton;

namespace tovo.Core;

public partial class GameManager
{
    /// <summary>The rows of the board that was last asked for; none after a refusal.</summary>
    public static Signal<List<AllianceMember>> UpdateLeaderboardDetails { get; } = new();

    /// <summary>The first of every board, by the boards' names.</summary>
    public static Signal<JsonNode> UpdateLeaderboardsLeaders { get; } = new();

    public void GetLeaderboard(LeaderboardActionType action, LeaderboardRequestFor forWho) =>
        GetLeaderboard(
            response => m_RequestManager.RequestLeaderboard(TypeNameOf(action, forWho), response),
            rows => rows.Select(row => ReadLeaderboardRow(row, row.Long("value"), forWho))
        );

    public void GetLeaderboardsLeaders() =>
        Server.Ask(
            this,
            m_RequestManager.RequestLeaderboardsLeaders,
            accepted: UpdateLeaderboardsLeaders.Fire,
            refused: _ => UpdateLeaderboardsLeaders.Fire(new JsonObject())
        );

    /// <summary>
    /// An alliance's row is read into the same type as a player's; the scope matters just for the
    /// highlight.
    /// </summary>
    private static AllianceMember ReadLeaderboardRow(JsonNode? row, long value, LeaderboardRequestFor forWho) =>
        new(
            value,
            DisplayName.Join(row.Text("allianceAcronym"), row.Text("name")),
            row.Int("avatarId"),
            row.Int("id"),
            row.UInt("rank"),
            row.Text("countryCode", Alliance.NoCountry),
            row.Text("allianceStatus"),
            row.Int("allianceId"),
            row.Int("side")
        )
        {
            // Marks the row that the window pins as the player's own. Alliances are matched by id,
            // players by name.
            IsHighlighted =
                forWho == LeaderboardRequestFor.Alliance
                    ? row.Int("id") == Game.Instance.User.AllianceId
                    : row.Text("name") == Game.Instance.User.Name,
        };

    /// <summary>
    /// The rows are read lazily; spreading them into a list does the reading here, before the
    /// signal fires.
    /// </summary>
    private void GetLeaderboard(
        Func<Response, IEnumerator> request,
        Func<IEnumerable<JsonNode?>, IEnumerable<AllianceMember>> read
    ) =>
        Server.Ask(
            this,
            request,
            accepted: reply => UpdateLeaderboardDetails.Fire([.. read(reply.GetValue("rows").Elements())]),
            refused: refusal =>
            {
                // The player is told why, then the empty list clears the board.
                Server.Explain(refusal);
                UpdateLeaderboardDetails.Fire([]);
            },
            loader: true
        );
}
