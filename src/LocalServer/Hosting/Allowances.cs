namespace Zund.LocalServer;

/// <summary>How often somebody may do what harms others when it is done without end.</summary>
/// <param name="AtOnce">So many times without a pause.</param>
/// <param name="Pace">Then once in that time.</param>
public sealed record Allowance(string What, int AtOnce, TimeSpan Pace);

/// <summary>What has been used up of everybody's allowances. It is forgotten when the server stops.</summary>
internal sealed class Allowances
{
    private const int MostKept = 1000;

    private readonly Dictionary<(Allowance, object), DateTimeOffset> _spentUntil = [];

    /// <param name="times">More than is left may be used at once, and is waited for afterwards.</param>
    public bool Use(Allowance allowance, object who, DateTimeOffset now, double times = 1)
    {
        var spent = _spentUntil.GetValueOrDefault((allowance, who));
        if (spent < now)
            spent = now;
        if (spent > now + allowance.Pace * (allowance.AtOnce - 1))
            return false;
        if (_spentUntil.Count >= MostKept)
            Tidy(now);
        _spentUntil[(allowance, who)] = spent + allowance.Pace * times;
        return true;
    }

    private void Tidy(DateTimeOffset now)
    {
        foreach (var (key, _) in _spentUntil.Where(spent => spent.Value <= now).ToList())
            _spentUntil.Remove(key);
    }
}
