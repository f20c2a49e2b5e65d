namespace tovo.UI;

/// <summary>The modals. An area adds its own in a partial file.</summary>
public sealed partial class UIModals(UILayers layers)
{
    public Node modalOverlay => Modal<UIModalOverlay>();
    public UIGeneralModal generalModal => Modal<UIGeneralModal>();
    public UIGeneralModalWithConfirmation generalModalWithConfirmation => Modal<UIGeneralModalWithConfirmation>();

    private T Modal<T>()
        where T : Component, new() => layers.Modals.Get<T>();
}
