namespace tovo.City;

/// <summary>The gold price of finishing a timer at once.</summary>
public sealed class InstantBuildCosts(JsonNode? json)
{
    private readonly (int Seconds, int Cost)[] _steps =
    [
        .. json.Elements()
            .Where(step => step.Has("time") && step.Has("amount"))
            .Select(step => (step.Int("time"), step.Int("amount"))),
    ];

    public int getGoldNeeded(int realTime)
    {
        foreach (var step in _steps)
        {
            if (step.Seconds >= realTime)
                return step.Cost;
        }
        if (_steps is not [.., { Seconds: > 0 } last])
            return 0;

        // The server prices with a single-precision rate, and the two prices must agree.
        var rate = (float)last.Cost / last.Seconds;
        return (int)Math.Floor(realTime * (double)rate);
    }
}
