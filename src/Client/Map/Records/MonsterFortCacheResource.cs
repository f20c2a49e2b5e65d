/// <summary>A monster fort on the map.</summary>
public class MonsterFortCacheResource : MapCacheResource
{
    public MonsterFortCacheResource(JsonNode? details)
        : base(details) { }

    /// <summary>
    /// Reads no JSON, so the name stays empty until details arrive through an update.
    /// </summary>
    public MonsterFortCacheResource(Vector2 gridPosition, Vector2 cell)
        : base(gridPosition, cell) { }

    /// <summary>What a fort is called in the running season.</summary>
    public static string SeasonalName =>
        Localization.Get(
            GameManager.Instance.SpecialEventType switch
            {
                SpecialEventType.Christmas => "MonsterFortWinter2018",
                SpecialEventType.Chinese => "MonsterFortChinese",
                _ => "MonsterFort",
            }
        );

    public string Name { get; set; } = "";

    /// <summary>
    /// The name comes from the running season and not from the details, so each read replaces
    /// whatever was set through the property, and a change of season shows only after the next
    /// read.
    /// </summary>
    public override void ConstructResource(JsonNode? details)
    {
        base.ConstructResource(details);
        Name = SeasonalName;
    }

    public override string GetDisplayName_RichText() => $"<b>{Name}</b>";
}
