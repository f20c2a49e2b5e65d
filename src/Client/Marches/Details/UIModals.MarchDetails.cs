/*
 * Gives the modals a node for the march details window, obtained through Modal.
 */
namespace tovo.UI;

public sealed partial class UIModals
{
    public Node marchDetails => Modal<MarchDetailsWindow>();
}
