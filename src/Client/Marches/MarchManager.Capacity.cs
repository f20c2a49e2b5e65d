namespace tovo.Marches;

public partial class MarchManager
{
    public static bool EnableRedirectMarches { get; set; }
}
