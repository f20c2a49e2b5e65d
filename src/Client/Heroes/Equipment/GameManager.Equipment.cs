namespace tovo.Core;

public partial class GameManager
{
    public static bool isEquipmentUpgradeInProgress { get; set; }

    public void SetUpgradeEquipmentTimer(UpgradeHeroEquipmentTimer upgradeTimer)
    {
        Game.Instance.UpgradeEquipmentTimer = upgradeTimer;
        uiScripts.uiQueue.DisplayTimer(upgradeTimer);
    }

    public void UpgradeEquipment(int equipmentType) =>
        RequestGear(
            response => m_RequestManager.UpgradeEquipment(response, equipmentType),
            reply =>
            {
                isEquipmentUpgradeInProgress = true;
                Game.Instance.HeroCurrentEquipment.Find(equipmentType)?.SendUpgradeStart();
                if (reply.GetValue("upgradeEquipmentTimer") is { } timer)
                    SetUpgradeEquipmentTimer(new UpgradeHeroEquipmentTimer(timer));
            }
        );

    /// <summary>Tells the server of a change that the lord's equipment already shows.</summary>
    public void EquipEquipment(int equipmentType, int slotId, GameType type, Action? refused = null) =>
        RequestGear(
            response => m_RequestManager.EquipEquipment(response, equipmentType, slotId, type),
            refused: refused
        );

    public void UnequipEquipment(int equipmentType, int slotId, GameType type, Action? refused = null) =>
        RequestGear(
            response => m_RequestManager.UnequipEquipment(response, equipmentType, slotId, type),
            refused: refused
        );

    public void EquipmentChestOpened(JsonNode? data)
    {
        Log.Debug("Equipment chest opened :{Contents}", data?.ToJsonString());
        var received = ReadChest(data, EquipmentItemDefinition.Find);
        foreach (var (definition, amount) in received)
            Game.Instance.HeroCurrentEquipment.UpdateEquipmentState(definition, amount, 1);
        uiModals.equipmentItemsReceivedModal.ShowItems(received);
    }

    public void DefineGameEventDelegatesHeroEquipment()
    {
        OnGearPush("onRefreshEquipment", RefreshEquipment);
        OnGearPush(
            "onRefreshEquipmentTimer",
            body => RefreshHeroUpgradeTimer(Game.Instance.UpgradeEquipmentTimer, body)
        );
        OnGearPush("onFinishEquipmentTimer", _ => FinishEquipmentUpgrade());
    }

    /// <summary>The battle-royale lord owns one of every piece, at its top level.</summary>
    private static void LoadEquipmentDefinitions(JsonNode groups)
    {
        var game = Game.Instance;
        var definitions = groups
            .Children()
            .SelectMany(group => group.Children())
            .Select(piece => new EquipmentItemDefinition().Init(piece));
        game.AvailableEquipmentItems = [.. definitions.Where(definition => definition.ItemType.Length > 0)];
        game.HeroBattleRoyaleEquipment = new HeroEquipmentState();
        game.HeroBattleRoyaleEquipment.InitCurrentEquipmentItems([
            .. game.AvailableEquipmentItems.Select(d =>
                new EquipmentItemState().Init(d.EquipmentId, d.MaxLevel, 1, false, d.ItemType, 1)
            ),
        ]);
    }

    private void LoadEquipment(JsonNode player)
    {
        if (player.GetValue("equipment") is { } owned)
        {
            var pieces = owned
                .Children()
                .Select(p =>
                    new EquipmentItemState().Init(
                        p.Int("id"),
                        p.Int("level"),
                        p.Int("items"),
                        p.Bool("equipped"),
                        p.Int("slot", 1)
                    )
                );
            Game.Instance.HeroCurrentEquipment = new HeroEquipmentState();
            Game.Instance.HeroCurrentEquipment.InitCurrentEquipmentItems([
                .. pieces.Where(piece => piece.GetItemDefinition() != null),
            ]);
        }
        if (player.GetValue("upgradeEquipmentTimer") is not JsonObject { Count: > 0 } running)
            return;
        var timer = new UpgradeHeroEquipmentTimer(running);
        isEquipmentUpgradeInProgress = true;
        SetUpgradeEquipmentTimer(timer);
        MergeOwnHelp(timer.GetStringType(), running, timer.EquipmentId, timer.Level);
    }

    private static void RefreshEquipment(JsonNode? body)
    {
        var copies = body.Int("items");
        if (copies == 0 || EquipmentItemDefinition.Find(body.Int("id")) is not { } definition)
            return;
        var equipment = Game.Instance.HeroCurrentEquipment;
        if (equipment.Find(definition.EquipmentId) is { } piece)
            piece.UpdateOwnedItems(copies);
        else
            equipment.UpdateEquipmentState(definition, copies, body.Int("slotId"));
    }

    private void FinishEquipmentUpgrade()
    {
        var game = Game.Instance;
        isEquipmentUpgradeInProgress = false;
        if (game.UpgradeEquipmentTimer is not { } timer)
            return;
        UnBlockUI();
        if (EquipmentItemDefinition.Find(timer.EquipmentId) is { } piece)
            AnnounceHeroUpgrade("EquipmentUpgradedNotification", ("ITEM_NAME", piece.LocalizedName), timer.Level);
        game.HeroCurrentEquipment.Find(timer.EquipmentId)?.Upgrade();
        timer.ExpireTimer();
        game.UpgradeEquipmentTimer = null;
    }
}
