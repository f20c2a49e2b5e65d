/*
 * Supplies the VIP window's items, texts and progress. The tag is the stem of the localization
 * terms, so "vipPoints" looks up "vipPointsDialogTitle" and "vipPointsDialogDescription".
 */
namespace tovo.Items;

public sealed class UIShowItemsHandlerVipItems(Label status) : UIShowItemsHandler(status)
{
    public override string InitAndGetTitle(uint itemsNeeded, Item? item, string itemType)
    {
        base.InitAndGetTitle(itemsNeeded, item, itemType);
        return Localization.Get(itemType + "DialogTitle");
    }

    /// <summary>
    /// Items whose MostOfUse is 0 are dropped, owned or not.
    /// </summary>
    public override void GetItems() =>
        WindowData.DisplayItems = Items.GetMyAndStoreItems(WindowData.CurrentTag).FindAll(item => item.MostOfUse > 0);

    public override void UpdateItemsStatus() =>
        titleLabel.Text = Localization.Get(WindowData.CurrentTag + "DialogDescription").WrapRightToLeft(50);

    /// <summary>
    /// Reads the points needed from the entry for the next level. Without such an entry needed is
    /// 0, so the text shows the points alone and the window draws a full bar. Nothing is updated
    /// while the VIP state is null.
    /// </summary>
    public override void ExecuteOnUpdateProgressBar()
    {
        if (Game.Instance.VipState.Value is not { } vip)
            return;
        var needed = Game.VIPLevels.GetValueOrDefault(vip.Level + 1)?.PointsNedeed ?? 0;
        var points = Utils.FormatNumber(vip.Points) + (needed == 0 ? "" : " / " + Utils.FormatNumber(needed));
        GameManager.Instance.uiScripts.uiShowItems.UpdateProgressBar(
            Localization.Get("VipDialogProgressBar", ("LEVEL", vip.Level)),
            points,
            vip.Points,
            needed
        );
    }
}
