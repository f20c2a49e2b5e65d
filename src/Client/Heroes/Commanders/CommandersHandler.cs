namespace tovo;

/// <summary>The roster of commanders, and which of them this account has looked at on this device.</summary>
public sealed class CommandersHandler
{
    public List<Commander> commanders { get; } = [];

    /// <summary>The commander whose skill tree is open.</summary>
    public Commander? SelectedCommander { get; set; }

    /// <summary>Also once he is recruited or promoted.</summary>
    public bool CanAnyRise => commanders.Exists(commander => commander.Level < commander.staticData.MaxLevel);

    private IEnumerable<uint> UnlockedIds => commanders.Where(c => c.IsUnlocked).Select(c => c.CommanderID);
    private IEnumerable<uint> UnseenIds => UnlockedIds.Where(id => !IsCommanderSeen(id));

    public void LoadCommanders(JsonNode? definitions)
    {
        commanders.Clear();
        SelectedCommander = null;
        foreach (var (id, definition) in definitions.NumberedMembers())
            commanders.Add(new Commander((uint)id, definition));
    }

    public Commander? GetCommander(uint id) => commanders.Find(commander => commander.CommanderID == id);

    /// <summary>Applies one commander's state and returns its id, 0 when it has none.</summary>
    public uint UpdateCommander(JsonNode? json)
    {
        if (!json.Has("id"))
            return 0;
        var id = json.UInt("id");
        GetCommander(id)?.SetCommanderPlayerData(json);
        return id;
    }

    public uint GetFirstUnlockedCommanderId() => UnlockedIds.FirstOrDefault();

    public uint GetFirstUnseenCommanderId() => UnseenIds.FirstOrDefault();

    public bool IsCommanderSeen(uint id) => Preferences.Has(SeenKey(id));

    public void SetCommandersAsSeen()
    {
        var unseen = UnseenIds.ToList();
        if (unseen.Count == 0)
            return;
        unseen.ForEach(id => Preferences.SetInt(SeenKey(id), 1));
        Preferences.Save();
        GameManager.FireCommanderRefreshedEvent(0);
    }

    private static string SeenKey(uint id) => $"CommanderSeen_{Game.Instance.User.Id}_{id}";
}
