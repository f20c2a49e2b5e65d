namespace Zund.Harness;

/// <summary>Chooses at random, but prefers the kinds of thing that it has chosen least, and those that led to new ones.</summary>
internal sealed class Curiosity(Random random)
{
    private const int ChoicesCredited = 3;

    private readonly Dictionary<string, int> _tries = [];
    private readonly Queue<string> _latest = [];

    /// <summary>Offers the options until one is accepted. A hundred rows of one kind weigh as much as a lone button.</summary>
    public bool Try<T>(IEnumerable<T> options, Func<T, string> kindOf, Func<T, bool> accept)
    {
        const int mostOfAKind = 4;
        var kinds = options
            .GroupBy(kindOf)
            .OrderBy(kind => -Math.Log(1 - random.NextDouble()) * (1 + _tries.GetValueOrDefault(kind.Key)));
        if (
            kinds.FirstOrDefault(kind => kind.OrderBy(_ => random.Next()).Take(mostOfAKind).Any(accept))
            is not { } taken
        )
            return false;
        Count(taken.Key);
        return true;
    }

    private void Count(string kind)
    {
        if (_tries.TryAdd(kind, 0))
            foreach (var earlier in _latest)
                _tries[earlier] /= 2;
        _tries[kind]++;
        _latest.Enqueue(kind);
        if (_latest.Count > ChoicesCredited)
            _latest.Dequeue();
    }
}
