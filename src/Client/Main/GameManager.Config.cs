namespace tovo.Core;

public partial class GameManager
{
    /// <summary>Loads the definitions that are the same for every player. An absent key leaves its target as it was.</summary>
    public void LoadDataFromConfig(JsonNode config)
    {
        // The server may have published its art only after the game had started.
        BundleManager.Instance?.ReloadManifest();

        LoadCityConfig(config);
        LoadTroopConfig(config);
        LoadKnightConfig(config);

        LoadItemConfig(config);

        LoadHeroConfig(config);
        LoadAllianceConfig(config);
        LoadEventConfig(config);

        LoadMapConfig(config);
        LoadMarchConfig(config);
        LoadMonsterConfig(config);
        LoadBookmarkConfig(config);
        LoadVipConfig(config);
        LoadStoreConfig(config);
        LoadQuestConfig();
        LoadAccountConfig(config);

        if (config.GetValue("appsflyerEvents") is { } scoring)
            AppsFlyerManager.LoadRules(scoring);
    }
}
