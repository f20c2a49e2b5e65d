/*
 * Guards a skill tree reset with a question, and runs the given action only as that dialog's
 * answer. When the reply has come, the client's own lord is reset to match and the player is told.
 */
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
        // A match may begin before the reply comes, so the place does not tell.
        var lord = IsArenaItem ? GameType.BattleRoyale : GameType.MainGame;
        // The item's own kind picks the lord, not the current game type.
        Game.Instance.HeroHandler.HeroOf(lord).ResetHeroSkillTree();
        UIGeneralModal.InformTerms("ResetHeroSkillTreeModalTitle", "ResetHeroSkillTreeModalDescriptionSuccesful");
    }
}
