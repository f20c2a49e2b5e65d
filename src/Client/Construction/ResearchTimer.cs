/*
 * Describes a research in progress to the shared timer code: its icon, workplace, speed-ups and
 * progress text. Type and level are read from the JSON once, in the constructor, and collecting is
 * passed on to CityManager.
 */
namespace tovo.Construction;

public sealed class ResearchTimer : HelpableTimer
{
    public ResearchTimer(JsonNode? json)
        : base(json)
    {
        // Type and level have to be set before Description, whose text is made from them.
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

    public override string Icon => "research_icon";
    public override int Workplace => BuildingsTypes.UNIVERSITY;
    /// <summary>
    /// Whoever holds an older timer gets the game's current one, or this one when the game has
    /// none.
    /// </summary>
    public override QueueTimer Latest => Game.Instance.ResearchTimer ?? this;
    protected override ItemSpeedUp.Type[] SpeedUpTypes => [ItemSpeedUp.Type.Research, ItemSpeedUp.Type.Normal];

    public override string GetStringType() => "research";

    public override void Collect() => CityManager.instance.CollectResearch(this);

    public override void Log() => LogHelpRequest("Request Help Research");

    public override string ToString() =>
        $"[ResearchTimer] typeId: {TypeId}, level: {Level}, description: {Description}";
}
