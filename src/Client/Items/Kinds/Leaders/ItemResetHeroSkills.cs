namespace tovo.Items;

public sealed class ItemResetHeroSkills()
    : FixedItem("resetHeroSkillTree", "ResetHeroSkillTreeItem", "ResetHeroSkillTreeItemDescription")
{
    protected override (int, int) LineLengths => (40, 40);

    protected override Fillings Filling => Fillings.UsedFromLists;

    public override void HandleItemIfPossible(Action action) =>
        UIGeneralModalWithConfirmation.AskTerms(
            "ResetHeroSkillTreeConfirmationTitle",
            "ResetHeroSkillTreeConfirmationDescription",
            action
        );

    public override void AfterUseItem(Item item, uint amount, Response response)
    {
        Game.Instance.HeroHandler.HeroOf(GameManager.gameType).ResetHeroSkillTree();
        AppliedPreset.Forget(GameManager.gameType);
        UIGeneralModal.InformTerms("ResetHeroSkillTreeModalTitle", "ResetHeroSkillTreeModalDescriptionSuccesful");
    }
}
