namespace tovo.City;

// What nothing calls now.
public static partial class BuildingsTypes
{
    public static bool IsUrban(string id) => IsUrban(Array.IndexOf(stringId, id));
}
