namespace tovo.UI;

// TODO(marches): the panel of the marches that are out, a WindowScript
public partial class MarchPanelWindowScript
{
    public enum CreateMarchType
    {
        Scout,
        Explore,
        Other,
    }
}
