namespace Zund.LocalServer;

/// <summary>An order of players, the highest score first. Keep it in a static field: the server then keeps it sorted.</summary>
/// <param name="includes">Who takes part, if not everyone. Like the score, it may read only the summary.</param>
public sealed class Ranking(Func<PlayerSummary, long> score, Func<PlayerSummary, bool>? includes = null)
    : IComparer<PlayerSummary>
{
    public static Ranking ByPower { get; } = new(player => player.Power);

    public long ScoreOf(PlayerSummary player) => score(player);

    public bool Includes(PlayerSummary player) => includes?.Invoke(player) ?? true;

    public int Compare(PlayerSummary? x, PlayerSummary? y) => (score(y!), x!.Id).CompareTo((score(x), y!.Id));
}
