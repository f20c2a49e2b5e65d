namespace tovo.Alliances;

/// <summary>The pictures of a store tile that a colour scheme tints.</summary>
public sealed class UIAllianceStoreItemStyle
{
    public Image firstBackground { get; } = Ui.Box(Color.White, 18).Cover();
    public Image secondBackground { get; } = Ui.Box(Color.White, 13).Cover(6);
    public Image firstLight { get; } = Theme.Icon("fx_glow", 220).Opacity(0.75f).Anchor(Align.Center);
    public Image secondLight { get; } = Theme.Icon("fx_sparkle", 56).Anchor(Align.TopRight, -14, -12);
}
