/// <summary>A free resource field. An update replaces all of it: what it omits goes back to its default.</summary>
public partial class GatherPointCacheResource(JsonNode? details) : MapCacheResource(details)
{
    /// <summary>-1 while unknown.</summary>
    public int ResourceQuantity { get; private set; }
    public JsonArray? Items { get; private set; }

    public override void ConstructResource(JsonNode? details)
    {
        base.ConstructResource(details);
        MapResourceType = ResourceTypeOf(details.Int("type"));
        ResourceQuantity = details.Int("quantity", -1);
        Items = details.GetValue("items") is { } items ? items as JsonArray : [];
        OutpostRuins = ArenaOutpostRuinsDetails.Read(details.GetValue("player"));
    }

    public override string GetDisplayName_RichText() => $"<b>{GetResourceName_Localized()}</b> ";
}
