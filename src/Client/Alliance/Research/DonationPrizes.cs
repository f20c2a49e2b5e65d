namespace tovo.Alliances;

/// <summary>The prize item ids of the donation rankings, by rank.</summary>
public sealed class DonationPrizes(JsonNode? json)
{
    public Dictionary<uint, List<string>> DailyPrizes { get; } = ReadRanges(json.GetValue("daily"));
    public Dictionary<uint, List<string>> WeeklyPrizes { get; } = ReadRanges(json.GetValue("weekly"));

    // A key is one rank or a range of them: "3", "4-10".
    private static Dictionary<uint, List<string>> ReadRanges(JsonNode? ranges)
    {
        var prizes = new Dictionary<uint, List<string>>();
        foreach (var (key, range) in ranges.Members())
        {
            var bounds = Array.ConvertAll(key.Trim('"').Split('-'), bound => ConvertJson.ToUInt32(bound));
            var items = range.GetValue("items").Elements().Where(item => item.Has("id"));
            for (var rank = bounds[0]; rank <= bounds[^1]; rank++)
                prizes[rank] = [.. items.Select(item => item.Text("id"))];
        }
        return prizes;
    }
}
