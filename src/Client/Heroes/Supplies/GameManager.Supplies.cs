/*
 * Carries the lord's supplies between the server and HeroCurrentSupplies. Equipping, unequipping
 * and upgrading go out through RequestGear, and the local state changes when the reply comes;
 * pushes bring new stock and the end of an upgrade. LoadSupplies builds the state from the
 * player's message. A running upgrade is held in isSupplyUpgradeInProgress, UpgradeSuppliesTimer
 * and UpgradingItem together, and a placed supply is mirrored by a boost named after its slot.
 */
namespace tovo.Core;

public partial class GameManager
{
    public static bool isSupplyUpgradeInProgress { get; set; }

    public void setUpgradeSuppliesTimer(UpgradeHeroSuppliesTimer upgradeTimer)
    {
        var game = Game.Instance;
        game.UpgradeSuppliesTimer = upgradeTimer;
        // One copy at the level being made, in no slot. UpgradeStarted finds the stock to consume
        // from it, and RefreshSupply compares arriving copies with it.
        game.HeroCurrentSupplies.UpgradingItem = new SuppliesItemState().Init(
            upgradeTimer.SuppliesId,
            upgradeTimer.Level,
            1,
            0,
            SuppliesItemState.NotStarted
        );
        uiScripts.uiQueue.DisplayTimer(upgradeTimer);
    }

    /// <param name="oldSupply">What the slot holds, if anything.</param>
    public void EquipSupply(SuppliesItemState? oldSupply, SuppliesItemState newSupply, int slotId)
    {
        // Noted before the request, since the player may have gone to another window by the time
        // the reply comes.
        var askedFrom = UIWindow.current;
        RequestGear(
            response =>
                m_RequestManager.EquipSupplyIEnum(response, newSupply.SuppliesId, newSupply.CurrentLevel, slotId),
            reply =>
            {
                PlaceSupply(oldSupply, newSupply, slotId, reply.Int("finishAt", SuppliesItemState.NotStarted));
                LeaveSupplyChoice(askedFrom);
            },
            () => LeaveSupplyChoice(askedFrom)
        );
    }

    public void UnequipSupply(SuppliesItemState supply, int slotId, bool reloadWindow)
    {
        RequestGear(
            response => m_RequestManager.UnequipSupplyIEnum(response, slotId),
            _ =>
            {
                // Waits for the reply, so the supply and its boost stay until the server has
                // answered.
                Game.Instance.HeroCurrentSupplies.UnequipSupply(supply);
                Game.Instance.ActiveBoosts.RemoveAll(boost => boost.BoosterName == SupplyBoostName(slotId));
                Reload();
            },
            Reload
        );

        void Reload()
        {
            if (reloadWindow)
                uiScripts.ReloadShownSupplies();
        }
    }

    public void UpgradeSupply(int supplyId, int nextLevel) =>
        RequestGear(
            response => m_RequestManager.UpgradeSupply(response, supplyId, nextLevel),
            reply =>
            {
                isSupplyUpgradeInProgress = true;
                // A reply without a timer sets the flag and leaves the stock and the queue as they
                // are.
                if (reply.GetValue("upgradeSupplyTimer") is not { } timer)
                    return;
                // Must come before UpgradeStarted, which works out what to take from the
                // UpgradingItem set here.
                setUpgradeSuppliesTimer(new UpgradeHeroSuppliesTimer(timer));
                Game.Instance.HeroCurrentSupplies.UpgradeStarted();
                uiScripts.ReloadShownSupplies();
            }
        );

    public void SuppliesChestOpened(JsonNode? data)
    {
        var received = ReadChest(data, SuppliesItemDefinition.Find);
        // Slot 0 means that the copies go into stock, not onto the lord.
        foreach (var (definition, amount) in received)
            Game.Instance.HeroCurrentSupplies.UpdateSupplyState(definition, amount, 0);
        uiModals.suppliesItemsReceivedModal.ShowItems(received);
    }

    public void DefineGameEventDelegatesHeroSupplies()
    {
        OnGearPush("onRefreshSupply", RefreshSupply);
        // The timer is read when the push arrives, not when the handler is registered, so it is
        // the one running then.
        OnGearPush("onRefreshSupplyTimer", body => RefreshHeroUpgradeTimer(Game.Instance.UpgradeSuppliesTimer, body));
        OnGearPush("onFinishSupplyTimer", _ => FinishSupplyUpgrade());
    }

    /// <summary>
    /// Boosts are added and removed by this name alone, so both sides must form it here: slot 2
    /// gives suppliesSlot2.
    /// </summary>
    private static string SupplyBoostName(int slotId) => $"suppliesSlot{slotId}";

    /// <summary>
    /// finishAt counts seconds from the Unix epoch: 3600 is one hour after it.
    /// </summary>
    private static void AddSupplyBoost(int slotId, int finishAt) =>
        Game.Instance.AddActiveBoost(Booster.Until(DateTime.UnixEpoch.AddSeconds(finishAt), SupplyBoostName(slotId)));

    private static void PlaceSupply(SuppliesItemState? oldSupply, SuppliesItemState newSupply, int slotId, int finishAt)
    {
        var supplies = Game.Instance.HeroCurrentSupplies;
        AddSupplyBoost(slotId, finishAt);
        if (oldSupply == null)
            supplies.EquipSupplyOnEmptySlot(newSupply, slotId, finishAt);
        else
            supplies.ReplaceSupplyOnSlot(newSupply, oldSupply, slotId, finishAt);
    }

    /// <summary>One step back; the list of one kind is passed by, for the slot's own list.</summary>
    private void LeaveSupplyChoice(Node? askedFrom)
    {
        // If the player has already left the asking window, this step back is skipped.
        if (UIWindow.current == askedFrom)
            UIWindow.GoBack();
        // Reads the current window afresh, because the step above may just have uncovered the list
        // of one kind.
        if (UIWindow.current?.Get<UIHeroSuppliesWindow>() != null)
            UIWindow.GoBack();
        uiScripts.ReloadShownSupplies();
    }

    private void LoadSupplies(JsonNode player)
    {
        // A message without supplies leaves the present state as it is.
        if (player.GetValue("supplies") is { } owned)
        {
            Game.Instance.HeroCurrentSupplies = new HeroSuppliesState();
            // Entries whose definition is unknown are dropped here, before any boost is added for
            // them.
            Game.Instance.HeroCurrentSupplies.ReloadEquipment([
                .. owned.Children().Select(ReadSupply).Where(supply => supply.GetItemDefinition() != null),
            ]);
            foreach (
                var supply in Game.Instance.HeroCurrentSupplies.CurrentSuppliesItems.Where(supply => supply.IsEquipped)
            )
                AddSupplyBoost(supply.SlotId, supply.FinishAt);
        }
        // A missing timer and an empty object both mean that no upgrade is running.
        if (player.GetValue("upgradeSupplyTimer") is not JsonObject { Count: > 0 } running)
            return;
        var timer = new UpgradeHeroSuppliesTimer(running);
        isSupplyUpgradeInProgress = true;
        // Has to follow the replacement of HeroCurrentSupplies above, because it writes
        // UpgradingItem into that object; done earlier, the awaited copy would be lost with the
        // old state.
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

    private void RefreshSupply(JsonNode? body)
    {
        var (id, level, amount) = (body.Int("id"), body.Int("level"), body.Int("amount"));
        // An amount of 0 or an unknown id changes nothing.
        if (amount == 0 || SuppliesItemDefinition.Find(id) == null)
            return;
        var supplies = Game.Instance.HeroCurrentSupplies;
        // Stock is kept per id and level, so level 2 copies never join the level 1 entry.
        if (supplies.FindStock(id, level) is { } stock)
            stock.UpdateOwnedItems(amount);
        else
            supplies.CurrentSuppliesItems.Add(
                new SuppliesItemState().Init(id, level, amount, 0, SuppliesItemState.NotStarted)
            );
        // The awaited copy has come when both id and level match; a push for another level leaves
        // the wait in place.
        if (supplies.UpgradingItem is { } awaited && (awaited.SuppliesId, awaited.CurrentLevel) == (id, level))
            supplies.UpgradingItem = null;
        uiScripts.ReloadShownSupplies();
    }

    // The upgraded copy itself comes with a push of its own.
    private void FinishSupplyUpgrade()
    {
        isSupplyUpgradeInProgress = false;
        // The flag is cleared even without a timer, but there is then nothing to announce.
        // UpgradingItem is left for RefreshSupply to clear when the copy arrives.
        if (Game.Instance.UpgradeSuppliesTimer is not { } timer)
            return;
        UnBlockUI();
        AnnounceHeroUpgrade("SuppliesUpgradedNotification", ("SUPPLY_NAME", timer.SupplyName), timer.Level);
        timer.ExpireTimer();
        Game.Instance.UpgradeSuppliesTimer = null;
    }
}
