/// <summary>A resource field on which a player's troops are gathering.</summary>
public class GatheringCacheResource(JsonNode? details) : MapCacheResource(details)
{
    public int UserAllianceId { get; private set; }
    public string UserAllianceAcronym { get; private set; } = "";
    public float Speed { get; private set; }
    public JsonNode? Troops { get; private set; }
    public JsonArray? Items { get; private set; }
    public int AmountLeft { get; private set; }

    /// <summary>When that was <see cref="AmountLeft"/>, on the device's clock.</summary>
    public DateTime StartTime { get; private set; }
    public int WatchtowerLevel { get; set; }

    /// <summary>
    /// An update is merged into the record: speed, owner, amount, alliance and troops pass their
    /// current value as the fallback, so what the JSON omits stays. On the first read that fallback
    /// is the initialiser's value, as initialisers run before the base constructor calls this.
    /// </summary>
    public override void ConstructResource(JsonNode? details)
    {
        base.ConstructResource(details);
        Speed = details.Float("gatheringSpeed", Speed);
        MapResourceType = ResourceTypeOf(details.Int("resourceType", (int)MapResourceType));
        // The base call has just set the level from its own key, or to -1, so that is the fallback
        // here and not the level of the previous read.
        Level = details.Int("resourceLevel", Level);
        OwnerID = details.Int("userId", OwnerID);
        OwnerName = details.Text("userName", OwnerName);
        AmountLeft = details.Int("amountLeft", AmountLeft);
        UserAllianceId = details.Int("userAllianceId", UserAllianceId);
        UserAllianceAcronym = details.Text("userAllianceAcronym", UserAllianceAcronym);
        Troops = details.GetValue("troops") ?? Troops;
        // Omitted items keep the old list, while items that are present but no array set it to
        // null.
        if (details.GetValue("items") is { } items)
            Items = items as JsonArray;
        WatchtowerLevel = details.Int("watchtowerLevel", WatchtowerLevel);
        OutpostRuins = ArenaOutpostRuinsDetails.Read(details.GetValue("player"));
        StartTime = details.ToldAt();
    }

    /// <summary>
    /// Alliance ABC and owner Bob give a bold ABC in angle brackets, then Bob. The brackets are
    /// escaped so that they are not read as markup.
    /// </summary>
    public override string GetDisplayName_RichText() =>
        UserAllianceAcronym == "" ? OwnerName : $"<b>{Markup.Escape($"<{UserAllianceAcronym}>")}</b> {OwnerName}";
}
