namespace tovo.Net;

// What nothing calls now.
public static partial class NTPTime
{
    public static DateTime GetTime()
    {
        var offset = GetOffset();
        return Clock.UtcNow + offset;
    }
}
