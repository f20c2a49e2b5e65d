namespace tovo.UI;

/// <summary>Flies a collected reward's icon to the part of the HUD that counts it, which pulses as it lands.</summary>
public sealed class UICollectRewardManager : Component
{
    public sealed record RewardTarget(QuestReward targetType, Node targetTransform)
    {
        public Vector2 viewPortPosition { get; set; }
    }

    private const float animDuration = 1;

    public static UICollectRewardManager? Instance { get; private set; }

    public List<RewardTarget> targets { get; } = [];

    private static Pool MovingRewards => Pool.Named("MovingRewards");

    /// <summary>Notes where the targets lie: whenever a log-in or a change of language may have rearranged the HUD.</summary>
    public void LocateTargets()
    {
        foreach (var target in targets)
            target.viewPortPosition = target.targetTransform.Widget.ScreenRect.Center / Screen.Size;
    }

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

        var box = icon.Node.Widget;
        box.MoveToScreen(target.viewPortPosition * Screen.Size);
        var end = box.Offset;
        box.MoveToScreen(objStartPixelRectPos.AsVector2() * Screen.Size);
        Fly(icon, end, target.targetTransform);
    }

    protected override void OnAttached() => this.IgnoresInput();

    protected override void OnStarted() => Instance = this;

    protected override void OnEnabled() => Invoke(LocateTargets, 0);

    private static void Fly(Node icon, Vector2 end, Node target)
    {
        var pause = Rng.Range(0.1f, 0.4f);
        var flight = animDuration - Rng.Range(0.1f, 0.4f);
        Tween
            .Sequence()
            .Insert(pause, icon.TweenOffset(end, flight).SetEase(Ease.InOutBack))
            .Insert(pause + flight - 0.4f, icon.Fade(0, 0.3f))
            .Append(target.PunchScale(new Vector3(0.1f), 0.3f))
            .OnComplete(() =>
            {
                MovingRewards.Despawn(icon);
                target.LocalScale = Vector3.One;
            });
    }
}
