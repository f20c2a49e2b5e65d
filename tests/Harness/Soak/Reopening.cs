using System.Text.RegularExpressions;
using Zund.LocalServer;

namespace Zund.Harness;

/// <summary>
/// Compares the front screen with the same one hidden and shown again, which reads the player's state afresh. What only
/// the second says should have been said already.
/// </summary>
public static partial class Reopening
{
    /// <summary>Amounts that grow by the second.</summary>
    private const double Tolerance = 0.004;

    /// <summary>The comparison itself takes a while.</summary>
    private const int ClockTolerance = 8;
    private const int DifferencesShown = 8;

    /// <summary>The frontmost window, named screen or modal; none in front of the city, or while a question waits.</summary>
    public static Node? Front
    {
        get
        {
            var manager = GameManager.Instance;
            var modal = manager.uiLayers.Modals.Node.Children.LastOrDefault(node =>
                node.Active && node.Get<UIModalOverlay>() == null
            );
            var screen = manager.ScreenManager.Current
                is { IsTransitioning: false, isVisible: true, IsAside: false } shown
                ? shown.Node
                : null;
            var window =
                UIWindow.current is { Active: true } current && current.Get<UIMainView>() == null ? current : null;
            var front = modal ?? screen ?? window;
            return front != null && (Asks(front) || IsBoard(front) || ShowsItsOwn(front) || ShowsEndedOffer(front))
                ? null
                : front;
        }
    }

    /// <summary>Whether the front screen comes back as it was. One that has lost what it was opened for does not.</summary>
    public static bool IsFaithful(Play game) =>
        Front is { } front && Differences(game, front).Count == 0 && Front == front;

    /// <returns>Where the front screen has not followed what happens; null if it has, or has closed.</returns>
    public static string? FaultAfter(Play game, Action<Play> happen)
    {
        if (Front is not { } front)
            return null;
        try
        {
            happen(game);
        }
        catch (Refusal)
        {
            return null;
        }
        TakeInNews(game);
        return Front == front && Differences(game, front) is { Count: > 0 } differences
            ? $"{front.Name} stays behind: {string.Join(" ", differences.Take(DifferencesShown))}"
            : null;
    }

    private static List<string> Differences(Play game, Node front)
    {
        ForgetProposal(front);
        var (before, news) = (ContentOf(front), GameManager.Instance.Pushes.Arrived);
        Reopen(game, front);
        if (Front != front)
            return [];
        ForgetProposal(front);
        var after = ContentOf(front);
        var differences = Compare(before, after).Count == 0 ? [] : SecondOpinion(game, front, before, after);
        // What changes between the looks is no fault.
        return GameManager.Instance.Pushes.Arrived == news ? differences : [];
    }

    /// <summary>A list may fill more slowly, and a figure may go on changing, such as the stock of a field that troops empty.</summary>
    private static List<string> SecondOpinion(Play game, Node front, List<string> before, List<string> after)
    {
        game.Frames(20, perSecond: 10);
        var later = ContentOf(front);
        // Some take turns with others.
        game.Frames(20, perSecond: 10);
        var last = ContentOf(front);
        var counting = Changing(after, later).Union(Changing(later, last)).ToHashSet();
        return [.. DifferencesTo(after).Intersect(DifferencesTo(later)).Intersect(DifferencesTo(last))];

        List<string> DifferencesTo(List<string> look) => Compare([.. before.Where(IsStill)], [.. look.Where(IsStill)]);
        static IEnumerable<string> Changing(List<string> old, List<string> recent) =>
            old.Except(recent).Select(FormOf).Intersect(recent.Select(FormOf));
        bool IsStill(string line) => !counting.Contains(FormOf(line));
    }

    private static List<string> Compare(List<string> before, List<string> after)
    {
        var stale = before.ToList();
        List<string> missing = [];
        foreach (var line in after)
        {
            if (stale.FindIndex(old => IsAlike(old, line)) is >= 0 and var index)
                stale.RemoveAt(index);
            else
                missing.Add(line);
        }
        return [.. stale.Select(line => $"- {line}"), .. missing.Select(line => $"+ {line}")];
    }

    private static string FormOf(string line) => Figures().Replace(line, "#");

    /// <summary>Lets what has happened arrive, and the screens show it. One may have to ask for what it shows.</summary>
    private static void TakeInNews(Play game)
    {
        var manager = GameManager.Instance;
        game.Frames(8, perSecond: 10);
        for (var (left, isQuiet) = (20, false); left > 0 && !isQuiet; left--)
        {
            var arrived = manager.Pushes.Arrived;
            isQuiet = manager.WaitingTasks == 0;
            // Some pages look at the state once a second.
            game.Frames(11, perSecond: 10);
            isQuiet &= manager.WaitingTasks == 0 && manager.Pushes.Arrived == arrived;
        }
    }

    private static bool Asks(Node front) =>
        front.Get<UIGeneralModal>() != null || front.Get<UIGeneralModalWithConfirmation>() != null;

    /// <summary>In the arena, troops go on to the next item faster than two looks can agree.</summary>
    private static bool ShowsItsOwn(Node front) =>
        front.Get<BattleRoyaleTileGatheringWindow>() != null
        || (front.Get<UIMarchMenu>() != null && GameManager.gameType == GameType.BattleRoyale);

    /// <summary>An offer whose time ends before the player's eyes loses its button, and its card only later.</summary>
    private static bool ShowsEndedOffer(Node front) =>
        front.Get<UIStorePanel>() != null
        && Game.Instance.InAppPurchaseStoreItems.Exists(pack => pack is { HasTimer: true, IsAvailable: false });

    /// <summary>The troops are proposed only as their screen opens, and then stay the player's choice.</summary>
    private static void ForgetProposal(Node front)
    {
        if (
            front.Get<UIWindowSelectTroops>() is { } selection
            && front.GetAllInChildren<Label>().Any(label => label.Term == "ClearButton")
        )
            selection.OnClearButtonPressed();
    }

    /// <summary>The boards are as the server described them when they were opened.</summary>
    private static bool IsBoard(Node front) =>
        front.Get<UIWindowLeaderboards>() != null
        || front.Get<UIModalPickLeaderboardType>() != null
        || front.Get<UIJoinAllianceWindow>() != null;

    private static void Reopen(Play game, Node front)
    {
        if (front.Get<BaseScreen>() is { } screen)
        {
            screen.OnDeactivated(hide: true, destroy: false);
            game.Frames(10, perSecond: 10);
            if (GameManager.Instance.ScreenManager.Current == screen)
                screen.OnActivated();
        }
        else
        {
            front.SetActive(false);
            game.Frames();
            // What a log-in or the end of a match has closed meanwhile stays closed.
            front.SetActive(UIWindow.current == front || UIModal.Instance.HasDisplayedModals);
        }
        game.Frames(12, perSecond: 10);
    }

    private static List<string> ContentOf(Node screen)
    {
        List<string> content = [];
        foreach (var node in Sight.Nodes().Where(node => node.IsWithin(screen) && !IsIncidental(node)))
        foreach (var part in node.Components)
        {
            if (part is Label { Enabled: true, Alpha: > 0, Text: not "" } label)
                content.Add($"text {Thousands().Replace(label.PlainText, "")}");
            else if (part is Image { Enabled: true, SpriteName: { Length: > 0 } sprite })
                content.Add($"sprite {sprite}");
            else if (part is Button { IsUsable: true } button)
                content.Add(
                    $"button {Thousands().Replace(button.Node.GetInChildren<Label>()?.PlainText ?? button.Node.Name, "")}"
                );
        }
        return content;
    }

    /// <summary>
    /// Marks of what is new, arrows, rows that have faded because they are over, and a rally's free places, which only
    /// those who watched it set off still see.
    /// </summary>
    private static bool IsIncidental(Node node) =>
        Sight
            .Upwards(node)
            .Any(above =>
                above.Name is "New" or "Guide Arrow"
                || above.Get<Panel>() is { Alpha: < 0.35f }
                || above.Get<UIRallySlot>() is { State: not UIRallySlot.RallySlotState.Joined }
            );

    private static bool IsAlike(string one, string other)
    {
        if (
            one == other
            || (AnimationFrame().Match(one) is { Success: true } frame && other.StartsWith(one[..frame.Index]))
        )
            return true;
        var (first, second) = (Figures().Matches(one), Figures().Matches(other));
        return first.Count == second.Count
            && FormOf(one) == FormOf(other)
            && first.Zip(second).All(pair => IsNear(pair.First.Value, pair.Second.Value));
    }

    private static bool IsNear(string one, string other)
    {
        if (one.Contains(':') && other.Contains(':'))
            return Math.Abs(SecondsIn(one) - SecondsIn(other)) <= ClockTolerance;
        return double.TryParse(one, out var first)
            && double.TryParse(other, out var second)
            && Math.Abs(first - second) <= Math.Max(Tolerance * Math.Max(first, second), first > 100 ? 1 : 0);
    }

    private static int SecondsIn(string clock) =>
        clock.Split(':').Aggregate(0, (sum, part) => sum * 60 + int.Parse(part));

    [GeneratedRegex(@"(?<=^sprite \D+)\d{3}$")]
    private static partial Regex AnimationFrame();

    /// <summary>What each language sets between the thousands.</summary>
    [GeneratedRegex(@"(?<=\d)[.,\u00A0\u202F](?=\d{3}(?!\d))")]
    private static partial Regex Thousands();

    [GeneratedRegex(@"\d+(:\d\d)+|\d[\d,.]*")]
    private static partial Regex Figures();
}
