/*
 * Represents a supply upgrade in progress. The base constructor reads the JSON first, since the
 * description needs the id and level.
 */
namespace tovo.Heroes;

public sealed class UpgradeHeroSuppliesTimer : HeroUpgradeTimer
{
    public UpgradeHeroSuppliesTimer(JsonNode? json)
        : base(json)
    {
        Description = Localization.Get(
            "SuppliesUpgradeProcessBar",
            ("SUPPLY_TYPE", SupplyName),
            ("SUPPLY_LEVEL", Level)
        );
    }

    public byte SuppliesId => SubjectId;
    /// <summary>
    /// Leads from an older instance to the game's current timer, or to itself when there is none.
    /// </summary>
    public override QueueTimer Latest => Game.Instance.UpgradeSuppliesTimer ?? this;
    public string SupplyName => Localization.Get($"SupplyItem{SuppliesId}");

    public override string GetStringType() => "upgradeSupply";

    public override string GetVideoAdStringType() => "supply";

    public override void Log() => LogHelpRequest("request Help Upgrade Supplies");
}
