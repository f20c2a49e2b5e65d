/*
 * Turns a tap into a call to UIModal or, when IsScreenManagerModal is set, to the ScreenManager.
 * The modal calls only start a delayed routine, so the onClick listeners run before the modal has
 * appeared or, with Hide, gone.
 */
namespace tovo.UI;

/// <summary>A button that opens, closes or replaces a modal, or opens a named screen instead.</summary>
public class UIModalButton : ButtonBehaviour
{
    public enum ModalAction
    {
        Show,
        Hide,
        HideExistingAndShow,
    }

    public ModalAction mAction { get; set; }
    public float delayModal { get; set; } = 0.6f;
    public bool darkOverlay { get; set; }
    public Node? view { get; set; }
    public bool IsScreenManagerModal { get; set; }
    public string ScreenManagerModalName { get; set; } = "";

    /// <summary>Run after the button's own action.</summary>
    public Listeners onClick { get; } = new();

    /// <summary>
    /// A screen button without a name does nothing at all: it returns before the onClick listeners
    /// are reached.
    /// </summary>
    public override void OnClick()
    {
        if (!IsScreenManagerModal)
            ActOnModal();
        else if (ScreenManagerModalName.Length == 0)
            return;
        else
            ServiceLocator.Get<ScreenManager>().Show(ScreenManagerModalName);
        onClick.Invoke();
    }

    private void ActOnModal()
    {
        switch (mAction)
        {
            case ModalAction.HideExistingAndShow:
                UIModal.Instance.HideExistingAndShow(view, delayModal, darkOverlay);
                break;
            case ModalAction.Hide:
                UIModal.Instance.Hide(view, delayModal);
                break;
            default:
                // Cleared so that closing this modal does not carry out an action queued earlier.
                // HideExistingAndShow needs no such line, since HideAll clears it.
                GameManager.Instance.ExecuteAfterHideAll = GameManager.QueueAction.None;
                UIModal.Instance.Show(view, delayModal, darkOverlay);
                break;
        }
        ScreenManagerModalName = "";
    }
}
