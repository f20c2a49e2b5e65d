namespace tovo.Heroes;

/// <summary>A slot on the lord's screen, for a piece of equipment or for a supply.</summary>
public abstract partial class GearSlot : View
{
    private static readonly Color defaultTint = Color.White;
    private static readonly Color lockedTint = Color.Hex(0x8C8478);
    private static readonly Color upgradeTint = Color.Hex(0xD2FFA0);

    private Image itemIcon = null!;
    private Image isLockedIcon = null!;
    private Image backgroundSprite = null!;
    private Node isAvailableIcon = null!;
    private Label levelLabel = null!;

    /// <summary>The slot waits for a research, to which a tap leads.</summary>
    public bool isAvailableForUnlock { get; private set; }
    public bool IsHighlighted => isAvailableIcon.Active;

    protected Button button { get; private set; } = null!;
    protected abstract Color LockColor { get; }

    public void SetItemAvailableForUnlock()
    {
        ShowLock(LockColor);
        isAvailableForUnlock = true;
    }

    /// <summary>A lock that nothing opens.</summary>
    public void SetItemNotAvailable()
    {
        ShowLock(Color.White);
        button.Enabled = false;
    }

    protected abstract void OnOpenEquipClick();

    /// <param name="level">None for an empty slot.</param>
    protected void Show(string frame, string icon, string? level, bool highlighted)
    {
        isAvailableForUnlock = false;
        isLockedIcon.SetActive(false);
        itemIcon.Hidden(false).SpriteName = icon;
        isAvailableIcon.SetActive(highlighted);
        (backgroundSprite.SpriteName, backgroundSprite.Color) = (frame, highlighted ? upgradeTint : defaultTint);
        levelLabel.Text = level ?? "";
        levelLabel.Node.Parent!.SetActive(level != null);
    }

    private void ShowLock(Color color)
    {
        itemIcon.SetActive(false);
        isAvailableIcon.SetActive(false);
        levelLabel.Node.Parent!.SetActive(false);
        isLockedIcon.Hidden(false).Color = color;
        backgroundSprite.Color = lockedTint;
    }
}
