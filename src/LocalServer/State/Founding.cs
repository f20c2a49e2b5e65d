namespace Zund.LocalServer;

/// <summary>All that the untouched land and the untouched lords follow from. Fixed when a save is first opened.</summary>
/// <param name="HasIdlers">Whether a third of the lords play seldom. In older worlds all grow by the calendar.</param>
internal sealed record Founding(int Seed, int LordCount, DateTimeOffset At, bool HasIdlers = false)
{
    public static Founding Of(ServerOptions options, DateTimeOffset now) =>
        new(
            options.RandomSeed ?? Random.Shared.Next(),
            (int)options.World,
            now - (options.Seed ?? LocalServer.Seed.New).Age(),
            HasIdlers: true
        );
}
