/*
 * Gives callers the knight selection as a typed modal, fetched through Modal at each access.
 */
namespace tovo.UI;

public sealed partial class UIModals
{
    public UIKnightsSelectionOverlay knightsSelection => Modal<UIKnightsSelectionOverlay>();
}
