/*
 * Lets a test assign an Item and handlers, have row code fill the cell in, and then read the
 * outcome from Label, Texts and Buttons. The title, description and amount setters append to Texts
 * in call order, while the two special-label setters share Label, so the later call wins. The
 * setters with empty bodies leave no trace. Item must be set before UseItem, BuyItem or
 * BuyAndUseItem, which pass it on with an amount of 1.
 */
namespace Zund.Client.Tests.Items;

/// <summary>A row that keeps what an item kind tells it, and whose actions go straight to the game manager.</summary>
internal sealed class RecordingCell : IItemCell
{
    /// <summary>
    /// Starts on, so a row that never calls SetUseButtonState still lists "use" in Buttons once
    /// OnUse is wired.
    /// </summary>
    private bool _use = true;
    private bool _buy;
    private bool _info;

    public Item? Item { get; set; }
    public ItemKind ItemKind { get; set; }
    public Action? OnUse { get; set; }
    public Action? OnPurchase { get; set; }
    public Action? OnInfo { get; set; }
    public Action? OnGoToStore { get; set; }
    public string Label { get; private set; } = "";
    public List<string> Texts { get; } = [];

    /// <summary>The buttons that show and are wired.</summary>
    public string Buttons =>
        string.Join(
            ' ',
            new[] { (_use, OnUse, "use"), (_buy, OnPurchase, "buy"), (_info, OnInfo, "info") }
                .Where(button => button is (true, not null, _))
                .Select(button => button.Item3)
        );

    public void SetTitle(string text) => Texts.Add(text);

    public void SetDescription(string text) => Texts.Add(text);

    public void SetAmount(string text) => Texts.Add(text);

    public void SetSpecialLabel(string text) => Label = text;

    public void SetSpecialLabelBig(string text) => Label = text;

    public void SetUseButtonState(bool on) => _use = on;

    public void SetBuyButtonState(bool on) => _buy = on;

    public void SetInfoButtonState(bool on) => _info = on;

    public void UseItem() => GameManager.Instance.UseItem(Item!, 1);

    public void BuyItem() => GameManager.Instance.BuyItem(Item!, 1);

    public void BuyAndUseItem() => GameManager.Instance.BuyAndUseItem(Item!, 1);

    public void SetIcon(string spriteName) { }

    public void SetCost(string text) { }

    public void SetCostVisible(bool on) { }

    public void SetContents(IReadOnlyDictionary<Item, int> contents) { }

    public void SetGoToStore(bool on) { }
}
