namespace tovo.UI;

/// <summary>A pointer that fades away when tapped.</summary>
public sealed class UINotifyArrow : ButtonBehaviour
{
    public override void OnClick() => Node.Fade(0, 1).OnComplete(() => SetActive(false));

    protected override void OnEnabled() => Node.Opacity(1);
}
