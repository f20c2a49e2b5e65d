namespace tovo.Troops;

public sealed class HealTroopsTimer : HelpableTimer
{
    public HealTroopsTimer(JsonNode? json)
        : base(json)
    {
        Amount = json.UInt("amount");
        Description = Localization
            .Get("HealProgressBar")
            .Replace("{Amount}", Amount == 0 ? "" : Utils.FormatNumber(Amount));
    }

    public uint Amount { get; }

    public override string GetStringType() => "healTroops";

    public override string GetCollectTexture() => "heal_icon";

    public override QuestReward GetRewardType() => QuestReward.Power;

    public override void Log() => LogHelpRequest("Request Help Troops");

    public override string ToString() => $"[HealTroopsTimer] - amount: {Amount}, description: {Description}";
}
