using Zund.LocalServer.Chat;
using Zund.LocalServer.Royale;

namespace Zund.LocalServer.Reports;

/// <summary>How any area tells a player what has happened.</summary>
public static class Filing
{
    public const int MostReports = 100;

    private sealed class Counter
    {
        public int LastId { get; set; }
    }

    /// <summary>Files a report and announces it. The oldest makes room for it, but for those of a match. Lords read none, so they get none.</summary>
    /// <param name="details">Usually an anonymous object.</param>
    public static void FileReport(this Player player, string type, object details)
    {
        if (player.IsLord)
            return;
        var id = ++player.Get<Counter>().LastId;
        var report = new Report(id, type, player.Now, Wire.ToJson(details))
        {
            IsOfMatch = player.IsInArena() && type is "attack" or "gather" or "scout",
        };
        player.Push("onNewReport", new { report = player.Set(report, id) });
        var lasting = player.PeekAll<Report>().Where(other => !other.IsOfMatch).ToList();
        if (lasting.Count <= MostReports)
            return;
        player.Remove<Report>(lasting[0].Id);
        if (!lasting[0].Read)
            player.PushUnreadCounts();
    }

    /// <summary>Sets all three of the client's counters. It counts new arrivals by itself, so this must follow them.</summary>
    public static void PushUnreadCounts(this Player player)
    {
        var unread = player.PeekAll<Report>().Where(report => !report.Read).ToList();
        player.Push(
            "onRefreshUnreadMessages",
            new
            {
                unreadReports = unread.Count,
                unreadReportsOfMatch = unread.Count(report => report.IsOfMatch),
                unreadConversations = player.PeekAll<Conversation>().Count(conversation => conversation.IsUnread),
                systemMessages = player.PeekAll<SystemMessage>().Count(message => !message.Read),
            }
        );
    }
}
