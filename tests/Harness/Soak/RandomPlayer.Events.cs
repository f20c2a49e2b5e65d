/*
 * Opens the events' prizes, history, scores and rules, the token shop and the leaderboards, one
 * per visit. Most are plain walks by button names; the war's rules need a certain weekday, and the
 * shop needs tokens, so those are arranged first.
 */
using Zund.LocalServer.Events;
using Zund.LocalServer.Items;

namespace Zund.Harness;

// The events, their shops and the boards.
internal sealed partial class RandomPlayer
{
    private void VisitEvents()
    {
        BackOut();
        TakeOneOf(
            ReadEventPrizes,
            ReadEventHistory,
            ReadMembersScores,
            ReadWarRules,
            ReadArenaRules,
            TradeTokens,
            ReadShopRules,
            ListBoards,
            ReadBoard
        );
    }

    private void ReadEventPrizes() => Walk("EventsButton", "ArenaEventTitle", "EventViewAllPrizes");

    private void ReadEventHistory() => Walk("EventsButton", "PlayerEventButton", "EventTabHistory", "View Prize");

    private void ReadMembersScores() => Walk("EventsButton", "ArenaEventTitle", "EventViewAllMembers");

    private void ReadArenaRules() => Walk("EventsButton", "ArenaEventTitle", "EventHowItWorks");

    private void ReadWarRules()
    {
        // The walk is made only if the player is back in the city on that day.
        if (ComeBackOn(DayOfWeek.Friday))
            Walk("EventsButton", "KvkEventTitle", "EventHowItWorks");
    }

    private void ReadShopRules() => Walk("EventsButton", "Shop Event", "EventHowItWorks");

    private void TradeTokens()
    {
        // The purse is taken from the fair at the server's present time, so that its tokens suit
        // the shop now open.
        Arrange(() => Server.With(player => player.Get<Inventory>().Give(Fair.At(player.Now).Purse(40, 10))));
        Walk("EventsButton", "Shop Event", "ShopEventTrade");
    }

    private void ListBoards() => Walk("MoreButton", "MoreMenuLeaderboards");

    private void ReadBoard() =>
        Walk("MoreButton", "MoreMenuLeaderboards", OneOf("playersByTroopsKilled", "alliancesByTroopsKilled"), "Avatar");

    /// <summary>A client learns of most events only when it logs in.</summary>
    private bool ComeBackOn(DayOfWeek day)
    {
        if (!HasGoodLink)
            return false;
        Note($"come back on {day}");
        // Raised before the log-in, while listeners can still act on the state it may change.
        RiskingLogIn?.Invoke();
        // Days until the next such weekday, from 0 to 6: Monday to Friday is (5 - 1 + 7) % 7 = 4,
        // Saturday to Friday 6, and Friday itself 0. Adding 7 keeps the remainder from going
        // negative.
        _game.Minimise(TimeSpan.FromDays((day - Now.DayOfWeek + 7) % 7));
        Linger(seconds: 4);
        return IsInCity;
    }
}
