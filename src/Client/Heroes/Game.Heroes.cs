namespace tovo.Core;

public partial class Game
{
    private string _presetEditor = "";

    public HeroHandler HeroHandler { get; } = new();
    public CommandersHandler CommandersHandler { get; } = new();

    /// <summary>The commanders feature: a roster of commanders leads in place of the lord.</summary>
    public bool MultipleHeroesEnabled { get; set; }

    /// <summary>The lord, or the best commander while commanders lead.</summary>
    public Leader? BestLeader =>
        MultipleHeroesEnabled
            ? CommandersHandler.commanders.MaxBy(commander => (commander.Level, commander.CurrentLevelXP))
            : HeroHandler.Hero;

    /// <summary>Whether the city's experience still raises anyone.</summary>
    public bool CanLeadersRise =>
        MultipleHeroesEnabled
            ? CommandersHandler.commanders.Exists(leader => leader.IsUnlocked && leader.Level < leader.LevelCap)
            : HeroHandler.CanLordRise;

    /// <summary>The stem of the terms for an amount of experience.</summary>
    public string ExperienceItem => MultipleHeroesEnabled ? "commanderXpItem" : "lordXpItem";

    /// <summary>What the experience of whoever leads is called.</summary>
    public string ExperienceName => Localization.Get(MultipleHeroesEnabled ? "CommanderXPResource" : "XPResource");

    public EquipmentItemDefinition[] AvailableEquipmentItems { get; set; } = [];
    public SuppliesItemDefinition[] AvailableSuppliesItems { get; set; } = [];
    public HeroEquipmentState HeroCurrentEquipment { get; set; } = new();
    public HeroEquipmentState HeroBattleRoyaleEquipment { get; set; } = new();
    public HeroSuppliesState HeroCurrentSupplies { get; set; } = new();
    public UpgradeHeroEquipmentTimer? UpgradeEquipmentTimer { get; set; }
    public UpgradeHeroSuppliesTimer? UpgradeSuppliesTimer { get; set; }
    public HeroPresets HeroPresets { get; private set; } = new();
    public HeroPresets ArenaHeroPresets { get; private set; } = new();
    public int ArenaHeroUnlockedPresets { get; set; }
    public Dictionary<int, JsonNode> MarchPresets { get; } = [];

    /// <summary>What was laid out and not saved outlives a log-in, but only the same player's.</summary>
    public void KeepPresetEdits(string player)
    {
        if (player != _presetEditor)
            (HeroPresets, ArenaHeroPresets) = (new(), new());
        _presetEditor = player;
    }

    public void ClearExpiredSupplies() => HeroCurrentSupplies.CurrentSuppliesItems.RemoveAll(s => s.IsExpired);

    // The log-in message omits what a player lacks, so whatever stayed here would pass to the next account.
    private void ResetHeroes()
    {
        HeroHandler.ResetHeroes();
        HeroCurrentEquipment = new();
        HeroCurrentSupplies = new();
        UpgradeEquipmentTimer = null;
        UpgradeSuppliesTimer = null;
        HeroPresets.ForgetSaved();
        ArenaHeroPresets.ForgetSaved();
        ArenaHeroUnlockedPresets = 0;
        MarchPresets.Clear();
    }
}
