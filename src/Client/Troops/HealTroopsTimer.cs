/*
 * Describes one batch of troops being healed, read once from the server's node. The overrides give
 * the shared timer code the icon, building, speed-ups and help type, and Collect hands the batch
 * to the city.
 */
namespace tovo.Troops;

public sealed class HealTroopsTimer : HelpableTimer
{
    public HealTroopsTimer(JsonNode? json)
        : base(json)
    {
        Amount = json.UInt("amount");
        Troops = json.GetValue("troops");
        // An amount of 0 leaves the placeholder empty instead of showing a zero.
        Description = Localization
            .Get("HealProgressBar")
            .Replace("{Amount}", Amount == 0 ? "" : Utils.FormatNumber(Amount));
    }

    public uint Amount { get; }

    /// <summary>Who is being healed, as {tier: {kind: count}}.</summary>
    public JsonNode? Troops { get; }

    public override string Icon => "heal_icon";
    public override int Workplace => BuildingsTypes.HOSPITAL;
    /// <summary>
    /// Game's timer may have been replaced since, so a holder of an older object reaches the
    /// current one here.
    /// </summary>
    public override QueueTimer Latest => Game.Instance.HealTimer ?? this;
    protected override ItemSpeedUp.Type[] SpeedUpTypes => [ItemSpeedUp.Type.HealTroops, ItemSpeedUp.Type.Normal];

    public override string GetStringType() => "healTroops";

    public override void Collect() => CityManager.instance.CollectHealedTroops(this);

    public override void Log() => LogHelpRequest("Request Help Troops");

    public override string ToString() => $"[HealTroopsTimer] - amount: {Amount}, description: {Description}";
}
