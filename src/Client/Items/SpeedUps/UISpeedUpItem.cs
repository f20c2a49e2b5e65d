/*
 * Setup works out from the owned count and the shop's price which button to show, and writes
 * amount, kind and cost onto the item. UIWindowSpeedup.UseItem reads the kind and cost later to
 * choose between using the item and buying it.
 */
namespace tovo.UI;

/// <summary>A speed-up to use, or to buy and use once none is left.</summary>
public sealed class UISpeedUpItem : UIItemForUse
{
    private Button getAndUseButton = null!;
    private Label getAndUseButtonLabel = null!;

    public override void Setup(Item item)
    {
        var items = Game.Instance.Items;
        item.Amount = items.GetItemsNoOwned(item.IntegerId);
        var isSold = items.StoreItemsDict.TryGetValue(item.IntegerId, out var price);
        // With 0 owned and a price of 50, the row is a StoreItem with the buying button; with 3
        // owned it is a MyItem with the use button. With 0 owned and none for sale it stays a
        // MyItem, shows neither button and is faded.
        var isBought = item.Amount == 0 && isSold;
        (item.ItemKind, item.GoldCost) = (isBought ? ItemKind.StoreItem : ItemKind.MyItem, price);

        base.Setup(item);
        Node.Named(item.GetTitle()).Opacity(item.Amount > 0 || isSold ? 1 : 0.6f);
        SetIconLabel(item.GetStoreTypeDisplay());
        useButton.SetActive(item.Amount > 0);
        getAndUseButton.SetActive(isBought);
        getAndUseButtonLabel.Text = Utils.FormatNumber(price);
    }

    /// <summary>Flies the item's picture to the target, above the list's clipping.</summary>
    public void ShowSpeedUpEffect(Node target, Node layer)
    {
        var effect = Theme.Icon(AttachedItem!.GetIconSpriteName(), 130).Anchor(Align.Center).In(layer).Node;
        // The picture starts over the row's own icon but belongs to the layer, and it destroys
        // itself when the flight ends.
        effect.Widget.MoveToScreen(itemIcon.Node.Widget.ScreenRect.Center);
        effect.TweenOffset(target.Widget.RectIn(layer).Center, 1).SetEase(Ease.InOutBack).OnComplete(effect.Destroy);
    }

    protected override Node Build()
    {
        // The base row comes first, because the button is added to its buttons.
        var row = base.Build();
        buttons.With(
            getAndUseButton = Theme
                .GoldButton(out getAndUseButtonLabel, OnUsePressed, "GetAndUse")
                .Small()
                .MinWidth(ButtonWidth)
        );
        return row;
    }
}
