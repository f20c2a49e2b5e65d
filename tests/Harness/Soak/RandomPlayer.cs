namespace Zund.Harness;

/// <summary>A restless player on a bad line. The same seed makes the same choices.</summary>
internal sealed partial class RandomPlayer
{
    private readonly Play _game;
    private readonly Random _random;
    private readonly Curiosity _curiosity;
    private readonly (int Weight, Action Move)[] _moves;
    private readonly bool _hasBadLink;
    private bool _isUnlucky;
    private string _lastMove = "";

    public RandomPlayer(Play game, int seed, bool hasBadLink = false)
    {
        _hasBadLink = hasBadLink;
        (_game, _random) = (game, new Random(seed));
        _curiosity = new Curiosity(_random);
        game.BeforeReplies = CutIfDue;
        _moves =
        [
            (720, TapSomething),
            (50, TapAnywhere),
            (60, Drag),
            (20, TurnWheel),
            (15, Type),
            (50, Escape),
            (20, JumpClock),
            (10, ReceiveGift),
            (20, VisitLeaders),
            (20, VisitAlliance),
            (15, StirUpWar),
            (15, SeeToAccount),
            (25, UseTheMap),
            (30, TourMap),
            (30, TourWar),
            (1, GoBroke),
            (30, ComeBackForALesson),
            (10, MeetOtherHuman),
            (3, QueueForArena),
            (80, RoamArena),
            (10, VisitStore),
            (6, VisitEvents),
            (6, SeeToMail),
            (30, Lag),
            (4, Resize),
            (3, SufferMishap),
        ];
    }

    /// <summary>Says what the player is about to do.</summary>
    public event Action<string>? Moving;

    public void Step()
    {
        // Mishaps come in spells, so that they meet each other, and so that calm stretches let errors add up.
        if (Chance(_isUnlucky ? 0.02 : 0.004))
            _isUnlucky = !_isUnlucky;
        if (_isUnlucky && Chance(0.08))
            OneOf<Action>(SufferMishap, Lag)();
        if (_hasBadLink && Chance(0.015))
            OneOf<Action>(CutLinkInNextRequest, CutLinkInNextRequest, CutLink)();
        // At his usual pace he would skip the tutorial with his first three taps.
        if (_game.Flow != null)
            _game.Wait(0.6);
        var roll = _random.Next(_moves.Sum(move => move.Weight));
        if (_game.Flow == null || Chance(0.6) || !HeedTutorial())
            _moves.First(move => (roll -= move.Weight) < 0).Move();
        // Often the next move comes while a screen is still opening or a reply is on its way.
        _game.Frames(OneOf(0, 1, 2, 3, 3, 3), perSecond: 6);
        TendLink();
    }

    /// <summary>Only plays, and leaves the clock and the link to the other client.</summary>
    /// <returns>What he did.</returns>
    public string StepCalmly()
    {
        (Chance(0.93) ? TapSomething : (Action)Escape)();
        _game.Frames(1, perSecond: 6);
        return _lastMove;
    }

    public T Choose<T>(IReadOnlyList<T> options) => options[_random.Next(options.Count)];

    private void Note(string move)
    {
        _lastMove = move;
        Moving?.Invoke(move);
    }

    private bool Chance(double probability) => _random.NextDouble() < probability;

    private T OneOf<T>(params T[] options) => options[_random.Next(options.Length)];
}
