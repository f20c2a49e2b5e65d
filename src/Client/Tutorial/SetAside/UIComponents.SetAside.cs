namespace tovo.UI;

// What nothing calls now.
public sealed partial class UIComponents
{
    /// <summary>The one arrow of the older windows.</summary>
    public NGUIGuideArrow guideArrow => GameManager.Instance.uiLayers.Overlays.Get<NGUIGuideArrow>();
}
