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

    /// <summary>Two taps on one spot, a few frames apart. The second hits whatever is there by then.</summary>
    public Play TapTwice(string target)
    {
        var point = Reach(target, () => Sight.Matching(target), 0);
        PressAt(point);
        Input.ReleasePointer();
        return Frames(3).TapAt(point);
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
