namespace tovo.City;

public static partial class Common
{
    public enum ResourceCollectStatus
    {
        NONE,
        COLLECT_AVAILABLE,
        COLLECT_READY,
    }
}
