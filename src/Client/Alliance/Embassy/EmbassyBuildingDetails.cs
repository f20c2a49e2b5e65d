namespace tovo.Alliances;

/// <summary>An embassy: how many allied troops it can hold, and those it holds now.</summary>
public sealed class EmbassyBuildingDetails
{
    public EmbassyBuildingDetails(JsonNode? data)
    {
        Level = ConvertJson.ToByte(data.GetValue("level"));
        TroopCapacity = data.GetValue("troopCapacity")?.AsUInt() ?? CapacityAt(Level);
        var troops = data.GetValue("reinforcements");
        ReinforcementsReceived = troops.GetValue("received");
        ReinforcementsSent = troops.GetValue("sent");
        var totals = data.GetValue("totalReinforcements");
        TotalReinforcementsReceived = new(totals.UInt("received"));
        TotalReinforcementsSent = totals.UInt("sent");
    }

    /// <summary>The player's embassy at a new level. It keeps the troops, and the observers of their total.</summary>
    public EmbassyBuildingDetails(byte level)
    {
        var current = Game.Instance.EmbassyDetails;
        Level = level;
        TroopCapacity = CapacityAt(level);
        ReinforcementsReceived = current?.ReinforcementsReceived;
        ReinforcementsSent = current?.ReinforcementsSent;
        TotalReinforcementsReceived = current?.TotalReinforcementsReceived ?? new();
        TotalReinforcementsSent = current?.TotalReinforcementsSent ?? 0;
    }

    public byte Level { get; }
    public uint TroopCapacity { get; }

    /// <summary>Troop counts by tier, then by type.</summary>
    public JsonNode? ReinforcementsReceived { get; private set; }
    public JsonNode? ReinforcementsSent { get; }
    public ReactiveProperty<uint> TotalReinforcementsReceived { get; }
    public uint TotalReinforcementsSent { get; }
    public bool AreReinforcementsPresent => TotalReinforcementsReceived.Value != 0;

    public void ReleaseTroops()
    {
        ReinforcementsReceived = null;
        TotalReinforcementsReceived.Value = 0;
    }

    private static uint CapacityAt(byte level) =>
        (uint)Game.Instance.Requirements.ConstructionRequirements.GetEmbassyReinforceCapacity(level);
}
