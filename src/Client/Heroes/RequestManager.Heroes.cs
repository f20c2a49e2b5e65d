/*
 * Builds the server requests for knights, commanders, skill points, equipment, supplies and
 * presets. Each method pairs a route with a JSON body and hands both to Send along with the
 * caller's Response; the IEnumerator that comes back is for the caller to run. Where the lord and
 * the arena have separate routes, ByGame chooses between them. Routes and keys are what the server
 * is addressed by, so they must stay exactly as spelled.
 */
namespace tovo.Net;

public partial class RequestManager
{
    public IEnumerator HireKnight(uint knightID, Response response) =>
        Send("city.cityHandler.hireKnight", response, new() { ["knightId"] = Digits(knightID) });

    /// <summary>
    /// The points are cloned because a JsonNode can have only one parent: put in directly, the
    /// caller's object would be bound to this body, and putting it into a second one would throw.
    /// GameManager also reads the same object again if the server refuses.
    /// </summary>
    public IEnumerator AddSkillPoints(JsonObject skillPoints, Response response, GameType type) =>
        Send(
            ByGame(type, "city.cityHandler.useHeroSkillPoints", "city.arenaHandler.useHeroSkillPoints"),
            response,
            new() { ["skills"] = skillPoints.DeepClone() }
        );

    /// <summary>
    /// There is one route for commanders whatever the game, so the id in the body tells whose
    /// points these are.
    /// </summary>
    public IEnumerator AddCommanderSkillPoints(JsonObject skillPoints, uint commanderId, Response response) =>
        Send(
            "city.commanderHandler.useHeroSkillPoints",
            response,
            new() { ["skills"] = skillPoints.DeepClone(), ["commanderId"] = Digits(commanderId) }
        );

    public IEnumerator RecruitCommander(ulong commanderId, int talentSlotIndex, Response response) =>
        Send(
            "city.commanderHandler.create",
            response,
            new() { ["commanderId"] = Digits(commanderId), ["talent"] = Digits(talentSlotIndex) }
        );

    public IEnumerator UpgradeCommanderTalent(ulong commanderId, int talentSlotIndex, Response response) =>
        Send(
            "city.commanderHandler.upgradeTalent",
            response,
            new() { ["commanderId"] = Digits(commanderId), ["talent"] = Digits(talentSlotIndex) }
        );

    /// <summary>
    /// The id goes through Digits here, while equip and unequip put the plain int into the body.
    /// </summary>
    public IEnumerator UpgradeEquipment(Response response, int equipmentId) =>
        Send("city.heroHandler.upgradeEquipment", response, new() { ["equipmentId"] = Digits(equipmentId) });

    public IEnumerator EquipEquipment(Response response, int equipmentId, int slotId, GameType gameType) =>
        Send(
            ByGame(gameType, "city.heroHandler.equip", "city.arenaHandler.equip"),
            response,
            new() { ["equipmentId"] = equipmentId, ["slot"] = slotId }
        );

    /// <summary>
    /// The arena route differs in spelling as well as in handler: unEquip has a capital E there.
    /// </summary>
    public IEnumerator UnequipEquipment(Response response, int equipmentId, int slotId, GameType gameType) =>
        Send(
            ByGame(gameType, "city.heroHandler.unequip", "city.arenaHandler.unEquip"),
            response,
            new() { ["equipmentId"] = equipmentId, ["slot"] = slotId }
        );

    public IEnumerator EquipSupplyIEnum(Response response, int supplyId, int supplyLevel, int supplySlot) =>
        Send(
            "city.heroHandler.equipSupply",
            response,
            new()
            {
                ["id"] = supplyId,
                ["level"] = supplyLevel,
                ["slot"] = supplySlot,
            }
        );

    public IEnumerator UnequipSupplyIEnum(Response response, int supplySlot) =>
        Send("city.heroHandler.unequipSupply", response, new() { ["slot"] = supplySlot });

    public IEnumerator UpgradeSupply(Response response, int supplyId, int nextLevel) =>
        Send("city.heroHandler.upgradeSupply", response, new() { ["id"] = supplyId, ["level"] = nextLevel });

    /// <summary>
    /// Equipment and skills sit together under "preset", beside the type, name and slot. Both are
    /// cloned, so the caller's objects are left without a new parent.
    /// </summary>
    public IEnumerator SaveHeroPreset(
        Response response,
        GameType type,
        string presetType,
        string presetName,
        int presetSlot,
        JsonObject skillPreses,
        JsonObject equipmentPreset
    ) =>
        Send(
            ByGame(type, "city.presetsHandler.save", "city.arenaHandler.saveArenaHeroPreset"),
            response,
            new()
            {
                ["type"] = presetType,
                ["name"] = presetName,
                ["slot"] = presetSlot,
                ["preset"] = new JsonObject
                {
                    ["equipment"] = equipmentPreset.DeepClone(),
                    ["skills"] = skillPreses.DeepClone(),
                },
            }
        );

    /// <summary>
    /// Only MainGame takes the main route; any other GameType, BattleRoyale included, takes the
    /// arena one.
    /// </summary>
    private static string ByGame(GameType type, string mainRoute, string arenaRoute) =>
        type == GameType.MainGame ? mainRoute : arenaRoute;
}
