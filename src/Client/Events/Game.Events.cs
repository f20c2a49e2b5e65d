namespace tovo.Core;

public partial class Game
{
    /// <summary>The coming, running and finished events of this log-in.</summary>
    public List<GameEvent> GameEvents { get; set; } = [];
    public List<ShopEvent> ShopEvents { get; set; } = [];
    public JsonArray? AllianceEventMembers { get; set; }

    public T? FindEvent<T>()
        where T : GameEvent => GameEvents.OfType<T>().FirstOrDefault();

    /// <summary>The event of that kind, unless it is over.</summary>
    public GameEvent? FindUnfinishedEvent(GameEvent.EventType kind) =>
        GameEvents.Find(found => found.GameEventType == kind && found.FinishDate > CurrentUtcTime);

    private void ResetEvents()
    {
        ArenaMatch = new();
        ArenaQueue = 0;
        UserArenaTroops = null;
        AllianceEventMembers = null;
        ArenaHelper.Instance.ResetArenaVariables();
    }
}
