/*
 * Reports castle level-ups through Send, with the level as sole parameter.
 */
namespace tovo.Metrics;

// What nothing calls now.
public sealed partial class AppsFlyerManager
{
    public static string GetReferrelSource() => "";

    public static void TrackCastleLevelUp(int level) => Send("castleLevelUp", ("Level", level));
}
