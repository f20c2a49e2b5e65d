namespace Zund.LocalServer.Store;

/// <summary>A purchase at the black market.</summary>
public sealed record MarketDealMade;
