/*
 * Fits the preset row to the battle-royale lord by overriding what the base row asks for: the
 * lord, the gear and skill views, and the rules for resetting and for a complete outfit.
 */
namespace tovo.Heroes;

/// <summary>One preset of the battle-royale lord.</summary>
public sealed class UIBattleRoyaleHeroPresetItem : UIHeroPresetItem
{
    protected override GameType Lord => GameType.BattleRoyale;
    protected override bool CanReset => GameManager.gameType == GameType.MainGame;
    /// <summary>
    /// A slot without gear edits counts as complete here, as does one with 7 pieces; with 3 pieces,
    /// saving asks first.
    /// </summary>
    protected override bool IsOutfitComplete => EditedOutfit is null or { Count: PiecesWithExtraSlot };
    protected override UIHeroItems ItemSlots => Scripts.uiBattleRoyaleHeroItems;
    protected override UIHeroSkillTree SkillTree => Scripts.uiBattleRoyaleHeroSkillTree;

    public override void OnLordBoostsClick() => Scripts.buildingInformationOverlay.ShowPresetArenaHeroBoosts(slotIndex);

    public void OpenResearchBuilding() =>
        Scripts.uiMoreMenu.OpenBuildingView(BuildingsTypes.UNIVERSITY, forceClean: false);

    protected override Node Extra() =>
        Theme.IconButton("research_icon", OpenResearchBuilding, Tone.Plain, 80).Named("Open University");
}
