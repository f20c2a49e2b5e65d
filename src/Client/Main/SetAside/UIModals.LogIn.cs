/*
 * Gives access to the connection-lost modal by its type.
 */
namespace tovo.UI;

public sealed partial class UIModals
{
    public UIConnectionLostModal noInternetConnectionModal => Modal<UIConnectionLostModal>();
}
