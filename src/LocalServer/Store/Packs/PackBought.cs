namespace Zund.LocalServer.Store;

/// <summary>Raised once for each credited purchase, a subscription's renewals included.</summary>
public sealed record PackBought(Pack Pack);
