/*
 * Describes the running upgrade of a piece of equipment, with the level and the piece's id read by
 * the base class from the JSON.
 */
namespace tovo.Heroes;

public sealed class UpgradeHeroEquipmentTimer : HeroUpgradeTimer
{
    public UpgradeHeroEquipmentTimer(JsonNode? json)
        : base(json)
    {
        var type = Localization.GetOrEmpty($"EquipmentType_{EquipmentItemDefinition.Find(EquipmentId)?.ItemType}");
        Description = Localization.Get(
            "EquipmentUpgradeProcessBar",
            ("EQUIPMENT_TYPE", type),
            ("EQUIPMENT_LEVEL", Level)
        );
    }

    public byte EquipmentId => SubjectId;
    /// <summary>
    /// Once the game holds no equipment timer, this instance stands in, so the result is never
    /// null.
    /// </summary>
    public override QueueTimer Latest => Game.Instance.UpgradeEquipmentTimer ?? this;

    public override string GetStringType() => "upgradeEquipment";

    public override string GetVideoAdStringType() => "equipment";

    public override void Log() => LogHelpRequest("Request Help Upgrade Equipment");
}
