using Zund.Protocol;

namespace Zund.Harness;

public sealed partial class Play
{
    private TimeSpan _linkDelay;
    private (int Requests, DateTimeOffset Until) _held;

    /// <summary>From now on replies and pushes wait until that long after the last request, and then come together.</summary>
    public Play OnSlowLink(double seconds = 1.5)
    {
        _linkDelay = TimeSpan.FromSeconds(seconds);
        (_held, Server.Lags) = ((RequestCount, Time.GetUtcNow() + _linkDelay), true);
        return this;
    }

    private void TendSlowLink(Traffic traffic)
    {
        if (_linkDelay == default || _server == null)
            return;
        if (RequestCount == _held.Requests)
        {
            if (Time.GetUtcNow() < _held.Until)
                return;
            Server.Lags = false;
            traffic.WaitUntilSettled();
        }
        OnSlowLink(_linkDelay.TotalSeconds);
    }
}
