namespace tovo.UI;

/// <summary>The gift that floats over a village until the player has collected it.</summary>
public sealed class UIWorldTileGiftHolder : View
{
    private const float BobHeight = 7;
    private const float BobSpeed = 3;

    private Camera? _renderCamera;
    private Node _bubble = null!;

    public void SetRenderCamera(Camera camera) => _renderCamera = camera;

    /// <summary>Sends the reward's icon flying to the HUD.</summary>
    public void OnCollect(QuestReward targetType, string? itemSprite)
    {
        if (Node.ActiveInHierarchy && _renderCamera != null)
            UICollectRewardManager.Instance?.OnReward(
                targetType,
                _renderCamera.WorldToViewport(Node.Position),
                itemSprite
            );
        SetActive(false);
    }

    protected override Node Build() => _bubble = Ui.Image("map_gift").Size(84).Anchor(Align.Center).Node;

    protected override void OnUpdate() =>
        _bubble.LocalPosition = Vector3.UnitY * (1 + (float)Math.Sin(Clock.Time * BobSpeed)) * BobHeight;
}
