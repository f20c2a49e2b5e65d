namespace tovo.Core;

public partial class Game
{
    public List<MarchTimer> MarchTimers { get; } = [];
    public List<GatheringTimer> GatheringTimers { get; } = [];
    public List<StartRallyTimer> StartRallyTimers { get; } = [];

    /// <summary>The rallies of the player's alliance, by id.</summary>
    public ReactiveDictionary<uint, Rally> Rallies { get; } = new();

    /// <summary>The rallies against the player or an ally, by id.</summary>
    public ReactiveDictionary<uint, Rally> DefensiveRallies { get; } = new();

    /// <summary>The rally for which troops are being chosen.</summary>
    public Rally? SelectedRally { get; set; }

    public float TradeMarchBaseSpeed { get; set; }

    public Rally? FindRally(uint id) =>
        Rallies.TryGetValue(id, out var rally) || DefensiveRallies.TryGetValue(id, out rally) ? rally : null;

    internal void ResetMarches()
    {
        MarchTimers.Clear();
        GatheringTimers.Clear();
        StartRallyTimers.Clear();
        Rallies.Clear();
        DefensiveRallies.Clear();
        SelectedRally = null;
    }
}
