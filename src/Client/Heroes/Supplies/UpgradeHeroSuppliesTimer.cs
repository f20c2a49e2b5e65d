namespace tovo.Heroes;

public sealed class UpgradeHeroSuppliesTimer : HeroUpgradeTimer
{
    public UpgradeHeroSuppliesTimer(JsonNode? json)
        : base(json)
    {
        var supply = Localization.Get($"SupplyItem{SuppliesId}");
        Description = Localization.Get("SuppliesUpgradeProcessBar", ("SUPPLY_TYPE", supply), ("SUPPLY_LEVEL", Level));
    }

    public byte SuppliesId => SubjectId;

    public override string GetStringType() => "upgradeSupply";

    public override string GetVideoAdStringType() => "supply";

    public override void Log() => LogHelpRequest("request Help Upgrade Supplies");
}
