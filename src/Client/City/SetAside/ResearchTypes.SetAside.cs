namespace tovo.City;

// What nothing calls now.
public static partial class ResearchTypes
{
    public static string GetCategoryString(int type) => ((Type)type).ToString().Split('_')[0];
}
