/*
 * Takes the boosters from the player's arena items; the texts are inherited.
 */
namespace tovo.Items;

public sealed class UIShowItemsHandlerArenaBoosters(Label status) : UIShowItemsHandlerBoosters(status)
{
    public override void GetItems() => WindowData.DisplayItems = Items.GetPlayerArenaItems(WindowData.CurrentTag);
}
