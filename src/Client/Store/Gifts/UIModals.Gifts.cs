/*
 * Gives the secret gift modal, asking Modal for it on each access.
 */
namespace tovo.UI;

public sealed partial class UIModals
{
    public UISecretGiftModal secretGiftModal => Modal<UISecretGiftModal>();
}
