namespace tovo.UI;

/// <summary>Flies a collected reward's icon to the part of the HUD that counts it, which pulses as it lands.</summary>
public sealed class UICollectRewardManager : Component
{
    public sealed record RewardTarget(QuestReward targetType, Node targetTransform)
    {
        /// <summary>Where it lies now: a resize or a change of language rearranges the HUD.</summary>
        public Vector2 viewPortPosition => targetTransform.Widget.ScreenRect.Center / Screen.Size;
    }

    private const float animDuration = 1;

    public static UICollectRewardManager? Instance { get; private set; }

    public List<RewardTarget> targets { get; } = [];

    private static Pool MovingRewards => Pool.Named("MovingRewards");

    /// <summary>From a widget; without a sprite the icon is the kind's own.</summary>
    public void OnReward(QuestReward type, Node obj, string? itemSprite = null) =>
        OnReward(type, new Vector3(TOVO_Utils.GetViewportPositionFor(obj), 0), itemSprite);

    /// <summary>From a viewport point, such as <see cref="Camera.WorldToViewport"/> gives.</summary>
    public void OnReward(QuestReward type, Vector3 objStartPixelRectPos, string? itemSprite = null)
    {
        if (targets.Find(target => target.targetType == type) is not { } target || !target.targetTransform.IsAlive())
            return;
        var icon = MovingRewards.Spawn<UIMovingRewardObject>(Node);
        if (itemSprite == null)
            icon.Setup(type);
        else
            icon.Setup(itemSprite);

        Fly(icon, objStartPixelRectPos.AsVector2(), target);
    }

    protected override void OnAttached() => this.IgnoresInput();

    protected override void OnStarted() => Instance = this;

    private static void Fly(Node icon, Vector2 start, RewardTarget to)
    {
        var target = to.targetTransform;
        var pause = Rng.Range(0.1f, 0.4f);
        var flight = animDuration - Rng.Range(0.1f, 0.4f);
        var covered = 0f;
        Place(0);
        Tween
            .Sequence()
            .Insert(pause, Tween.To(() => covered, Place, 1, flight).SetEase(Ease.InOutBack))
            .Insert(pause + flight - 0.4f, icon.Fade(0, 0.3f))
            .Append(target.PunchScale(new Vector3(0.1f), 0.3f))
            .OnComplete(() =>
            {
                MovingRewards.Despawn(icon);
                target.LocalScale = Vector3.One;
            });

        void Place(float share)
        {
            covered = share;
            icon.Widget.MoveToScreen(Vector2.Lerp(start, to.viewPortPosition, share) * Screen.Size);
        }
    }
}
