namespace tovo.UI;

/// <summary>Keeps taps on its panel from reaching whatever lies behind it.</summary>
public sealed class Unity_BlockCollider : Component
{
    protected override void OnAttached() => Node.Widget.BlocksInput = true;
}
