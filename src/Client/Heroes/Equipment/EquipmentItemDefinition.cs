namespace tovo.Heroes;

public sealed class EquipmentItemDefinition : UpgradableDefinition<EquipmentLevel>
{
    public int EquipmentId { get; private set; }

    /// <summary>The type key, such as "helmet"; empty for a type that this client does not know.</summary>
    public string ItemType { get; private set; } = "";
    public string ItemGroup { get; private set; } = "";

    /// <summary>The number of the piece's set, from 1; 0 for an unknown set.</summary>
    public int SetNumber => HeroEquipmentState.EquipmentGroups.FirstOrDefault(set => set.Value == ItemGroup).Key;

    public string LocalizedName => Localization.Get($"Equipment_{ItemType}{SetNumber}");

    public string IconName => UIHeroItems.GetIconEquipmentSprite(HeroEquipmentState.SpriteKeyOf(ItemType), this);

    public static EquipmentItemDefinition? Find(int equipmentId) =>
        Game.Instance.AvailableEquipmentItems.FirstOrDefault(definition => definition.EquipmentId == equipmentId);

    public EquipmentItemDefinition Init(JsonNode? equipmentItem)
    {
        var type = equipmentItem.Text("type");
        EquipmentId = equipmentItem.Int("id");
        ItemType =
            HeroEquipmentState.EquipmentConfigurationSettings.FirstOrDefault(row => row.server_key == type)?.Item_key
            ?? "";
        ItemGroup = equipmentItem.Text("group");
        Read(equipmentItem, level => new EquipmentLevel(level));
        return this;
    }
}
