namespace Zund.LocalServer;

public sealed class Player : StateOwner
{
    internal Player(int id, World world)
        : base(id, world.Loop) => World = world;

    public World World { get; }
    public override DateTimeOffset Now => World.Now;
    public bool IsLord => World.IsLord(Id);
    public bool IsOnline => World.IsOnline(Id);
    public Profile Profile => Get<Profile>();
    public Wallet Wallet => Get<Wallet>();
    public long Power => World.Areas.Sum(area => area.Power(this));

    /// <summary>Sent once the transaction has committed, before the reply. Dropped when the player is not online.</summary>
    public void Push(string route, object? body = null) => World.Push(Id, route, body);

    public void PushAfterReply(string route, object? body = null) =>
        World.Pushes.Add(new(Id, route, Wire.ToJson(body), World.Delivery.AfterReply));

    /// <summary>Does what a route does, as if this player's client had asked: for lords, who play by the same rules.</summary>
    public JsonNode Ask(string route, object? body = null) =>
        Wire.ToJson(World.Loop.Registry.Routes[route](new Request(Wire.ToJson(body), this)));

    /// <summary>Tells the areas that listen for this type of event, such as quests, what the player has done.</summary>
    public void Raise(object happened)
    {
        foreach (var listener in World.Loop.Registry.Listeners)
            listener(this, happened);
    }

    public SortedDictionary<BonusType, int> BonusTotals()
    {
        SortedDictionary<BonusType, int> totals = [];
        foreach (var (type, percent) in World.Areas.SelectMany(area => area.Bonuses(this)))
            totals[type] = totals.GetValueOrDefault(type) + percent;
        return totals;
    }

    public int Bonus(BonusType type) => BonusTotals().GetValueOrDefault(type);

    /// <summary>The whole user record, as log-in and "onRefreshUser" carry it.</summary>
    public JsonObject DescribeUser()
    {
        JsonObject user = [];
        foreach (var area in World.Areas)
            area.DescribeUser(this, user);
        return user;
    }
}
