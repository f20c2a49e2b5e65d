/*
 * Sets up the equipment window for the battle-royale lord, with his own tip.
 */
namespace tovo.Heroes;

public sealed class UIBattleRoyaleHeroEquipmentWindow()
    : UIHeroEquipmentWindow(GameType.BattleRoyale, "EquipmentArenaTip");
