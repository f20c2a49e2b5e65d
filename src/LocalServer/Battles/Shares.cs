namespace Zund.LocalServer.Battles;

internal static class Shares
{
    /// <summary>Whole shares in proportion to the weights, which add up to the total. None without any weight.</summary>
    public static long[] Split(long total, IReadOnlyList<double> weights)
    {
        var shares = new long[weights.Count];
        var left = weights.Sum(weight => (decimal)weight);
        for (var i = 0; i < shares.Length && left > 0; i++)
        {
            shares[i] = (long)Math.Round(total * ((decimal)weights[i] / left));
            total -= shares[i];
            left -= (decimal)weights[i];
        }
        return shares;
    }
}
