/*
 * Asks for the boards by power, giving GetLeaderboard a request and a function that turns the
 * reply's rows into entries.
 */
using static tovo.Events.UILeaderboardButton;

namespace tovo.Core;

// What nothing calls now.
public partial class GameManager
{
    /// <summary>
    /// Alliances are sorted here, highest power first, whereas the players' rows keep the order of
    /// the reply.
    /// </summary>
    public void GetAlliancesByPowerForLeaderboard() =>
        GetLeaderboard(
            m_RequestManager.RequestAlliancesByPower,
            rows =>
                rows.Select(row => new AllianceMember(
                        row.Int("power"),
                        DisplayName.Join(row.Text("acronym"), row.Text("name"))
                    ))
                    .OrderByDescending(row => row.Value)
        );

    public void GetPlayersByPowerForLeaderboard() =>
        GetLeaderboard(
            m_RequestManager.RequestPlayersByPower,
            rows => rows.Select(row => ReadLeaderboardRow(row, row.Int("power"), LeaderboardRequestFor.Kingdom))
        );
}
