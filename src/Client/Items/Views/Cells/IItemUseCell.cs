namespace tovo.Items;

/// <summary>The compact row of the speed-up and commander lists, as the item kinds see it.</summary>
public interface IItemUseCell
{
    Item? AttachedItem { set; }

    void SetTitle(string text);
    void SetDescription(string text);
    void SetIcon(string spriteName);

    /// <summary>Shows a small label on the icon.</summary>
    void SetIconLabel(string text);
    void SetOwned(string text, bool visible);
    void SetupRarityImage(ItemRarity rarity);
}
