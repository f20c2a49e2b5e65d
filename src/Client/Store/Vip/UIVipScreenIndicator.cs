namespace tovo.Store;

/// <summary>The header's VIP badge: in gold while VIP is active, and dull otherwise.</summary>
public sealed class UIVipScreenIndicator(Image icon, Label levelLabel) : Component
{
    public void UpdateInformation()
    {
        if (Game.Instance.VipState.Value is not { } vip)
            return;
        (levelLabel.Text, icon.Grey) = ($"VIP {vip.Level}", !vip.IsActive);
        levelLabel.Color = vip.IsActive ? Palette.BrightGold : Palette.Mist;
    }
}
