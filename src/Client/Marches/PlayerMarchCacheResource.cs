/*
 * Reads one march from JSON and keeps it current through Update, which copies the values of a
 * newly parsed record into the held one. The time left is a snapshot, meaningful only together
 * with the moment at which it was taken.
 */
namespace tovo.Marches;

/// <summary>One of the player's own marches.</summary>
public class PlayerMarchCacheResource(JsonNode? json)
{
    public ulong MarchID { get; } = json.ULong("id");
    public March.Type MarchType { get; set; } = (March.Type)json.Int("type");
    public Vector2 CoordInitMarch { get; private set; } = json.Tile("xStart", "yStart", -1);
    public Vector2 CoordFinish { get; private set; } = json.Tile("xFinish", "yFinish", -1);

    /// <summary>The seconds left at <see cref="UpdatedAt"/>.</summary>
    public float InitialTimeLeft { get; set; } = json.Float("time_left");
    public float RealTime { get; set; } = json.Float("real_time");
    /// <summary>
    /// Taken from the clock when the record is made, not from the JSON. Update must copy it along
    /// with InitialTimeLeft, or the time left would be counted from the wrong moment.
    /// </summary>
    public DateTime UpdatedAt { get; private set; } = Clock.UtcNow;
    public JsonNode? Troops { get; set; } = json.GetValue("troops");
    public TroopsData TrData { get; set; } = TroopsData.Create(json.GetValue("troops"));
    public bool HasHero { get; set; } = json.Has("hero");
    public uint CommanderID { get; set; } = json.UInt("commanderId");

    public bool IsScoutTypeMarch => MarchType.IsScouting();
    public bool IsTradeTypeMarch => MarchType.IsTrading();
    /// <summary>
    /// Scouting and trading marches are left out, since having no troops does not mean defeat for
    /// them.
    /// </summary>
    public bool IsDefeated => TrData.totalTroopsCount.Value <= 0 && !IsScoutTypeMarch && !IsTradeTypeMarch;

    /// <summary>Refreshes in place, so that the screens that hold this record see the new values.</summary>
    public void Update(PlayerMarchCacheResource other)
    {
        MarchType = other.MarchType;
        CoordInitMarch = other.CoordInitMarch;
        CoordFinish = other.CoordFinish;
        TrData = other.TrData;
        Troops = other.Troops;
        RealTime = other.RealTime;
        InitialTimeLeft = other.InitialTimeLeft;
        HasHero = other.HasHero;
        UpdatedAt = other.UpdatedAt;
        // A zero means the newer record names no commander, so the one already known is kept.
        if (other.CommanderID != 0)
            CommanderID = other.CommanderID;
    }
}
