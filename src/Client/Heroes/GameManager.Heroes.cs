/*
 * Carries lords, commanders and presets from the server's configuration, player data and pushes
 * into Game.Instance. LoadHeroConfig sets MultipleHeroesEnabled, which decides whether LoadHeroes
 * reads the lords' data and who counts as the leader, so the configuration has to be applied
 * before the player. BindHeroPushes registers the handlers for later changes; these store the new
 * state before they fire a signal or redraw the header, so that listeners read current values.
 */
namespace tovo.Core;

public partial class GameManager
{
    private const int DefaultArenaPresets = 3;
    private const int ExperiencedHeroLevel = 3;

    public static Signal UpdateHeroSkillPoints { get; } = new();
    public static Signal UpdateArenaHeroSkillPoints { get; } = new();

    /// <summary>Carries the commander's id, or 0 when several changed.</summary>
    public static Signal<uint> CommanderRefreshed { get; } = new();

    public static void FireCommanderRefreshedEvent(uint id) => CommanderRefreshed.Fire(id);

    private static void LoadHeroConfig(JsonNode config)
    {
        var game = Game.Instance;
        // A configuration without the key keeps the present value. The flag is settled first
        // because the early return below depends on it.
        game.MultipleHeroesEnabled = config.Bool("commandersFeature", game.MultipleHeroesEnabled);
        if (config.GetValue("commanders") is { } commanders)
            game.CommandersHandler.LoadCommanders(commanders);
        // While commanders lead, the lord's levels and skills and the definitions of his gear are
        // not read.
        if (game.MultipleHeroesEnabled)
            return;

        if (config.GetValue("heroEquipment") is { } equipment)
            LoadEquipmentDefinitions(equipment);
        if (config.GetValue("supplies") is { } supplies)
            game.AvailableSuppliesItems =
            [
                .. supplies.Children().Select(supply => new SuppliesItemDefinition().Init(supply)),
            ];
        if (config.GetValue("hero").GetValue("levels") is { } levels)
            game.HeroHandler.SetHeroLevelsDetails(levels);
        if (config.GetValue("hero").GetValue("skills") is { } skills)
            game.HeroHandler.SetHeroSkillsDetails(skills);
    }

    private void LoadHeroes(JsonNode player)
    {
        var game = Game.Instance;
        isSupplyUpgradeInProgress = isEquipmentUpgradeInProgress = false;
        if (!game.MultipleHeroesEnabled)
            LoadLords(player);
        // Stamina and commanders are read whoever leads, unlike the lords' data above.
        if (player.GetValue("stamina") is { } stamina)
            game.HeroHandler.Stamina = new HeroStamina(stamina);
        foreach (var commander in player.GetValue("commanders").Elements())
            game.CommandersHandler.UpdateCommander(commander);
        ShowLeaderInHeader();
    }

    private void LoadLords(JsonNode player)
    {
        LoadSupplies(player);
        LoadPresets(player.GetValue("presets"));
        LoadEquipment(player);
        if (player.GetValue("hero") is { } hero)
            Game.Instance.HeroHandler.SetHero(new Hero(hero));
        if (player.GetValue("arenaHero") is { } arenaHero)
            LoadArenaHero(arenaHero);
    }

    private static void LoadPresets(JsonNode? presets)
    {
        var game = Game.Instance;
        // This must precede both loads: for a different player it replaces the two preset objects,
        // and anything loaded into them earlier would be lost.
        game.KeepPresetEdits(PomeloManager.Instance.UserId);
        game.HeroPresets.Load(presets);
        game.ArenaHeroPresets.Load(presets.GetValue("arenaPreset"));
        // TryAdd leaves a slot that is already present as it is; ResetHeroes empties the
        // dictionary so that a log-in can fill it afresh.
        foreach (var (slot, preset) in presets.GetValue("march").NumberedMembers())
            game.MarchPresets.TryAdd(slot, preset);
    }

    private static void LoadArenaHero(JsonNode json)
    {
        var game = Game.Instance;
        game.HeroHandler.SetArenaHero(new Hero(json));
        // The map goes from slot to equipment id. The pieces have to be in
        // HeroBattleRoyaleEquipment by now, as an id that is not found there is skipped.
        foreach (var (slot, equipmentId) in json.GetValue("equipments").ToIntMap())
        {
            if (game.HeroBattleRoyaleEquipment.Find(equipmentId) is not { } piece)
                continue;
            piece.SlotId = slot;
            piece.Equip();
        }
        // A lastPreset of 0 gives 3 presets and one of 5 gives 5, while a missing value leaves the
        // count alone.
        if (json.GetValue("lastPreset")?.AsInt() is { } unlocked)
            game.ArenaHeroUnlockedPresets = unlocked == 0 ? DefaultArenaPresets : unlocked;
    }

    private void ShowLeaderInHeader()
    {
        // With no commanders in the roster there is no best leader, and the header keeps what it
        // showed.
        if (Game.Instance.BestLeader is not { } leader)
            return;
        uiComponents.heroLevelLabel.Text = $"{leader.Level}";
        uiComponents.heroLevelProgressBar.Value = leader.ExperienceProgress;
    }

    private void BindHeroPushes()
    {
        DefineGameEventDelegatesHeroEquipment();
        DefineGameEventDelegatesHeroSupplies();
        OnPushDirect("onRefreshHero", LordOnly(RefreshHero));
        OnPushDirect("onRefreshArenaHero", RefreshArenaHero);
        OnPush("onRefreshStamina", body => Game.Instance.HeroHandler.Stamina = new HeroStamina(body));
        OnPush("onRefreshCommander", RefreshCommander);
    }

    /// <summary>Makes a push handler do nothing while commanders lead in place of the lord.</summary>
    private static Action<JsonNode?> LordOnly(Action<JsonNode?> handler) =>
        body =>
        {
            if (!Game.Instance.MultipleHeroesEnabled)
                handler(body);
        };

    private void RefreshHero(JsonNode? body)
    {
        Game.Instance.HeroHandler.SetHero(Game.Instance.HeroHandler.Hero.Refreshed(body));
        FollowLeader();
        UpdateHeroSkillPoints.Fire();
    }

    private void RefreshCommander(JsonNode? body)
    {
        var roster = Game.Instance.CommandersHandler;
        // Read before UpdateCommander, which may unlock the commander and so erase the difference
        // between a recruit and one already owned.
        var isNew = roster.GetCommander(body.UInt("id")) is { IsUnlocked: false };
        var id = roster.UpdateCommander(body);
        FireCommanderRefreshedEvent(id);
        FollowLeader();
        // Only a change from locked to unlocked is announced, so a later push about the same
        // commander passes quietly.
        if (isNew && Game.Instance.MultipleHeroesEnabled && roster.GetCommander(id) is { IsUnlocked: true } recruit)
            UINotification.Instance.Show(recruit.Name, Localization.Get("CommanderJoined"), recruit.SmallImagePath);
    }

    private void FollowLeader()
    {
        ShowLeaderInHeader();
        // Without a leader the comparison with null is false. From level 3 on, each call asks for
        // the achievement again.
        if (Game.Instance.BestLeader?.Level >= ExperiencedHeroLevel)
            UnlockAchievement(GooglePlayServicesManager.Achievements.ExperiencedHero);
    }

    private static void RefreshArenaHero(JsonNode? body)
    {
        var lords = Game.Instance.HeroHandler;
        // The push is applied on top of the present arena lord, and the result takes his place.
        lords.SetArenaHero(lords.ArenaHero.Refreshed(body));
        UpdateArenaHeroSkillPoints.Fire();
    }
}
