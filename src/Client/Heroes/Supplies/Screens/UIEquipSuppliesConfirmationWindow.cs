/*
 * Settles what happens when the player picks a supply for a slot. ShowConfirmationForItem looks up
 * a matching copy in the current list and stores it with the slot and its present occupant. It
 * then either places the copy at once or fills and shows the window, with wording that Explain
 * picks from those fields. OnContinuePressed sends the same three fields to GameManager, so they
 * have to be set before it runs.
 */
namespace tovo.Heroes;

/// <summary>Says what opening a supply for a slot will do, before it is done.</summary>
public sealed partial class UIEquipSuppliesConfirmationWindow : View
{
    private IconSlot picture = null!;
    private Label titleLabel = null!;
    private Label levelLabel = null!;
    private Label description_1_Label = null!;
    private Label description_2_Label = null!;
    private SuppliesItemState? oldSupplyOnSlot;
    private SuppliesItemState newSupply = null!;
    private int slotId;

    /// <summary>A copy of that kind and level that was set aside goes first, and without the question.</summary>
    public void ShowConfirmationForItem(SuppliesItemState itemState, int slot)
    {
        Game.Instance.ClearExpiredSupplies();
        var supplies = Game.Instance.HeroCurrentSupplies;
        // The item passed in only gives the kind and level. The copy that is used comes from the
        // current list, and if none outside a slot is left, no window opens.
        var copies = supplies.CurrentSuppliesItems.FindAll(s => !s.IsEquipped && s.IsSameKindAndLevel(itemState));
        if ((copies.Find(copy => copy.IsSetAside) ?? copies.FirstOrDefault()) is not { } chosen)
            return;
        (oldSupplyOnSlot, newSupply, slotId) = (supplies.FindPlaced(slot), chosen, slot);
        if (chosen.IsSetAside)
        {
            OnContinuePressed();
            return;
        }

        var kind = chosen.Definition;
        (titleLabel.Text, levelLabel.Text) = (kind.LocalizedName, chosen.Offer.LevelText);
        (picture.Icon.SpriteName, picture.Frame.SpriteName) = (
            kind.IconName,
            UIHeroSupplies.GetIconBackgroundSprite(kind)
        );
        (description_1_Label.Text, description_2_Label.Text) = Explain();
        UIWindow.Show(Node, hideLauncherWindow: false);
    }

    private (string, string) Explain()
    {
        (string, object?) realTime = ("REAL_TIME", Utils.FormatTime(newSupply.RealTime));
        if (oldSupplyOnSlot is not { } old)
            return (
                Localization.Get("EquipSupplyPopupNormalText1", realTime),
                Localization.Get("EquipSupplyPopupNormalText2")
            );
        // Equal kind and level means the times add up: a fresh 3600 seconds on a supply with 600
        // left is announced as 4200.
        if (old.IsSameKindAndLevel(newSupply))
            return (
                Localization.Get("EquipSupplyPopupIdenticalText1"),
                Localization.Get(
                    "EquipSupplyPopupIdenticalText2",
                    ("SUM_REAL_TIME", Utils.FormatTime(newSupply.RealTime + old.SecondsLeft))
                )
            );
        return (
            Localization.Get(
                "EquipSupplyPopupOtherItemText1",
                ("ITEM_NAME", old.Definition.LocalizedName),
                ("ITEM_LEVEL", old.CurrentLevel),
                ("REMAINING_TIME", Utils.FormatTime(old.SecondsLeft))
            ),
            Localization.Get("EquipSupplyPopupOtherItemText2", realTime)
        );
    }

    // What the slot held may have run out while the question was open.
    private void OnContinuePressed()
    {
        Game.Instance.ClearExpiredSupplies();
        // The occupant was read when the question opened, so it is checked again here. One that
        // has run out since is passed as null, just like an empty slot.
        GameManager.Instance.EquipSupply(
            oldSupplyOnSlot is { IsActive: true } ? oldSupplyOnSlot : null,
            newSupply,
            slotId
        );
    }
}
