namespace tovo.Core;

public partial class GameManager
{
    public static bool isSupplyUpgradeInProgress { get; set; }

    public void setUpgradeSuppliesTimer(UpgradeHeroSuppliesTimer upgradeTimer)
    {
        var game = Game.Instance;
        game.UpgradeSuppliesTimer = upgradeTimer;
        game.HeroCurrentSupplies.UpgradingItem = new SuppliesItemState().Init(
            upgradeTimer.SuppliesId,
            upgradeTimer.Level,
            1,
            0,
            SuppliesItemState.NotStarted
        );
        uiScripts.uiQueue.DisplayTimer(upgradeTimer);
    }

    public void SuppliesChestOpened(JsonNode? data)
    {
        foreach (var entry in data.Children())
            if (SuppliesItemDefinition.Find(entry.Int("id")) is { } definition)
                Game.Instance.HeroCurrentSupplies.UpdateSupplyState(definition, entry.Int("amount"), 0);
        // TODO(heroes): show the supplies in uiModals.suppliesItemsReceivedModal
    }

    public void DefineGameEventDelegatesHeroSupplies()
    {
        OnPush("onRefreshSupply", LordOnly(RefreshSupply));
        OnPush(
            "onRefreshSupplyTimer",
            LordOnly(body => RefreshHeroUpgradeTimer(Game.Instance.UpgradeSuppliesTimer, body))
        );
        OnPush("onFinishSupplyTimer", LordOnly(_ => FinishSupplyUpgrade()));
    }

    private void LoadSupplies(JsonNode player)
    {
        if (player.GetValue("supplies") is { } owned)
        {
            Game.Instance.HeroCurrentSupplies = new HeroSuppliesState();
            Game.Instance.HeroCurrentSupplies.ReloadEquipment([.. owned.Children().Select(ReadSupply)]);
        }
        if (player.GetValue("upgradeSupplyTimer") is not JsonObject { Count: > 0 } running)
            return;
        var timer = new UpgradeHeroSuppliesTimer(running);
        isSupplyUpgradeInProgress = true;
        setUpgradeSuppliesTimer(timer);
        MergeOwnHelp(timer.GetStringType(), running, level: timer.Level);
    }

    private static SuppliesItemState ReadSupply(JsonNode? json) =>
        new SuppliesItemState().Init(
            json.Int("id"),
            json.Int("level"),
            json.Int("amount"),
            json.Int("slot"),
            json.Int("finishAt", SuppliesItemState.NotStarted)
        );

    private static void RefreshSupply(JsonNode? body)
    {
        var (id, level, amount) = (body.Int("id"), body.Int("level"), body.Int("amount"));
        if (amount == 0)
            return;
        var supplies = Game.Instance.HeroCurrentSupplies;
        if (supplies.FindStock(id, level) is { } stock)
            stock.UpdateOwnedItems(amount);
        else
            supplies.CurrentSuppliesItems.Add(
                new SuppliesItemState().Init(id, level, amount, 0, SuppliesItemState.NotStarted)
            );
        supplies.UpgradingItem = null;
    }

    // The upgraded copy itself comes with a push of its own.
    private void FinishSupplyUpgrade()
    {
        isSupplyUpgradeInProgress = false;
        if (Game.Instance.UpgradeSuppliesTimer is not { } timer)
            return;
        UnBlockUI();
        AnnounceHeroUpgrade("SuppliesUpgradedNotification", ("SUPPLY_NAME", timer.SupplyName), timer.Level);
        timer.ExpireTimer();
        Game.Instance.UpgradeSuppliesTimer = null;
    }
}
