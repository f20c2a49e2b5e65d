/*
 * Resets a hero's skill tree in two steps: the player must confirm before the use goes ahead, and
 * AfterUseItem then updates the hero held by the client.
 */
namespace tovo.Items;

public sealed class ItemResetHeroSkills()
    : FixedItem("resetHeroSkillTree", "ResetHeroSkillTreeItem", "ResetHeroSkillTreeItemDescription")
{
    protected override Fillings Filling => Fillings.UsedFromLists;

    public override void HandleItemIfPossible(Action action) =>
        ItemDialogs.Confirm(
            "ResetHeroSkillTreeConfirmationTitle",
            Localization.Get("ResetHeroSkillTreeConfirmationDescription"),
            action
        );

    public override void AfterUseItem(Item item, uint amount, Response response)
    {
        // The main game resets Hero; every other game type resets ArenaHero.
        var heroes = Game.Instance.HeroHandler;
        (GameManager.gameType == GameType.MainGame ? heroes.Hero : heroes.ArenaHero).ResetHeroSkillTree();
        ItemDialogs.InformByTerms("ResetHeroSkillTreeModalTitle", "ResetHeroSkillTreeModalDescriptionSuccesful");
    }
}
