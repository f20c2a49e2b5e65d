namespace tovo.Marches;

/// <summary>
/// What a kind of march is called and looks like on every screen. A new kind needs a row here, and beyond that only the
/// rules in which it differs (<see cref="MarchTypeRules"/>).
/// </summary>
public sealed record MarchKind
{
    /// <summary>Toward the player: whether he can be glad of it.</summary>
    public enum Omen
    {
        Unclear,
        Good,
        Bad,
    }

    private static readonly Color Neutral = Color.Hex(0x5C9BE0);
    private static readonly Color Homeward = Color.Hex(0x77828F);
    private static readonly Color Hostile = Color.Hex(0xF9A27A);
    private static readonly Color Friendly = Color.Hex(0x45C2C9);
    private static readonly Color Blue = Color.Bytes(32, 117, 255);

    private static readonly Dictionary<March.Type, MarchKind> All = Table();

    public static IReadOnlyCollection<March.Type> Known => All.Keys;

    /// <summary>A term for the order, on the button of the lord's troop selection.</summary>
    public string Start { get; private init; } = "PresetSave";

    /// <summary>In the player's list of marches: terms for what it is, and for the way to its goal.</summary>
    public string Title { get; private init; } = "";
    public string Way { get; private init; } = "";
    public string? Icon { get; private init; }

    /// <summary>What the player can do with it there, but for seeing it on the map.</summary>
    public UIMarchMenuItem.MarchButtonType Button { get; private init; }

    /// <summary>On its timer. The way is a term that the place follows.</summary>
    public string TimerWay { get; private init; } = "MarchingTo";
    public string TimerIcon { get; private init; } = "attack_icon";

    /// <summary>In the HUD's strip.</summary>
    public (string Icon, Color Color) Badge { get; private init; } = ("march_boots", Neutral);

    /// <summary>On the map, a term in place of the count of its troops.</summary>
    public string? Rider { get; private init; }
    public Color LineColor { get; private init; } = Color.Red;

    /// <summary>As it comes toward the player: a term, the watchtower's icon, and the HUD's sign.</summary>
    public string Threat { get; private init; } = "March";
    public string? ThreatIcon { get; private init; }
    public (Omen Omen, string Icon) Warning { get; private init; } = (Omen.Unclear, "emblem_army");

    /// <summary>A number that only a newer server knows looks like none.</summary>
    public static MarchKind Of(March.Type type) => All.GetValueOrDefault(type, All[March.Type.None]);

    private MarchKind Back =>
        this with
        {
            Title = "Returning",
            Way = "ReturningTo",
            Button = default,
            TimerWay = "ReturningTo",
            Badge = ("icon_back", Homeward),
            Threat = "March",
            ThreatIcon = null,
            Warning = (Omen.Unclear, "emblem_army"),
        };

    private static Dictionary<March.Type, MarchKind> Table()
    {
        MarchKind hunt = new()
        {
            Title = "Marching",
            Way = "MarchingTo",
            Icon = "attack_icon",
            Button = UIMarchMenuItem.MarchButtonType.Recall,
        };
        var attack = hunt with
        {
            Start = "StartMarchAttack",
            Badge = ("icon_sword", Hostile),
            Threat = "MarchTypeAttack",
            ThreatIcon = "watchtower_attack_icon",
            Warning = (Omen.Bad, "attack_icon"),
        };
        var gather = hunt with
        {
            Start = "StartMarchGather",
            Icon = "gather_icon",
            LineColor = new(1, 0.92f, 0.016f),
            ThreatIcon = "watchtower_attack_icon",
        };
        var explore = hunt with
        {
            Title = "ExploreMapPopUpTitle",
            Way = "ExploringAt",
            Icon = "scout_icon",
            Rider = "ExploreMapPopUpTitle",
        };
        var scout = explore with
        {
            Title = "Scout",
            Way = "ScoutingAt",
            Rider = "Scout",
            TimerIcon = "scout_icon",
            Badge = ("icon_search", Hostile),
            Threat = "MarchTypeScout",
            ThreatIcon = "watchtower_scout_icon",
            Warning = (Omen.Bad, "scout_icon"),
        };
        var trade = hunt with
        {
            Title = "Trade",
            Way = "TradeTo",
            Icon = "gather_icon",
            TimerWay = "SendingResourceTo",
            TimerIcon = "gather_icon",
            Badge = ("action_send", Palette.Green),
            LineColor = new(0, 1, 1),
            Threat = "MarchTypeTrade",
            ThreatIcon = "watchtower_trade_icon",
            Warning = (Omen.Good, "action_send"),
        };
        var reinforce = hunt with
        {
            Start = "Reinforce",
            Title = "ReinforceWindowTitle",
            Way = "Reinforcing",
            Icon = "queue_reinforce_icon",
            TimerWay = "Reinforcing",
            TimerIcon = "queue_reinforce_icon",
            Badge = ("rally_icon", Friendly),
            LineColor = Blue,
            Threat = "ReinforceWindowTitle",
            ThreatIcon = "watchtower_reinforcements",
            Warning = (Omen.Good, "rally_icon"),
        };
        var rally = hunt with
        {
            Start = "StartMarchAttack",
            Title = "Rally",
            Icon = "queue_rally_icon",
            Button = UIMarchMenuItem.MarchButtonType.Cancel,
            TimerIcon = "queue_rally_icon",
            Badge = ("rally_icon", Hostile),
            LineColor = Color.Bytes(255, 74, 32),
            Threat = "Rally",
            ThreatIcon = "watchtower_offensive_rally_icon",
            Warning = (Omen.Bad, "rally_icon"),
        };
        var join = rally with
        {
            Start = "Join",
            Button = default,
            TimerIcon = "attack_icon",
            LineColor = Blue,
            Threat = "ReinforceWindowTitle",
            ThreatIcon = "watchtower_defensive_rally_icon",
            Warning = (Omen.Good, "rally_icon"),
        };
        return new()
        {
            [March.Type.None] = new(),
            [March.Type.Attack] = attack,
            [March.Type.ReturningAttack] = attack.Back,
            [March.Type.AttackMonster] = hunt with { Start = "StartAttackMonsterDynamic" },
            [March.Type.ReturningAttackMonster] = hunt.Back,
            [March.Type.Gather] = gather,
            // Not only gatherers come home as this.
            [March.Type.Return] = gather.Back with
            {
                Icon = "attack_icon",
            },
            [March.Type.Scout] = scout,
            [March.Type.ScoutReturn] = scout.Back,
            [March.Type.Explore] = explore,
            [March.Type.ExploreReturn] = explore.Back with { TimerIcon = "scout_icon" },
            [March.Type.Trade] = trade,
            [March.Type.ReturningTrade] = trade.Back with { Title = "Trade" },
            [March.Type.Reinforce] = reinforce,
            [March.Type.ReturningReinforce] = reinforce.Back with { Title = "ReinforceWindowTitle" },
            [March.Type.Rally] = rally,
            [March.Type.RallyStart] = rally,
            [March.Type.RallyFortStart] = rally with { Start = "StartAttackMonsterFortDynamic" },
            [March.Type.RallyJoin] = join,
            [March.Type.ReturningHero] = new(),
        };
    }
}
