using Stores = tovo.Store.IAPStoreManager.Stores;

namespace tovo.UI;

/// <summary>Shows its container only in the builds for the stores that are switched on.</summary>
public sealed class OSContainerActiveState : Component
{
    public bool isAndroidActive { get; init; } = true;
    public bool NAVER { get; init; } = true;
    public bool GooglePlay { get; init; } = true;
    public bool GooglePlayKorea { get; init; } = true;

    /// <summary>The component's own node when not set.</summary>
    public Node? container { get; init; }

    private bool IsForThisStore =>
        IAPSettings.Instance.DeployStore switch
        {
            Stores.NAVER => NAVER,
            Stores.GoogleKoreea => GooglePlayKorea,
            Stores.GoogleIOS => GooglePlay,
            _ => true,
        };

    protected override void OnEnabled() => (container ?? Node).SetActive(isAndroidActive && IsForThisStore);
}
