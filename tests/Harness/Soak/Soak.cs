using System.Collections.Concurrent;
using System.Text.RegularExpressions;
using Zund.LocalServer.Heroes;

namespace Zund.Harness;

/// <summary>Lets the random player loose, checks the game at intervals, and goes on after a fault to find the next.</summary>
public sealed partial class Soak
{
    private const int StepsPerCheck = 100;
    private const int MovesShown = 8;
    private const int MostFaults = 25;

    private readonly Play _game;
    private readonly RandomPlayer _player;
    private readonly string _name;
    private readonly TextWriter _output;
    private readonly ConcurrentQueue<string> _trail = [];
    private readonly HashSet<string> _faults = [];
    private readonly SortedDictionary<string, int> _visits = new(StringComparer.Ordinal);
    private List<string> _showing = [];
    private int _step;
    private Guest? _rival;

    private Soak(Play game, int seed, string name, TextWriter output)
    {
        (_game, _player, _name, _output) = (game, new RandomPlayer(game, seed), name, output);
        _player.Moving += Remember;
        game.Server.Received += (route, body) => Remember($"    {route.Split('.')[^1]} {body.ToJsonString()}");
    }

    /// <summary>Set among the statics of the rival's client only.</summary>
    private static RandomPlayer? RivalsHands { get; set; }

    /// <summary>Writes each kind of fault once, with the moves before it, and a summary. True if it found none.</summary>
    /// <param name="withRival">A second client taps at random in the same world.</param>
    /// <param name="haunt">A button of the HUD that is tapped whenever no screen is open, to get deep into one area.</param>
    public static bool Run(
        Saves save,
        int seed,
        int steps,
        TextWriter output,
        Leaders leaders = Leaders.Lord,
        bool withRival = false,
        string haunt = ""
    )
    {
        using var game = Tolerant(Play.From(save, new LeadersArea(leaders)));
        game.Server.LordsAct = true;
        var soak = new Soak(game, seed, $"Soak.{save}.{seed}", output);
        if (withRival)
            soak._rival = game.Join(Saves.Midgame).Do(rival => RivalsHands = new RandomPlayer(Tolerant(rival), -seed));
        soak.PlayFor(steps, haunt);
        soak.Summarise();
        return soak._faults.Count == 0;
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
        while (_step < steps && _faults.Count < MostFaults)
        {
            _step++;
            Attempt(() => ReturnTo(haunt));
            Attempt(_player.Step);
            Attempt(() => _rival?.Do(_ => RivalsHands!.StepCalmly()));
            Attempt(LookAround);
            if ((_step % StepsPerCheck == 0 || _step == steps) && !Attempt(Check) && !Attempt(StartOver))
                return;
        }
    }

    private void ReturnTo(string haunt)
    {
        if (haunt == "" || ScreenList.Showing().Count > 0 || !_game.Shows(haunt))
            return;
        Remember($"back to {haunt}");
        _game.TapAt(_game.Find(haunt).Widget.ScreenRect.Center);
    }

    private void LookAround()
    {
        var before = _showing;
        _showing = ScreenList.Showing();
        foreach (var screen in _showing.Except(before))
            _visits[screen] = _visits.GetValueOrDefault(screen) + 1;
        // Drawing is slow, but some faults show only then.
        if (_step % 40 == 0)
            Renderer.Snapshot(54).Dispose();
    }

    private void Check()
    {
        Remember("check");
        _player.MendLink();
        _game.ShouldRecover().ShouldAgreeWithServer();
        _rival?.Do(rival => rival.ShouldRecover().ShouldAgreeWithServer());
        _trail.Clear();
    }

    /// <summary>A new log-in clears most faults, which would otherwise be found again at every check.</summary>
    private void StartOver()
    {
        GameManager.Instance.InitGame();
        Check();
    }

    private void Remember(string move) => _trail.Enqueue($"  {_step}: {move}");

    private bool Attempt(Action action)
    {
        try
        {
            action();
            return true;
        }
        catch (PlayException fault)
        {
            if (_faults.Add(Particulars().Replace(fault.Message, "") + fault.InnerException?.TargetSite))
                Report(fault);
            return false;
        }
    }

    private void Report(PlayException fault)
    {
        var picture = Play.SaveFailure($"{_name}.{_step}");
        File.WriteAllLines(Path.ChangeExtension(picture, "txt"), _trail);
        _output.WriteLine($"FAULT at step {_step}: {GalleryRunner.Describe(fault)}");
        _output.WriteLine(string.Join('\n', _trail.TakeLast(MovesShown)));
        _output.WriteLine($"  The screen is in {picture}; the moves since the last check are beside it.\n");
    }

    private void Summarise()
    {
        var routes = _game.Routes.CountBy(route => route.Split('.')[^1]).OrderBy(route => route.Key);
        var refusals = _game
            .Logged.Where(line => line.Contains(": Refused "))
            .CountBy(line => line.Split('.')[^1].Replace("\"", ""));
        _output.WriteLine($"{_name}: {_step} steps, {Clock.FrameCount} frames, {_faults.Count} kinds of fault");
        _output.WriteLine($"Requests: {Tally(routes)}");
        _output.WriteLine($"Refusals: {Tally(refusals)}");
        _output.WriteLine($"Screens reached: {Tally(_visits)}");
        var missed = ScreenList.All().Except(_visits.Keys).Order().ToLookup(ScreenList.WithoutOpener.Contains);
        _output.WriteLine($"Not reached: {string.Join(", ", missed[false].DefaultIfEmpty("none"))}");
        _output.WriteLine($"Not reached, as no button leads there: {string.Join(", ", missed[true])}");

        static string Tally(IEnumerable<KeyValuePair<string, int>> counts) =>
            string.Join(", ", counts.Select(count => $"{count.Key} {count.Value}"));
    }
}
