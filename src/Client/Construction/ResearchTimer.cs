namespace tovo.Construction;

public sealed class ResearchTimer : HelpableTimer
{
    public ResearchTimer(JsonNode? json)
        : base(json)
    {
        TypeId = ConvertJson.ToByte(json.GetValue("type"));
        Level = ConvertJson.ToByte(json.GetValue("level"));
        Description = Localization.Get(
            "ResearchProgressBar",
            ("RESEARCH", ResearchTypes.names.EntryOrEmpty(TypeId)),
            ("LEVEL", Level)
        );
    }

    public byte TypeId { get; }
    public byte Level { get; }

    public override string GetStringType() => "research";

    public override string GetCollectTexture() => "research_icon";

    public override QuestReward GetRewardType() => QuestReward.Power;

    public override void Log() => LogHelpRequest("Request Help Research");

    public override string ToString() =>
        $"[ResearchTimer] typeId: {TypeId}, level: {Level}, description: {Description}";
}
