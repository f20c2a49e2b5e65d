namespace tovo.Items;

/// <summary>
/// An item row as the item kinds see it. A kind decides what the row says and what its buttons do; a row that lacks
/// a widget ignores what is meant for it.
/// </summary>
public interface IItemCell
{
    Item? Item { set; }
    ItemKind ItemKind { set; }

    /// <summary>What the use button does. Like the other buttons' actions, it replaces the previous one.</summary>
    Action? OnUse { set; }
    Action? OnPurchase { set; }
    Action? OnInfo { set; }
    Action? OnGoToStore { set; }

    void SetTitle(string text);
    void SetDescription(string text);
    void SetIcon(string spriteName);
    void SetAmount(string text);
    void SetCost(string text);
    void SetCostVisible(bool on);
    void SetSpecialLabel(string text);
    void SetSpecialLabelBig(string text);

    /// <summary>Lists a chest's contents under the row, which grows to fit them.</summary>
    void SetContents(IReadOnlyDictionary<Item, int> contents);

    void SetUseButtonState(bool on);
    void SetBuyButtonState(bool on);
    void SetInfoButtonState(bool on);
    void SetGoToStore(bool on);

    void UseItem();
    void BuyItem();
    void BuyAndUseItem();
}
