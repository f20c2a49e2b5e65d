namespace tovo;

// What nothing calls now.
public partial class RunesHandler
{
    public RuneData? GetRuneData(int type, int level) =>
        RunesData.Find(rune => rune.Type == type && rune.Level == level);
}
