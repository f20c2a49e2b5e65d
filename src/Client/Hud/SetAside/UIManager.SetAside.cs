/*
 * Puts the older windows' arrow over a target, passing its display to ReplaceArrow as a callback.
 */
namespace tovo.UI;

// What nothing calls now.
public partial class UIManager
{
    private const float OlderArrowHeight = 100;

    public void AddNGUIGuideArrow(Node target) =>
        ReplaceArrow(target, () => GameManager.Instance.uiComponents.guideArrow.PointAt(target, OlderArrowHeight));
}
