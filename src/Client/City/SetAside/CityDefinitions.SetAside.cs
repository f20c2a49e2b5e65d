namespace tovo.City;

// What nothing calls now.
internal sealed partial class CityDefinitions
{
    private const int LastId = 255;

    public static int FreeId(IEnumerable<int> taken)
    {
        var free = Enumerable.Range(1, LastId).Except(taken).ToList();
        return free[Rng.Range(0, free.Count)];
    }
}
