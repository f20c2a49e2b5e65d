/*
 * Borrows the icon and texts of the hero skill reset, but sends the player to the commanders
 * window.
 */
namespace tovo.Items;

public sealed class ItemCommanderResetSkills()
    : FixedItem("resetHeroSkillTree", "ResetHeroSkillTreeItem", "ResetHeroSkillTreeItemDescription", 0)
{
    public override Action OpenWhereSpent => () => UIWindowCommandersFullscreen.OpenFor(this);
    protected override Fillings Filling => Fillings.UsedElsewhere with { Owned = OwnedRow.NoUse };
}
