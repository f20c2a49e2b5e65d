namespace tovo;

/// <summary>The definitions of the runes, which players know as world-map chests.</summary>
public class RunesHandler(JsonNode? runes)
{
    /// <param name="RuneDuration">Seconds that the rune stays on the map.</param>
    /// <param name="BonusDuration">Seconds that its bonus lasts.</param>
    public record RuneData(int Type, int Level, int RuneDuration, int BonusDuration);

    public List<RuneData> RunesData { get; } =
    [
        .. runes
            .Elements()
            .Select(rune => new RuneData(
                rune.Int("type"),
                rune.Int("level"),
                rune.Int("runeDuration"),
                rune.Int("bonusDuration")
            )),
    ];

    public RuneData? GetRuneData(int type, int level) =>
        RunesData.Find(rune => rune.Type == type && rune.Level == level);
}
