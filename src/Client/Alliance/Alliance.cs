/*
 * Reads an alliance from JSON through the primary constructor, or takes its main figures directly
 * through the second one. Identity, size and leader are fixed once constructed, while status, gift
 * level and country can be set later.
 */
namespace tovo.Alliances;

/// <summary>The player's own alliance, or one row of the alliances to join.</summary>
public sealed class Alliance(JsonNode? json = null)
{
    public const string NoCountry = "XX";
    public const string Open = "open";
    public const string ByApplication = "join";
    public const string Closed = "closed";

    /// <summary>
    /// The initializers run first with null JSON, so LeaderId, Status, GiftLevel and CountryCode
    /// keep their values for missing data.
    /// </summary>
    public Alliance(int id, string acronym, string name, ulong power, string leader, int members)
        : this()
    {
        ID = id;
        Acronym = acronym;
        Name = name;
        Power = power;
        Leader = leader;
        Members = members;
    }

    public int ID { get; } = json.Int("id");
    public string Acronym { get; } = json.Text("acronym");
    public string Name { get; } = json.Text("name");
    public int Members { get; } = json.Int("members_count");
    public ulong Power { get; } = json.ULong("members_power");
    public string Leader { get; } = json.Text("leader_name");
    public int LeaderId { get; } = json.Int("leader_id");

    public string Status { get; set; } = json.Text("status");
    public uint GiftLevel { get; set; } = json.UInt("giftLevel");
    public string CountryCode { get; set; } = json.Text("countryCode", NoCountry);
    /// <summary>
    /// Acronym "ABC" and name "Wolves" give "&lt;ABC&gt;Wolves".
    /// </summary>
    public string TaggedName => $"<{Acronym}>{Name}";
}
