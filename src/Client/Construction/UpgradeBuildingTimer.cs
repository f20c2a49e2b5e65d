namespace tovo.Construction;

/// <summary>The construction or upgrade that one builder is working on.</summary>
public sealed class UpgradeBuildingTimer : HelpableTimer
{
    public UpgradeBuildingTimer(JsonNode? json, int slot)
        : base(json)
    {
        Index = (byte)slot;
        TileId = json.Int("tile_id");
        TypeId = ConvertJson.ToByte(json.GetValue("type_id"));
        Level = ConvertJson.ToByte(json.GetValue("level"));
        Description = Localization.Get(
            "BuildingProgressBar",
            ("BUILDING", BuildingsTypes.names.EntryOrEmpty(TypeId)),
            ("LEVEL", Level)
        );
    }

    public int TileId { get; }
    public byte TypeId { get; }
    public byte Level { get; }

    /// <summary>The builder slot, from 1.</summary>
    public byte Index { get; }

    public override string Icon => IconName();
    public override string WorkIcon => "construction_icon";
    public override QueueTimer Latest => Game.Instance.IsBuildingOnTile(TileId) ?? this;
    public override uint? FreeSeconds => Game.Instance.FreeSpeedUpSeconds;
    protected override ItemSpeedUp.Type[] SpeedUpTypes => [ItemSpeedUp.Type.Upgrade, ItemSpeedUp.Type.Normal];

    /// <summary>What a slot adds to the names of its requests, keys and pushes: nothing for the first.</summary>
    public static string SlotSuffix(int slot) => slot > 1 ? $"{slot}" : "";

    public string IconName() => Index == 2 ? "second_construction_icon" : "construction_icon";

    public override string GetStringType() => "upgrade" + SlotSuffix(Index);

    public override string ToString() =>
        $"[UpgradeBuildingTimer] tileId: {TileId}, typeId: {TypeId}, level: {Level}, index: {Index}, description: {Description}";
}
