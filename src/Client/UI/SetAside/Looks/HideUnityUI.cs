namespace tovo.UI;

/// <summary>Fades the HUD out while its window shows.</summary>
public sealed class HideUnityUI : Component
{
    protected override void OnEnabled() => UIManager.Instance.ToggleUI(false);

    protected override void OnDisabled() => UIManager.Instance.ToggleUI(true);
}
