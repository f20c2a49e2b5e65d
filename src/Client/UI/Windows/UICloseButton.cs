/*
 * A tap deactivates the given view, and also destroys it if destroyOnClose is set.
 */
namespace tovo.UI;

public sealed class UICloseButton : ButtonBehaviour
{
    public required Node view { get; init; }
    public bool destroyOnClose { get; init; }

    public override void OnClick()
    {
        view.SetActive(false);
        if (destroyOnClose)
            view.Destroy();
    }
}
