/*
 * Forwards to the footer's QuestsTick, so both names reach one node.
 */
namespace tovo.UI;

public sealed partial class UIComponents
{
    public Node questsButtonTick => UIManager.Instance.GameFooter.QuestsTick;
}
