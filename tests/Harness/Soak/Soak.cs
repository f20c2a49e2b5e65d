/*
 * Drives a random player, and perhaps a rival on a second client, through a run of steps and
 * gathers faults and counts in a tally. Run builds the game and calls PlayFor, where each stage of
 * a step goes through Attempt, so an exception is recorded and the next stage still runs. Check
 * compares client and server at intervals, and StartOver logs in anew when it fails. Subscriptions
 * made in the constructor feed the trail and the tally between those stages, and Report writes the
 * trail out with the first fault of each kind.
 */
using System.Collections.Concurrent;
using System.Text.RegularExpressions;
using Zund.LocalServer;
using Zund.LocalServer.Heroes;

namespace Zund.Harness;

/// <summary>Lets the random player loose, checks the game at intervals, and goes on after a fault to find the next.</summary>
public sealed partial class Soak
{
    private const int StepsPerCheck = 100;
    private const int MovesShown = 8;
    /// <summary>
    /// Counts kinds of fault, not occurrences, since repeats never enter the set.
    /// </summary>
    private const int MostFaults = 25;
    /// <summary>
    /// One key for both comparisons, so that their counts add up.
    /// </summary>
    private const string Comparisons = "comparisons before a log-in";

    private readonly Play _game;
    private readonly RandomPlayer _player;
    private readonly SoakRun _run;
    private readonly TextWriter _output;
    /// <summary>
    /// Moves and requests since the last check that passed.
    /// </summary>
    private readonly ConcurrentQueue<string> _trail = [];
    /// <summary>
    /// Messages stripped of their particulars, each with the method that threw the inner exception,
    /// if there is one.
    /// </summary>
    private readonly HashSet<string> _faults = [];
    private readonly SoakTally _tally = new();
    private List<string> _showing = [];
    private int _step;
    private Guest? _rival;
    private IDisposable _comparing;

    private Soak(Play game, SoakRun run, TextWriter output)
    {
        (_game, _player, _run, _output) = (game, new RandomPlayer(game, run.Seed, run.HasBadLink), run, output);
        _player.Moving += Remember;
        _player.Suffering += mishap => _tally.Events.Tick(mishap);
        // Wrapped in Attempt, so that a difference is reported here and does not break off the
        // player's move.
        _player.RiskingLogIn += () => Attempt(CompareBeforeLogIn);
        _comparing = GameManager.LoggingIn.Subscribe(CompareAtLogIn);
        Input.Pressed.Subscribe(NotePress);
        tovo.Net.Server.Refused.Subscribe(CompareRefusal);
        game.Server.Received += (route, body) => Remember($"    {route.Split('.')[^1]} {body.ToJsonString()}");
    }

    /// <summary>Set among the statics of the rival's client only.</summary>
    private static RandomPlayer? RivalsHands { get; set; }

    /// <summary>Writes each kind of fault once, with the moves before it.</summary>
    public static SoakTally Run(SoakRun run, TextWriter output)
    {
        var world = run.HasFullWorld ? WorldSize.Full : WorldSize.Few;
        using var game = Tolerant(Play.From(run.Save, world, new LeadersArea(run.Leaders), new Auditor()));
        game.Server.LordsAct = true;
        var (soak, seed) = (new Soak(game, run, output), run.Seed);
        // Do runs within the rival's client, so the assignment reaches that client's statics;
        // LetRivalMove must read them the same way.
        if (run.HasRival)
            soak._rival = game.Join(Saves.Midgame).Do(rival => RivalsHands = new RandomPlayer(Tolerant(rival), -seed));
        soak.PlayFor(run.Steps, run.Haunt);
        return soak.Summarise();
    }

    [GeneratedRegex(@"\d+|The screen shows.*")]
    private static partial Regex Particulars();

    private static Play Tolerant(Play game) =>
        game.Tolerate("connected to both services")
            .Tolerate("link account error")
            .Tolerate("Help for")
            .Tolerate("Error QueryGate");

    private void PlayFor(int steps, string haunt)
    {
        // A run of 250 steps is checked at 100, 200 and 250. It ends early when the faults reach
        // their limit, or when both a check and the fresh start after it fail.
        while (_step < steps && _faults.Count < MostFaults)
        {
            _step++;
            Attempt(() => ReturnTo(haunt));
            Attempt(_player.Step);
            Attempt(LetRivalMove);
            Attempt(LookAround);
            Attempt(WatchFront);
            if ((_step % StepsPerCheck == 0 || _step == steps) && !Attempt(Check) && !Attempt(StartOver))
                return;
        }
    }

    private void ReturnTo(string haunt)
    {
        // Goes back only when nothing is open, so that a screen the player is busy with is left
        // alone.
        if (haunt == "" || ScreenList.Showing().Count > 0 || !_game.Shows(haunt))
            return;
        Remember($"back to {haunt}");
        _game.TapAt(_game.Find(haunt).Widget.ScreenRect.Center);
    }

    private void LetRivalMove()
    {
        // Without a rival the result is null, and nothing is remembered.
        if (_rival?.Read(_ => RivalsHands!.StepCalmly()) is { } move)
            Remember($"  the rival: {move}");
    }

    private void LookAround()
    {
        var before = _showing;
        _showing = ScreenList.Showing();
        if (_game.Flow?.Node is { } flow && flow.GetInChildren<LessonCard>() != null)
            _showing.Add($"{flow.Name} {nameof(LessonCard)}");
        // Ticks only what the last look did not show: after A, a look at A and B counts B alone. A
        // screen that stays open counts once.
        foreach (var screen in _showing.Except(before))
            _tally.Visits.Tick(screen);
        // Drawing is slow, but some faults show only then.
        if (_step % 40 == 0)
            Renderer.Snapshot(54).Dispose();
    }

    private void Check()
    {
        Remember("check");
        // The link comes first, for without it client and server could not come to agree.
        _player.MendLink();
        _game.ShouldRecover().ShouldAgreeWithServer();
        if (!LostOrders.AreSettled)
            throw new PlayException("Nobody has asked what became of an order whose answer was lost");
        Remember("check the rival, if there is one");
        _rival?.Do(rival => rival.ShouldRecover().ShouldAgreeWithServer());
        _tally.Events.Tick("checks");
        // Reached only if all the above held; after a failure the trail is still whole when Report
        // writes it.
        _trail.Clear();
    }

    /// <summary>A log-in would wipe out the traces of a fault.</summary>
    private void CompareBeforeLogIn()
    {
        if (!_player.HasGoodLink)
            return;
        _tally.Events.Tick(Comparisons);
        _game.ShouldAgreeWithServer(inPassing: true);
    }

    /// <summary>The client logs in of its own accord, so there is no waiting for what is on its way.</summary>
    private void CompareAtLogIn()
    {
        _tally.Events.Tick("log-ins");
        // With work still under way, client and server may rightly differ.
        if (!_player.HasGoodLink || !MainThread.IsIdle || GameManager.Instance.WaitingTasks > 0)
            return;
        _tally.Events.Tick(Comparisons);
        // Differences are logged, not thrown, so the log-in that raised the event goes on.
        foreach (var difference in Ledger.Differences(_game, ledger => !ledger.IsBeingEdited && !ledger.ChangesByLogIn))
            Serilog.Log.Error("Before a log-in, {Difference:l}", difference);
    }

    /// <summary>What the player is told has failed must not have been done. A link has no number before its log-in.</summary>
    private void CompareRefusal(Order order)
    {
        if (
            PomeloManager.Instance.HasEntered && _game.Server.HasDone(int.Parse(order.UserId), order.Link, order.Number)
        )
            Serilog.Log.Error("{Route} counts as refused, but has been done", order.Route);
    }

    /// <summary>A new log-in clears most faults, which would otherwise be found again at every check.</summary>
    private void StartOver()
    {
        // Unsubscribed while logging in, since the state is already known to be at fault and would
        // be compared again.
        _comparing.Dispose();
        GameManager.Instance.InitGame();
        _comparing = GameManager.LoggingIn.Subscribe(CompareAtLogIn);
        _rival?.Do(_ => GameManager.Instance.InitGame());
        // Decides whether the run goes on: if this throws, Attempt returns false and PlayFor
        // stops.
        Check();
    }

    private void Remember(string move) => _trail.Enqueue($"  {_step}: {move}");

    /// <summary>
    /// False means that the action threw, even if the fault is a known one and nothing is written.
    /// </summary>
    private bool Attempt(Action action)
    {
        try
        {
            action();
            return true;
        }
        catch (Exception fault)
        {
            // Numbers are cut out, so "swallowed on Slot 3" and "swallowed on Slot 12" count as
            // one kind, and only the first is reported.
            if (_faults.Add(Particulars().Replace(fault.Message, "") + fault.InnerException?.TargetSite))
                Report(fault);
            return false;
        }
    }

    private void Report(Exception fault)
    {
        var name = $"Soak.{_run.Save}.{_run.Seed}.{_step}";
        var picture = Play.SaveFailure(name);
        _rival?.Do(_ => Play.SaveFailure($"{name}.rival"));
        File.WriteAllLines(Path.ChangeExtension(picture, "txt"), _trail);
        // The run is listed with its steps cut to the present one, so that repeating it ends where
        // the fault arose. Only the first line of the message is kept, without its account of the
        // screen.
        _tally.Faults.Add($"{_run with { Steps = _step }}: {fault.Message.Split('\n')[0].Split(". The screen")[0]}");
        _output.WriteLine($"FAULT at step {_step} of {_run}: {GalleryRunner.Describe(fault)}");
        _output.WriteLine(string.Join('\n', _trail.TakeLast(MovesShown)));
        _output.WriteLine($"  The screen is in {picture}; the moves since the last check are beside it.\n");
    }

    private SoakTally Summarise()
    {
        var refusals = _game.Logged.Where(line => line.Contains(": Refused "));
        _tally.Steps = _step;
        if (_step < _run.Steps)
            _tally.Faults.Add($"{_run with { Steps = _step }}: the game was past recovery, so the run ended there");
        _tally.Requests.Add(_game.Routes.CountBy(route => route.Split('.')[^1]));
        // Keeps what follows the last dot of the line, without quotation marks, to count refusals
        // by the short name of the route.
        _tally.Refusals.Add(refusals.CountBy(line => line.Split('.')[^1].Replace("\"", "")));
        // Screens never visited enter with zero, while TryAdd leaves the other counts alone. This
        // comes last because All builds every registered window.
        if (GameManager.Instance.IsLoggedIn)
            ScreenList.All().ForEach(screen => _tally.Visits.TryAdd(screen, 0));
        return _tally;
    }
}
