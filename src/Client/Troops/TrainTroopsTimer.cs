/*
 * Represents a training batch in the barracks queue, read from JSON: the troop's type and tier,
 * the amount and a ready-made description. The base class handles the queue; this one supplies
 * icon, workplace, speed-up kinds and collection.
 */
namespace tovo.Troops;

public sealed class TrainTroopsTimer : QueueTimer
{
    public TrainTroopsTimer(JsonNode? json)
        : base(json)
    {
        Type = ConvertJson.ToByte(json.GetValue("type"));
        Tier = ConvertJson.ToByte(json.GetValue("tier"));
        Amount = json.UInt("amount");
        // Built once from Amount and Type, which must be set before it, and in the language
        // current at that time.
        Description = Localization.Get(
            "TrainingProgressBar",
            ("AMOUNT", Utils.FormatNumber(Amount)),
            ("TROOP", TroopTypes.names.EntryOrEmpty(Type))
        );
    }

    public byte Type { get; }
    public byte Tier { get; }
    public uint Amount { get; }

    public override string Icon => "train_icon";
    public override int Workplace => BuildingsTypes.BARRACKS;
    /// <summary>
    /// Returns the timer Game holds now, which may have replaced this one, or this one if Game has
    /// none.
    /// </summary>
    public override QueueTimer Latest => Game.Instance.TrainTimer ?? this;
    protected override ItemSpeedUp.Type[] SpeedUpTypes => [ItemSpeedUp.Type.Train, ItemSpeedUp.Type.Normal];

    public override string GetStringType() => "train";

    public override void Collect() => CityManager.instance.CollectTrainedTroops(this);

    public override string ToString() =>
        $"[TrainTimer] - typeId: {Type}, tier: {Tier}, amount: {Amount}, description: {Description}";
}
