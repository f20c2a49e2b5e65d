/*
 * Creates the overlay's secret gift and friend gold nodes, both hidden at first.
 */
namespace tovo.UI;

public sealed partial class WindowGameOverlay
{
    public UISecretGift SecretGift { get; } = Node.With<UISecretGift>().Hidden();
    public UICollectGoldButton FriendGold { get; } = Node.With<UICollectGoldButton>().Hidden();
}
