/*
 * Holds both sides and the result of one fight, read from JSON, and merges later reports into
 * itself so that its holder can keep one object throughout.
 */
namespace tovo.Map;

/// <summary>The server's report of a fight on the map.</summary>
public partial class MapBattleCacheResource(JsonNode? details) : MapCacheResource(details)
{
    /// <summary>As the attacker sees it.</summary>
    public enum ResultType
    {
        /// <summary>
        /// The fight still goes on: MapBattle engages the sides only while this is the result, and
        /// ends the fight on any other.
        /// </summary>
        NONE,
        VICTORY,
        DEFEAT,
        RETREAT,
    }

    public BattleParticipant? Attacker { get; private set; }
    public BattleParticipant? Defender { get; private set; }
    public ResultType Result { get; private set; }

    public override void ConstructResource(JsonNode? details)
    {
        base.ConstructResource(details);
        ReadSides(details);
        // A missing or unknown result leaves the value as it was.
        Result = details.Text("result") switch
        {
            "victory" => ResultType.VICTORY,
            "defeat" => ResultType.DEFEAT,
            "retreat" => ResultType.RETREAT,
            _ => Result,
        };
    }

    /// <summary>Merges a later report of the same fight.</summary>
    public void UpdateCacheResource(MapBattleCacheResource other)
    {
        (Attacker ??= other.Attacker)?.Update(other.Attacker);
        (Defender ??= other.Defender)?.Update(other.Defender);
        Result = other.Result;
    }

    /// <summary>
    /// A side that the JSON lacks keeps its earlier value. This can run twice for one record, as
    /// the detailed subclass calls it again with the sides from its text.
    /// </summary>
    protected void ReadSides(JsonNode? json)
    {
        if (json.GetValue("attacker") is { } attacker)
            Attacker = new(attacker);
        if (json.GetValue("defender") is { } defender)
            Defender = new(defender);
    }
}
