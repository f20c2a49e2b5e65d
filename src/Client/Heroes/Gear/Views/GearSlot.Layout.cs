/*
 * Builds the slot as one button of stacked layers, background first, and keeps them in the fields
 * that Show and ShowLock later fill, hide or recolour; a tap goes to OnOpenEquipClick.
 */
namespace tovo.Heroes;

public abstract partial class GearSlot
{
    protected override Node Build() =>
        button = Ui.Button(
            Ui.Stack(
                backgroundSprite = Ui.Image("item_bkg_default").Cover(),
                itemIcon = Ui.Image().Anchor(new Vector2(0.12f), new Vector2(0.88f)).Named("Icon"),
                isLockedIcon = Ui.Image("icon_lock").Anchor(new Vector2(0.24f), new Vector2(0.76f)).Hidden(),
                GearWidgets.LevelBadge(out levelLabel),
                isAvailableIcon = GearWidgets.UpgradeMark()
            ),
            OnOpenEquipClick
        );
}
