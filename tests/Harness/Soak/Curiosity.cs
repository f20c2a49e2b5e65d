namespace Zund.Harness;

/// <summary>Chooses at random, but prefers the kinds of thing that it has chosen least.</summary>
internal sealed class Curiosity(Random random)
{
    private readonly Dictionary<string, int> _tries = [];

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
        _tries[taken.Key] = _tries.GetValueOrDefault(taken.Key) + 1;
        return true;
    }
}
