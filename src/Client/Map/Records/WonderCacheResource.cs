/// <summary>A wonder on the map, and its king. It belongs to an alliance and has no owning player.</summary>
public class WonderCacheResource(JsonNode? details) : BuildingCacheResource(details)
{
    public enum WonderStatus
    {
        PROTECTED,
        CONTESTED,
    }

    public WonderType WonderType { get; set; }
    public WonderStatus Status { get; set; }
    public DateTime ExpireAt { get; set; }
    public int KingId { get; set; }
    public string KingName { get; set; } = "";
    public int AvatarId { get; set; }
    public int KingX { get; set; }
    public int KingY { get; set; }
    public int KingK { get; set; }

    /// <summary>
    /// King, avatar and wonder type keep their current value when the details omit them, so a
    /// partial update does not clear them. Status and expiry follow rules of their own.
    /// </summary>
    public override void ConstructResource(JsonNode? details)
    {
        base.ConstructResource(details);
        // Only the exact text "protected" counts as protected, and any other status as contested.
        // Without a status the old one stays.
        if (details.Has("status"))
            Status = details.Text("status") == "protected" ? WonderStatus.PROTECTED : WonderStatus.CONTESTED;
        // An omitted expiry clears the time to DateTime.MinValue, while one that is present but
        // yields no date keeps the previous time.
        ExpireAt = details.Has("expireAt") ? details.Date("expireAt") ?? ExpireAt : DateTime.MinValue;
        KingId = details.Int("kingId", KingId);
        KingName = details.Text("name", KingName);
        AvatarId = details.Int("avatarId", AvatarId);
        KingX = details.Int("kingX", KingX);
        KingY = details.Int("kingY", KingY);
        KingK = details.Int("kingK", KingK);
        WonderType = (WonderType)details.Int("type", (int)WonderType);
    }

    public override string GetDisplayName_RichText()
    {
        var name = WonderDefinition.NameOf(WonderType);
        // Ids below 1 mean no alliance. Alliance 7 with the acronym ABC puts "ABC " before the
        // name.
        return AllianceID >= 1 ? $"{AllianceAcronym} {name}" : name;
    }
}
