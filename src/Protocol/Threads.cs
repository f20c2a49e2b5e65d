namespace Zund.Protocol;

internal static class Threads
{
    public static Thread Start(string name, Action body)
    {
        var thread = new Thread(() => body()) { Name = name, IsBackground = true };
        thread.Start();
        return thread;
    }

    /// <summary>Runs a caller's code so that its failure cannot take a network thread down.</summary>
    public static void Guard(string what, Action callback)
    {
        try
        {
            callback();
        }
        catch (Exception error)
        {
            Log.Error(error, "{What} failed", what);
        }
    }
}
