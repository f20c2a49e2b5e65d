/*
 * Switches interaction on or off for whole areas of the HUD, using the panel lists that Area fills
 * during Build.
 */
namespace tovo.UI;

// What nothing calls now.
public sealed partial class WindowGameOverlay
{
    public void BlockTopArea(bool block) => Block(_topCanvasGroup, block);

    public void BlockBottomArea(bool block) => Block(_bottomCanvasGroup, block);

    public void BlockMiddleArea(bool block) => Block(_middleCanvasGroup, block);

    private static void Block(List<Panel> area, bool block) => area.ForEach(part => part.Interactable = !block);
}
