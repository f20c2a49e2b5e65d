namespace tovo.Events;

/// <summary>Lets a button ignore the second tap of a double tap.</summary>
internal sealed class TapGuard
{
    private const float Pause = 0.5f;
    private double lastTime = -1;

    public bool Accepts()
    {
        if (Clock.Time - lastTime < Pause)
            return false;
        lastTime = Clock.Time;
        return true;
    }
}
