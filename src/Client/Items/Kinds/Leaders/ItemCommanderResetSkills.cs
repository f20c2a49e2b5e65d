namespace tovo.Items;

public sealed class ItemCommanderResetSkills()
    : FixedItem("resetHeroSkillTree", "ResetHeroSkillTreeItem", "ResetHeroSkillTreeItemDescription", 0)
{
    protected override Fillings Filling => Fillings.UsedElsewhere with { Owned = OwnedRow.NoUse };
}
