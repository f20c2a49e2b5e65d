/*
 * Lists owned and store items that share the boost's tag, under a fixed window title.
 */
namespace tovo.Items;

public class UIShowItemsHandlerBoosters(Label status) : UIShowItemsHandler(status)
{
    public override string InitAndGetTitle(uint itemsNeeded, Item? item, string itemType)
    {
        // Called to store the tag, which the two methods below read; its returned title is
        // dropped.
        base.InitAndGetTitle(itemsNeeded, item, itemType);
        return Localization.Get("BoostersMenuTitle");
    }

    public override void GetItems() => WindowData.DisplayItems = Items.GetMyAndStoreItems(WindowData.CurrentTag);

    public override void UpdateItemsStatus() => titleLabel.Text = Localization.Get(WindowData.CurrentTag + "Title");
}
