namespace Zund.LocalServer.Events;

/// <summary>A week's token shop. It is announced as the week begins.</summary>
/// <param name="Id">The number of its week.</param>
public sealed record Fair(int Id)
{
    public DateTimeOffset StartAt => Calendar.StartOf(Id).AddDays(Table.StartDay);
    public DateTimeOffset CollectFinishAt => StartAt.AddDays(Table.CollectDays);
    public DateTimeOffset FinishAt => StartAt.AddDays(Table.TradeDays);
    public Season Season => Calendar.SeasonAt(StartAt);
    public FairTable.Tokens Tokens => Table.Currencies[Season];
    public IEnumerable<FairTable.Offer> Offers => Table.Offers.Where(offer => (offer.Season ?? Season) == Season);

    private static FairTable Table => FairTable.Instance;

    public static Fair At(DateTimeOffset now) => new(Calendar.WeekOf(now));

    /// <summary>So many of each token by item id, without those that are none.</summary>
    public Dictionary<int, int> Purse(int common, int rare) =>
        new Dictionary<int, int> { [Tokens.Common] = common, [Tokens.Rare] = rare }
            .Where(tokens => tokens.Value > 0)
            .ToDictionary();
}
