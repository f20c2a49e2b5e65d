namespace Zund.LocalServer.City;

public static class InstantBuild
{
    public sealed record Step(int Time, int Amount);

    public static IReadOnlyList<Step> Steps { get; } = Tables.Load<Step[]>("instant-build");

    /// <summary>The gold that finishes so many seconds at once. The rate is single precision, as in the client.</summary>
    public static int GoldFor(int seconds) =>
        Steps.FirstOrDefault(step => step.Time >= seconds)?.Amount
        ?? (int)Math.Floor(seconds * (double)((float)Steps[^1].Amount / Steps[^1].Time));
}
