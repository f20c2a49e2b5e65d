namespace tovo.Store;

/// <summary>Names a pack, also one that is no longer on offer.</summary>
public class StorePackInfo(JsonNode? json)
{
    public int InternalId { get; } = json.Int("internalId");
    public string BundleName { get; } = json.Text("bundleName");
    public string PackName { get; } =
        json.GetValue("specialTitle")?.AsText() is { } term
            ? Localization.Get(term.Contains("Title") ? term : term + "Title")
            : Utils.FormatGold(json.Long("gold"));
}
