namespace tovo.Core;

public partial class Game
{
    /// <summary>Changes all that the battle-royale lord wears, with one request for each piece.</summary>
    private void WearInArena(IEnumerable<(int EquipmentId, int SlotId)> outfit)
    {
        var (equipment, manager) = (HeroBattleRoyaleEquipment, GameManager.Instance);
        foreach (var piece in equipment.CurrentEquipmentItems.Where(piece => piece.IsEquipped))
        {
            piece.Unequip();
            manager.UnequipEquipment(piece.EquipmentId, piece.SlotId, GameType.BattleRoyale);
        }
        foreach (var (equipmentId, slotId) in outfit)
        {
            if (equipment.Find(equipmentId) is not { } piece)
                continue;
            equipment.EquipItem(piece, slotId);
            manager.EquipEquipment(equipmentId, slotId, GameType.BattleRoyale, refused: piece.Unequip);
        }
    }
}
