namespace tovo.UI;

/// <summary>One thing that a win may bring, in a frame of its rarity's colour.</summary>
public sealed class UIMonsterAttackRewardItem : View
{
    private IconSlot _slot = null!;

    public void Set(string title, string sprite, ItemRarity rarity, string? storeType)
    {
        Node.Name = title;
        Node.OnTap(() => GameManager.Instance.uiScripts.Hint.ShowText(Node, title));
        _slot.Show(sprite, rarity: rarity);
        _slot.Effect = storeType ?? "";
    }

    protected override Node Build() => _slot = Theme.Slot(size: 156);
}
